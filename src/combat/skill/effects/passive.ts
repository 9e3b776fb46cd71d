import type { Sprite } from '../../actor/Sprite';
import { ESkillEffectType, ESpriteType } from '../../enums';
import { senderOf } from '../../fighters';
import type { Forced } from '../../rules/damage';
import { calcAngle } from '../../rules/geometry';
import { decimalsOf, integersOf, share } from '../../rules/parameters';
import { findRectangleTargets, getFightSprites } from '../../rules/targets';
import type { Skill } from '../Skill';
import type { SkillEffectRef } from '../skillRefs';
import type { TriggerData } from '../triggers';
import {
  addBuff,
  BeCure,
  bodyOf,
  bringBack,
  cure,
  forcedFor,
  launch,
  OnCure,
  partOfLife,
  partOfStrength,
  removeByCategory,
  show,
  strike,
} from './common';

/** What an effect does when its event comes. `target` is whom the event names. */
export type PassiveEffect = (
  owner: Sprite,
  target: Sprite,
  skill: Skill,
  row: SkillEffectRef,
  now: number,
  data: TriggerData,
) => void;

const sureHit: Forced = { hit: true };
const sureCrit: Forced = { crit: true };

// ---- blows

/** rate; a shot is answered on whoever has sent it */
const answer =
  (forced?: Forced): PassiveEffect =>
  (owner, target, skill, row) => {
    const victim = senderOf(target) ?? target;
    show(owner, row, victim.pos);
    strike(owner, victim, skill, row, share(integersOf(row.param)[0]), forced);
  };

/** radius#rate: a circle around the target */
const burst =
  (forced?: Forced): PassiveEffect =>
  (owner, target, skill, row) => {
    const [radius, rate] = integersOf(row.param);
    const centre = target.pos.copy();
    show(owner, row, centre);
    for (const victim of getFightSprites(centre, owner, radius))
      strike(owner, victim, skill, row, share(rate), forced && forcedFor(owner, victim, skill, row, forced));
  };

/** length#width#rate */
const PSEAoeRectangle: PassiveEffect = (owner, target, skill, row) => {
  const [length, width, rate] = integersOf(row.param);
  const aim = target.pos.copy();
  show(owner, row, aim);
  for (const victim of findRectangleTargets(owner, owner.pos, aim, length, width / 2))
    strike(owner, victim, skill, row, share(rate));
};

/** rate#share */
const PSELeech: PassiveEffect = (owner, target, skill, row) => {
  const [rate, part] = integersOf(row.param);
  show(owner, row, target.pos);
  const { damage } = strike(owner, target, skill, row, share(rate));
  cure(owner, owner, skill, row, Math.ceil(damage * share(part)), [
    [owner, BeCure, owner],
    [owner, OnCure, owner],
  ]);
};

/** share: only while a blow is reckoned it counts for something */
const PSEDmgModify: PassiveEffect = (_, __, ___, row, ____, [, , , , result]) => {
  if (result && 'modify4' in result) result.modify4 *= share(integersOf(row.param)[0]);
};

// ---- cures

const cureOwner = (amountOf: (owner: Sprite, row: SkillEffectRef) => number): PassiveEffect => {
  return (owner, _, skill, row) => {
    const amount = Math.round(amountOf(owner, row));
    show(owner, row, owner.pos);
    cure(owner, owner, skill, row, amount, [
      [owner, OnCure, owner],
      [owner, BeCure, owner],
    ]);
  };
};

const PSERecHp = cureOwner(partOfLife);
const PSERecHpAtk = cureOwner(partOfStrength);
const PSERebirth: PassiveEffect = bringBack;

// ---- buffs

/** buff */
const PSEAddBuff: PassiveEffect = (owner, target, skill, row, now) => {
  addBuff(owner, target, skill, row, now);
  show(owner, row, target.pos);
};
const PSEAddBuffSelf: PassiveEffect = (owner, _, skill, row, now) => {
  addBuff(owner, owner, skill, row, now);
  show(owner, row, owner.pos);
};

/** category */
const PSEBuffBeneficial: PassiveEffect = (_, target, __, row) => removeByCategory(target, Number(row.param));

// ---- what flies

const shooter = (owner: Sprite) => (owner.type === ESpriteType.Trajectory && owner.owner) || owner;

/** projectile#angle beside the straight line, in radians */
const PSETraj: PassiveEffect = (owner, target, skill, row, now) => {
  const [id, aside = 0] = decimalsOf(row.param);
  const at = bodyOf(owner);
  const dir = calcAngle(at, bodyOf(target)) + aside;
  launch(skill, row, now, { id, owner: shooter(owner), at, dir, spared: target });
};

/** projectile */
const PSETargetTraj: PassiveEffect = (owner, target, skill, row, now) =>
  launch(skill, row, now, { id: Number(row.param), owner: shooter(owner), at: target.pos });

/** skill */
const PSECDReset: PassiveEffect = (owner, _, __, row) => owner.skillComponent.getSkill(Number(row.param))?.startCd(0);

export const passiveEffects: Readonly<Record<number, PassiveEffect>> = {
  [ESkillEffectType.Type_AOE]: burst(),
  [ESkillEffectType.Type_Atk]: answer(),
  [ESkillEffectType.Type_Traj]: PSETraj,
  [ESkillEffectType.Type_AddBuff]: PSEAddBuff,
  [ESkillEffectType.Type_RecHp]: PSERecHp,
  [ESkillEffectType.Type_Leech]: PSELeech,
  [ESkillEffectType.Type_RecHpAtk]: PSERecHpAtk,
  [ESkillEffectType.Type_AtkHit]: answer(sureHit),
  [ESkillEffectType.Type_AtkCrit]: answer(sureCrit),
  [ESkillEffectType.Type_DmgModify]: PSEDmgModify,
  [ESkillEffectType.Type_BuffBeneficial]: PSEBuffBeneficial,
  [ESkillEffectType.Type_AOERectangle]: PSEAoeRectangle,
  [ESkillEffectType.Type_AOEHit]: burst(sureHit),
  [ESkillEffectType.Type_AOECrit]: burst(sureCrit),
  [ESkillEffectType.Type_TargetTraj]: PSETargetTraj,
  [ESkillEffectType.Type_Rebirth]: PSERebirth,
  [ESkillEffectType.Type_AddBuffSelf]: PSEAddBuffSelf,
  [ESkillEffectType.Type_CDReset]: PSECDReset,
};
