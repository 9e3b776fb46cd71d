import { random } from '#engine/random';
import { TimeUtil } from '#frame/util/TimeUtil';
import type { ScenePos } from '#world/scene/ScenePos';
import type { Sprite } from '../actor/Sprite';
import { displays } from '../displays';
import { ESkillTriggerType } from '../enums';
import type { SpriteHold } from '../SpriteHold';
import { ConditionMgr } from './ConditionMgr';
import { SkillEffectMgr } from './SkillEffectMgr';
import { SkillRefMgr } from './SkillRefMgr';
import type { SkillEffectRef, SkillRef } from './skillRefs';
import type { TriggerData } from './triggers';

const normal = 1;

const isLucky = ({ probability }: SkillEffectRef) => random() < probability / 10_000;

/**
 * One skill of one sprite. Some of its effects work when it is cast, at once or after a delay; the passive ones work
 * whenever their event comes, however often. Times are the server's, in ms.
 */
export class Skill {
  /** Whom, where and which way the last cast has aimed at: all later effects of the cast use it. */
  tmpSprite: readonly SpriteHold[] | null = null;
  tmpSpritePos: readonly ScenePos[] | null = null;
  tmpDir: number | null = null;

  private readonly rows: readonly SkillEffectRef[];
  private readonly castRows: readonly SkillEffectRef[];
  private readonly triggers: ReadonlySet<number>;
  private readonly minCd: number;
  /** Of a cast that still has effects to come; else 0. */
  private startTime = 0;
  /** Which of them have had their turn. */
  private readonly effectedIndex = new Set<number>();
  private lastEffectTime = 0;

  constructor(readonly ref: SkillRef) {
    this.rows = SkillRefMgr.it.getEffectMap(ref.skillId);
    this.castRows = this.rows.filter(({ trigger }) => !trigger);
    this.triggers = new Set(this.rows.map(({ trigger }) => trigger));
    this.minCd = Math.max(0, ...this.rows.map(({ delay }) => delay));
  }

  // ---- casting

  clearAim() {
    this.tmpSprite = null;
    this.tmpSpritePos = null;
    this.tmpDir = null;
  }

  invoke(caster: Sprite, now: number) {
    const { ref } = this;
    this.startTime = now;
    this.effectedIndex.clear();
    displays.cast(caster, ref);
    if (ref.playId) displays.effect(ref.playId, caster, caster.pos);
    if (ref.skillSound) displays.sound(ref.skillSound);
    for (const row of this.rows) {
      if (!this.holds(row, caster)) continue;
      if (row.playNow > 0) SkillEffectMgr.effectPlay(caster, this, row);
      if (row.trigger || row.delay) continue;
      this.effectedIndex.add(row.sort);
      if (isLucky(row)) SkillEffectMgr.effect(caster, this, row, now);
    }
  }

  private holds(row: SkillEffectRef, caster: Sprite): boolean {
    const { skillEffectId } = row;
    const data = [caster, this.ref.skillId, skillEffectId] as const;
    return ConditionMgr.checkConditon(SkillRefMgr.it.getConditions(skillEffectId), this, caster, caster, data);
  }

  /** Runs what has come due. */
  tick(owner: Sprite, now: number) {
    const { startTime, effectedIndex } = this;
    if (!this.minCd || !startTime) return;
    for (const row of this.castRows) {
      if (startTime + row.delay > now || effectedIndex.has(row.sort)) continue;
      effectedIndex.add(row.sort);
      if (this.holds(row, owner) && isLucky(row)) SkillEffectMgr.effect(owner, this, row, now);
    }
    if (this.startTime === startTime && effectedIndex.size === this.castRows.length) this.startTime = 0;
  }

  // ---- answering events

  trigger(type: ESkillTriggerType, owner: Sprite, target: Sprite, data: TriggerData) {
    if (!this.triggers.has(type)) return;
    for (const row of this.rows) {
      if (row.trigger !== type || (target.isDead() && type !== ESkillTriggerType.TargetDead)) continue;
      const conditions = SkillRefMgr.it.getConditions(row.skillEffectId);
      if (!ConditionMgr.checkConditon(conditions, this, owner, target, data) || !isLucky(row) || !target.scene)
        continue;
      SkillEffectMgr.effectPassive(owner, target, this, row, TimeUtil.serverTime, data);
    }
  }

  // ---- its pause

  startCd(time: number) {
    this.lastEffectTime = time;
  }

  inCdTime(now = TimeUtil.serverTime): boolean {
    return this.lastEffectTime > 0 && this.lastEffectTime + this.getCdTime() > now;
  }

  getCdTime(): number {
    return Math.max(this.ref.cd, this.minCd);
  }

  /** 1 and more when it is ready. */
  cdTimeRate(now: number): number {
    return (now - this.lastEffectTime) / this.getCdTime() || 0;
  }

  /** False for one that only answers events. */
  get isCast(): boolean {
    return this.castRows.length > 0;
  }

  isBasicSkill(): boolean {
    return this.ref.base === 1;
  }

  isNormalSkill(): boolean {
    return this.ref.skillAct === normal;
  }
}
