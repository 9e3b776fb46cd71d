import type { Sprite } from '../actor/Sprite';
import { displays, type IWarning } from '../displays';
import { EActorState, EFindType } from '../enums';
import { isFighter, isLoot } from '../fighters';
import type { SkillEffectRef } from '../skill/skillRefs';
import { calcAngle, type Point } from './geometry';
import { integersOf } from './parameters';

/** What a figure plays at a stroke (`SkillRef.skillAct`). */
const acts = [
  null,
  EActorState.Attack,
  EActorState.Skill,
  EActorState.SuperSkill,
  EActorState.OpenBox,
  EActorState.Felled,
  EActorState.Mining,
];
const [felling, mining] = [5, 6];

/** Trees are felled, rocks are mined, whatever the skill. */
export function changeSkillAct(act: number, target: Sprite | null): number {
  if (!target || !isLoot(target)) return act;
  return target.ref?.type === 1 ? felling : mining;
}

/** He turns to his target and strikes; a skill keeps him busy until `existTime`. */
export function actorAtkAni(sprite: Sprite, act = 1, existTime = 0, target: Sprite | null = null) {
  const state = acts[act];
  if (state) sprite.changeState(state, { existTime });
  if (target) actorAtkDir(sprite, target.pos);
}

/** Only left and right. Left is the plain number 180, as the server knows it. */
export function actorAtkDir(sprite: Sprite, { x }: Point) {
  if (isFighter(sprite)) sprite.dir = x > sprite.x ? 0 : 180;
}

/** Marks the ground where an effect will land. */
export function playWarning(from: Point, to: Point, row: SkillEffectRef): IWarning | null {
  if (!row.warning) return null;
  const [size, second] = integersOf(row.findParam);
  const angle = calcAngle(from, to);
  const at = { x: from.x, y: from.y };
  switch (row.findType) {
    case EFindType.InRange:
      return displays.warn({ shape: 'circle', ...at, radius: size }, row.playNow);
    case EFindType.Circle:
      return displays.warn({ shape: 'circle', x: to.x, y: to.y, radius: size }, row.playNow);
    case EFindType.Rectangle:
      return displays.warn({ shape: 'strip', ...at, length: size, width: second, angle }, row.playNow);
    case EFindType.Sector:
      return displays.warn({ shape: 'sector', ...at, radius: size, opening: second, angle }, row.playNow);
    default:
      return null;
  }
}
