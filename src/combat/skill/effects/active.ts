import { random } from '#engine/random';
import type { Sprite } from '../../actor/Sprite';
import { ESkillEffectType } from '../../enums';
import type { Forced } from '../../rules/damage';
import { calcAngle, type Point } from '../../rules/geometry';
import { decimalsOf, integersOf, share } from '../../rules/parameters';
import { findRectangleTargets, findSectorTargets, getFightSprites } from '../../rules/targets';
import type { Skill } from '../Skill';
import type { SkillEffectRef } from '../skillRefs';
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

/** What an effect does when its skill is cast. Each tells what its row's `param` holds. */
export type ActiveEffect = (
  caster: Sprite,
  skill: Skill,
  row: SkillEffectRef,
  targets: readonly Sprite[],
  now: number,
) => void;

const sureHit: Forced = { hit: true };
const sureCrit: Forced = { crit: true };

// ---- blows

/** rate */
const blow =
  (forced?: Forced): ActiveEffect =>
  (caster, skill, row, targets) => {
    const [rate] = integersOf(row.param);
    for (const target of targets) {
      show(caster, row, target.pos);
      strike(caster, target, skill, row, share(rate), forced && forcedFor(caster, target, skill, row, forced));
    }
  };

/** Whoever is in two areas is hit twice. */
function strikeAll(
  caster: Sprite,
  skill: Skill,
  row: SkillEffectRef,
  victims: readonly Sprite[],
  rate: number,
  forced?: Forced,
) {
  for (const victim of victims)
    strike(caster, victim, skill, row, share(rate), forced && forcedFor(caster, victim, skill, row, forced));
}

/** radius#rate: a circle around each target */
const circle =
  (forced?: Forced): ActiveEffect =>
  (caster, skill, row, targets) => {
    const [radius, rate] = integersOf(row.param);
    for (const { pos } of targets) {
      const centre = pos.copy();
      show(caster, row, centre);
      strikeAll(caster, skill, row, getFightSprites(centre, caster, radius), rate, forced);
    }
  };

type Area = (caster: Sprite, aim: Point, length: number, breadth: number) => Sprite[];

/** Two measures, then the rate: from the caster towards the first target */
const towards =
  (find: Area, forced?: Forced): ActiveEffect =>
  (caster, skill, row, [target]) => {
    if (!target) return;
    const [length, breadth, rate] = integersOf(row.param);
    const aim = target.pos.copy();
    const victims = find(caster, aim, length, breadth);
    show(caster, row, aim);
    strikeAll(caster, skill, row, victims, rate, forced);
  };

/** length#width */
const rectangle: Area = (caster, aim, length, width) =>
  findRectangleTargets(caster, caster.pos, aim, length, width / 2);
/** radius#angle, in whole radians */
const sector: Area = (caster, aim, radius, angle) => findSectorTargets(caster, caster.pos, aim, radius, angle);

/** rate#share */
const SELeech: ActiveEffect = (caster, skill, row, targets) => {
  const [rate, part] = integersOf(row.param);
  for (const target of targets) {
    show(caster, row, target.pos);
    const { damage } = strike(caster, target, skill, row, share(rate));
    cure(caster, caster, skill, row, Math.ceil(damage * share(part)), [
      [caster, OnCure, caster],
      [caster, BeCure, caster],
    ]);
  }
};

// ---- cures

const cureAll = (amountOf: (caster: Sprite, row: SkillEffectRef) => number): ActiveEffect => {
  return (caster, skill, row, targets) => {
    const amount = Math.round(amountOf(caster, row));
    for (const target of targets) {
      show(caster, row, target.pos);
      cure(caster, target, skill, row, amount, [
        [target, BeCure, caster],
        [caster, OnCure, target],
      ]);
    }
  };
};

const SERecHp = cureAll(partOfLife);
const SERecHpAtk = cureAll(partOfStrength);
const SERebirth: ActiveEffect = (caster, skill, row, targets) => {
  for (const target of targets) bringBack(caster, target, skill, row);
};

// ---- buffs

/** buff */
const SEAddBuff: ActiveEffect = (caster, skill, row, targets, now) => {
  for (const target of targets) addBuff(caster, target, skill, row, now);
};
const SEAddBuffSelf: ActiveEffect = (caster, skill, row, _, now) => addBuff(caster, caster, skill, row, now);

/** category */
const SEBuffBeneficial: ActiveEffect = (_, __, row, targets) => {
  for (const target of targets) removeByCategory(target, Number(row.param));
};

// ---- what flies

/** projectile#angle beside the straight line, in radians */
const SETraj: ActiveEffect = (owner, skill, row, [target], now) => {
  const [id, aside = 0] = decimalsOf(row.param);
  const at = bodyOf(owner);
  const dir = target ? calcAngle(at, bodyOf(target)) : -random() * Math.PI;
  launch(skill, row, now, { id, owner, at, dir: dir + aside, target });
};

/** projectile */
const SETargetTraj: ActiveEffect = (owner, skill, row, targets, now) => {
  for (const { pos } of targets) launch(skill, row, now, { id: Number(row.param), owner, at: pos });
};
const SETargetPosTraj: ActiveEffect = (owner, skill, row, _, now) => {
  for (const at of skill.tmpSpritePos ?? []) launch(skill, row, now, { id: Number(row.param), owner, at });
};
const SEDirTraj: ActiveEffect = (owner, skill, row, _, now) => {
  const { tmpDir: dir } = skill;
  if (dir !== null) launch(skill, row, now, { id: Number(row.param), owner, at: bodyOf(owner), dir });
};

/** skill */
const SECDReset: ActiveEffect = (caster, _, row) => caster.skillComponent.getSkill(Number(row.param))?.startCd(0);

export const activeEffects: Readonly<Record<number, ActiveEffect>> = {
  [ESkillEffectType.Type_AOE]: circle(),
  [ESkillEffectType.Type_Atk]: blow(),
  [ESkillEffectType.Type_Traj]: SETraj,
  [ESkillEffectType.Type_AddBuff]: SEAddBuff,
  [ESkillEffectType.Type_RecHp]: SERecHp,
  [ESkillEffectType.Type_Leech]: SELeech,
  [ESkillEffectType.Type_RecHpAtk]: SERecHpAtk,
  [ESkillEffectType.Type_AtkHit]: blow(sureHit),
  [ESkillEffectType.Type_AtkCrit]: blow(sureCrit),
  [ESkillEffectType.Type_BuffBeneficial]: SEBuffBeneficial,
  [ESkillEffectType.Type_AOERectangle]: towards(rectangle),
  [ESkillEffectType.Type_AOESector]: towards(sector),
  [ESkillEffectType.Type_AOEHit]: circle(sureHit),
  [ESkillEffectType.Type_AOERectangleHit]: towards(rectangle, sureHit),
  [ESkillEffectType.Type_AOESectorHit]: towards(sector, sureHit),
  [ESkillEffectType.Type_AOECrit]: circle(sureCrit),
  [ESkillEffectType.Type_AOERectangleCrit]: towards(rectangle, sureCrit),
  [ESkillEffectType.Type_AOESectorCrit]: towards(sector, sureCrit),
  [ESkillEffectType.Type_TargetTraj]: SETargetTraj,
  [ESkillEffectType.Type_DirTraj]: SEDirTraj,
  [ESkillEffectType.Type_TargetPosTraj]: SETargetPosTraj,
  [ESkillEffectType.Type_Rebirth]: SERebirth,
  [ESkillEffectType.Type_AddBuffSelf]: SEAddBuffSelf,
  [ESkillEffectType.Type_CDReset]: SECDReset,
};
