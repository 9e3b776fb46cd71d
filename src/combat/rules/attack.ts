import { Lang } from '#frame/texts/Lang';
import { SceneProxy } from '#world/scene/SceneProxy';
import type { Sprite } from '../actor/Sprite';
import { displays } from '../displays';
import { ESkillTriggerType } from '../enums';
import { calcDamage, type DamageResult, type Forced, toDamageVO } from './damage';
import { isServerDamage } from './opponents';

const { Block, OnHit, BeHit, Crit, BeCrit } = ESkillTriggerType;

export interface Hit {
  target: Sprite;
  /** Of the attacker's strength. */
  rate: number;
  /** `EAtkType` */
  atkType: number;
  skillEffectId: number;
  skillId: number;
  /** Part of a harm that goes on for a while. */
  isDot?: boolean;
  forced?: Forced;
  /** Neither side's passive skills answer it. */
  isQuiet?: boolean;
}

export type HitResult = Pick<DamageResult, 'damage'> & Partial<DamageResult>;

/**
 * One blow with all that follows from it. Passive skills run while it lasts, and may kill, heal and strike back: nobody is
 * taken away before the tick has ended, so both sides are still who they were.
 */
export function attack(attacker: Sprite, hit: Hit): HitResult {
  const { target, skillId, skillEffectId, atkType, isDot = false } = hit;
  if (!attacker.canAtk() || target.isDead()) return { damage: 0 };
  const result = calcDamage(attacker, target, hit.rate, atkType, skillId, skillEffectId, hit.forced);
  const isReported = isServerDamage(attacker, target, isDot);
  if (isReported) SceneProxy.re.addDmgQueue(toDamageVO(attacker, target, result));

  const data = [attacker, skillId, skillEffectId, atkType, result] as const;
  const trigger = (who: Sprite, type: ESkillTriggerType, other: Sprite) => {
    if (!hit.isQuiet) who.skillComponent.triggerSkill(type, other, data);
  };
  if (result.block) trigger(target, Block, attacker);
  if (!isReported && !isDot) displays.blow(attacker, target, result);
  if (result.miss) {
    if (!isReported) displays.hurtNum(target, 0, false, Lang.MISS, attacker);
  } else {
    if (!isReported && attacker.isApplyDamage()) target.subHp(result.damage, result.crit, attacker, isDot);
    trigger(attacker, OnHit, target);
    trigger(target, BeHit, attacker);
    if (result.crit) {
      trigger(attacker, Crit, target);
      trigger(target, BeCrit, attacker);
    }
  }
  if (result.leech > 0) attacker.addHp(result.leech, attacker);
  return result;
}
