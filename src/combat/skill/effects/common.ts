import { EAttrType } from '#frame/enums/EAttrType';
import type { Sprite } from '../../actor/Sprite';
import { displays } from '../../displays';
import { ESkillTriggerType } from '../../enums';
import type { HitResult } from '../../rules/attack';
import type { Forced } from '../../rules/damage';
import { modifyAngle, type Point } from '../../rules/geometry';
import { integersOf, share } from '../../rules/parameters';
import { sendOff } from '../../sendOff';
import { ConditionMgr } from '../ConditionMgr';
import type { Skill } from '../Skill';
import { SkillRefMgr } from '../SkillRefMgr';
import type { SkillEffectRef } from '../skillRefs';

// What active and passive effects have in common. "He" is the caster, or the owner of a passive skill.

export const { BeCure, OnCure } = ESkillTriggerType;

/** One that took aim at the cast has shown itself then. */
export function show(he: Sprite, row: SkillEffectRef, at: Point) {
  if (row.playId && !row.playNow) displays.effect(row.playId, he, at);
}

export const strike = (
  he: Sprite,
  target: Sprite,
  skill: Skill,
  row: SkillEffectRef,
  rate: number,
  forced?: Forced,
): HitResult => he.attack(target, rate, row.atkType, row.skillEffectId, skill.ref.skillId, false, forced);

/** The certain outcome is for those for whom the inner condition holds. */
export function forcedFor(he: Sprite, target: Sprite, skill: Skill, row: SkillEffectRef, forced: Forced) {
  if (!row.innerCdt) return forced;
  const data = [he, skill.ref.skillId, row.skillEffectId] as const;
  const conditions = ConditionMgr.parserConditions(row.innerCdt);
  return ConditionMgr.checkConditon(conditions, skill, target, target, data) ? forced : undefined;
}

/** Heals, then tells the skills of both in the order given. */
export function cure(
  healer: Sprite,
  target: Sprite,
  skill: Skill,
  row: SkillEffectRef,
  amount: number,
  order: readonly [who: Sprite, event: ESkillTriggerType, other: Sprite][],
) {
  target.addHp(amount, healer);
  tellOfCure(skill, row, amount, order);
}

function tellOfCure(
  skill: Skill,
  row: SkillEffectRef,
  amount: number,
  order: readonly [who: Sprite, event: ESkillTriggerType, other: Sprite][],
) {
  const data = [row, skill.ref.skillId, row.skillEffectId, amount] as const;
  for (const [who, event, other] of order) who.skillComponent.triggerSkill(event, other, data);
}

export function addBuff(he: Sprite, target: Sprite, skill: Skill, row: SkillEffectRef, now: number) {
  const ref = SkillRefMgr.it.getBuffRef(Number(row.param));
  if (!ref) throw new Error(`there is no buff ${row.param}`);
  target.addBuff(ref, he, target, skill.ref.skillId, row.skillEffectId, now);
}

interface Launch {
  id: number;
  owner: Sprite;
  at: Point;
  dir?: number;
  target?: Sprite | null;
  /** He is not hit by it at first. */
  spared?: Sprite;
}

/** Sends something off, or puts it into its place. */
export function launch(skill: Skill, row: SkillEffectRef, now: number, { id, owner, at, dir, target, spared }: Launch) {
  const { scene } = owner;
  if (!scene) return;
  const shot = sendOff.create(id, owner, skill.ref.skillId, row.skillEffectId, now);
  if (!shot) throw new Error(`there is no projectile ${id}`);
  if (target) shot.setTarget(target);
  if (spared) shot.context.crushTime.set(spared.getID(), now);
  shot.setPos(at.x, at.y, dir === undefined ? undefined : modifyAngle(dir));
  shot.begin(scene);
}

export const bodyOf = ({ x, bodyY: y }: Sprite): Point => ({ x, y });

export const removeByCategory = (target: Sprite, category: number) => {
  for (const buff of target.buffComponent.getSameBeneficialBuff(category)) target.buffComponent.removeBuff(buff.id);
};

/** share#flat, of his life */
export function partOfLife({ hpInfo }: Sprite, { param }: SkillEffectRef): number {
  const [part, flat = 0] = integersOf(param);
  return (hpInfo?.getMaxHp() ?? 0) * share(part) + flat;
}

/** share, of his strength */
export const partOfStrength = (he: Sprite, { param }: SkillEffectRef): number =>
  he.getAttrs(EAttrType.attack) * share(integersOf(param)[0]);

/** share, of the target's own life */
export function bringBack(he: Sprite, target: Sprite, skill: Skill, row: SkillEffectRef) {
  show(he, row, target.pos);
  const amount = Math.round((target.hpInfo?.getMaxHp() ?? 0) * share(Number(row.param)));
  revive(he, target, amount);
  tellOfCure(skill, row, amount, [
    [target, BeCure, he],
    [he, OnCure, target],
  ]);
}

/** Brings back to life, or heals who is alive. */
function revive(he: Sprite, target: Sprite, amount: number) {
  if (!target.isDead()) {
    target.addHp(amount, he);
    return;
  }
  if (!he.scene) return;
  target.onRebirth(he.scene);
  target.hpInfo?.setHp(amount);
  target.updateHpCom();
}
