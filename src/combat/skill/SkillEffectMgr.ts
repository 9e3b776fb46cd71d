import { AppFacade } from '#frame/AppFacade';
import { SysLog } from '#frame/log/loggers';
import { NotifyName } from '#frame/names/NotifyName';
import type { Sprite } from '../actor/Sprite';
import { displays } from '../displays';
import { SpriteHold } from '../SpriteHold';
import { activeEffects } from './effects/active';
import { passiveEffects } from './effects/passive';
import { FindMgr, isAreaFinder } from './FindMgr';
import type { Skill } from './Skill';
import { SkillRefMgr } from './SkillRefMgr';
import type { SkillEffectRef } from './skillRefs';
import type { TriggerData } from './triggers';

/** Turns rows into what they do. One that fails is logged and stops nobody; what it has done so far stays. */
export class SkillEffectMgr {
  /** An effect of a cast. */
  static effect(caster: Sprite, skill: Skill, row: SkillEffectRef, now: number) {
    const effect = activeEffects[row.type];
    if (!effect) return complain(skill, row, '类型效果', '没找到技能具体实现');
    attempt(skill, row, '类型效果', () => {
      const isAimed = !!row.playNow && !isAreaFinder(row.findType);
      // Between aim and blow somebody may have been taken away.
      const targets = isAimed
        ? skill.tmpSprite?.flatMap(each => each.get() ?? [])
        : FindMgr.it.find(caster, skill, row);
      effect(caster, skill, row, targets ?? [], now);
      skillShock(row.shock);
      const sound = row.playId && SkillRefMgr.it.getSkillEffectPlayRef(row.playId)?.hitSound;
      if (sound) displays.sound(sound);
    });
  }

  /** At the cast: takes aim, and shows where it will land. */
  static effectPlay(caster: Sprite, skill: Skill, row: SkillEffectRef) {
    if (!activeEffects[row.type]) return complain(skill, row, '类型效果', '没找到技能具体实现');
    attempt(skill, row, '类型效果', () => {
      const targets = FindMgr.it.find(caster, skill, row, true) ?? [];
      skill.tmpSprite = targets.map(target => new SpriteHold(target));
      if (targets.length) skill.tmpSpritePos = targets.map(({ pos }) => pos.copy());
      if (row.playId) for (const { pos } of targets) displays.effect(row.playId, caster, pos);
    });
  }

  static effectPassive(
    owner: Sprite,
    target: Sprite,
    skill: Skill,
    row: SkillEffectRef,
    now: number,
    data: TriggerData,
  ) {
    const effect = passiveEffects[row.type];
    if (!effect) return complain(skill, row, '类型被动效果', '没找到技能具体实现');
    attempt(skill, row, '类型被动效果', () => {
      effect(owner, target, skill, row, now, data);
      skillShock(row.shock);
    });
  }
}

export function skillShock(shock: number) {
  if (shock) AppFacade.it.eventAll(NotifyName.BattleShock);
}

function attempt(skill: Skill, row: SkillEffectRef, kind: string, run: () => void) {
  try {
    run();
  } catch (error) {
    complain(skill, row, kind, '执行失败', error);
  }
}

function complain({ ref }: Skill, row: SkillEffectRef, kind: string, fault: string, ...more: unknown[]) {
  SysLog.error(`技能[${ref.name}]${kind}${row.type}${fault}`, ...more);
}
