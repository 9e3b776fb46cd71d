import { ConditionType } from '#frame/enums/ConditionType';
import type { Context } from './Context';
import type { Item } from './items/rewardKey';
import type { Player } from './Player';

/** What each player has done since his first day, by "type_subject". Subject 0 stands for all subjects together. */
const doneBy = (player: Player) => player.part('deeds', { done: {} as Record<string, number> }).done;

/**
 * The player has done something: `progress(context, ConditionType.Beat, monsterId)`. That is all a feature needs to say;
 * tasks of all kinds count it, and functions open by it.
 */
export function progress(context: Context, type: ConditionType, subject = 0, amount = 1) {
  progressWith(context, type, [{ refId: subject, count: amount }]);
}

/** With several subjects at once. */
export function progressWith(context: Context, type: ConditionType, subjects: readonly Item[]) {
  const done = doneBy(context.player);
  for (const { refId, count } of subjects) for (const key of keysOf(type, refId)) done[key] = (done[key] ?? 0) + count;
  if (subjects.length) context.world.registry.tell('progressed', context, type, subjects[0].refId);
}

/** The same for what one has or is: a level, the highest floor. Less than before changes nothing. */
export function reach(context: Context, type: ConditionType, subject: number, height: number) {
  const done = doneBy(context.player);
  const higher = keysOf(type, subject).filter(key => (done[key] ?? 0) < height);
  for (const key of higher) done[key] = height;
  if (higher.length) context.world.registry.tell('progressed', context, type, subject);
}

const keysOf = (type: ConditionType, subject: number) => [`${type}_0`, ...(subject ? [`${type}_${subject}`] : [])];

/** How much of a condition ("type_count_subject_subject...") the player has done in all. */
export function doneOf(player: Player, condition: string): number {
  const [type, , ...subjects] = condition.split('_');
  const done = doneBy(player);
  return (subjects.length ? subjects : ['0']).reduce((sum, subject) => sum + (done[`${type}_${subject}`] ?? 0), 0);
}

/** Several are separated by ";". What nobody counts is never met. */
export const isMet = (player: Player, conditions: string): boolean =>
  conditions
    .split(';')
    .filter(Boolean)
    .every(condition => doneOf(player, condition) >= Number(condition.split('_')[1]));

/** Of these it counts what one has, of all others what one does from some moment on. */
const lasting: ReadonlySet<number> = new Set([
  ConditionType.Level,
  ConditionType.Meet,
  ConditionType.Wear,
  ConditionType.Floor,
  ConditionType.Place,
  ConditionType.Function,
  ConditionType.Help,
  ConditionType.VipLevel,
  ConditionType.MainTask,
  ConditionType.HeroLevel,
  ConditionType.Talent,
  ConditionType.LineUpPlace,
  ConditionType.HeroStar,
  ConditionType.Pet,
  ConditionType.Mount,
  ConditionType.MountLevel,
  ConditionType.LoginGift,
  ConditionType.VoyageTitle,
  ConditionType.Power,
  ConditionType.Team,
]);

/** From where a task that begins now counts. */
export const beginningOf = (player: Player, condition: string): number =>
  lasting.has(Number.parseInt(condition, 10)) ? 0 : doneOf(player, condition);
