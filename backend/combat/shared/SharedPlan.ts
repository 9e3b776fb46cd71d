import type { net } from '#protocol';
import type { Context } from '../../Context';
import type { Crew } from './Crew';
import type { GuestRules } from './Guests';
import type { Point } from './Point';

/** What is particular about a fight of many. `context` is always that of one of its players. */
export interface SharedPlan extends GuestRules {
  insId: number;
  /** Everybody who belongs to no crew: `foesOf` and `monsterOf` describe them. */
  foes?: readonly net.SpriteVO[];
  /** The side of a player or captain; without it each crew is one of its own, and fights the others where all may. */
  campOf?(id: number): number;
  /** Where a crew begins, and begins anew; the scene's own place, if nothing is said. */
  startOf?(crew: Crew): Point | null;
  /** A player's heroes; his line-up, if nothing is said. */
  heroesOf?(context: Context, at: Point, camp: number): net.SpriteVO[];
  /** Nobody fights there: tasks that ask for instances do not count it. */
  isPeaceful?: boolean;
  /** Crews fight each other: everybody hears of each hit, not only who strikes and who is struck. */
  isRivalry?: boolean;
  /** Captains fight to the end when the last player has left. Else time stands still until one comes. */
  goesOn?: boolean;
  /** All may gather there before it begins, and nobody strikes until then. */
  startsAt?: number;
  /** How much harder a crew strikes than its heroes' records say. */
  forceOf?(crew: Crew): number;
  /** Fallen crews of players stand up by themselves after so many ms. Without it they pay, or come back from the start. */
  raisesAfter?: number;
  /** Somebody has struck. `target` has lost so much. */
  struck?(context: Context, by: Crew, target: net.SpriteVO, damage: number): void;
  /** Somebody who belongs to no crew has been felled; what he leaves is told by the mode. */
  felled?(context: Context, target: net.SpriteVO, by: Crew | null): void;
  /** The last hero of a crew has fallen. */
  beaten?(context: Context, crew: Crew, by: Crew | null): void;
  /** Twice a second while a player is there: what else happens, such as points that are held. */
  beat?(context: Context): void;
  /** Once a second when somebody has struck, for each player who is there: the place for a board (`fight.board`). */
  ranked?(context: Context): void;
  /** Once for each player who has taken part, also when he has left or lost his line: verdict and prizes. */
  over?(context: Context, crew: Crew, won: boolean): void;
  /** Once, after that. */
  ended?(context: Context, won: boolean): void;
}
