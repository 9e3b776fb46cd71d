import { ESpriteType } from '#combat/enums';
import { rulesIn } from '#combat/FightRules';
import type { ISprite } from '#combat/ISprite';
import { PartMgr } from './PartMgr';

/** So many effects of all together can still be told apart. */
const clear = 14;

/** In a crowd others' heroes do without their effects: one must see the own crew, the enemy, and what comes. */
export const standsBack = ({ type, selfActor }: ISprite): boolean =>
  type === ESpriteType.Actor && !selfActor && PartMgr.it.size > clear;

/** Whom twenty crews put spells on at once would vanish in them. */
export const isBesieged = ({ type, scene }: ISprite): boolean =>
  type === ESpriteType.Monster && rulesIn(scene).judged === 'crew';
