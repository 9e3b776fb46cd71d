import type { net } from '#protocol';
import type { Context } from '../../Context';
import type { Crew } from '../../combat/shared/Crew';
import type { Point } from '../../combat/shared/Point';

/** Something to go for: a place, or somebody who stands there. */
export interface Target {
  at: Point;
  /** Whose it is now; 0 for nobody's. */
  camp: number;
  /** What his camp gets for it, beside the other targets. */
  worth: number;
  /** Who has to be struck for it; without one it is enough to stand there. */
  beast?: net.SpriteVO;
  /** Whom the beast follows: beating him is a way to it. */
  holder?: Crew | null;
}

/** What the camps fight for. Each of the two battles has its own. */
export interface Goal {
  readonly targets: readonly Target[];
  /** So many captains go along with the player. */
  readonly followers: number;
  /** The part of their time in which captains are somewhere else than they should be, where no player leads. */
  readonly careless: number;
  /** Half a second has passed. */
  beat(context: Context): void;
  /** His part of the record that clients of a camp read. */
  describe(camp: number): Partial<net.CmdSettlementVarazizazu & net.CmdSettlementVuzOzozuz>;
  struck?(context: Context, by: Crew, target: net.SpriteVO, damage: number): void;
  felled?(context: Context, target: net.SpriteVO): void;
  beaten?(context: Context, crew: Crew, by: Crew | null): void;
}
