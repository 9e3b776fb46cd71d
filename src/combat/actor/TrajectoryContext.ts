import { SpriteContext } from './SpriteContext';

/** What something that was sent off has done so far. */
export class TrajectoryContext extends SpriteContext {
  /** Hits until it is gone; 0: no end. */
  crushCount = 0;
  curCrushCount = 0;
  /** Server time of the last hit, by whom it hit. */
  readonly crushTime = new Map<number, number>();
}
