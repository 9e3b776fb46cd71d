import type { PopUpRank } from '#frame/window/popUpRanks';
import { single } from '#mvc/instances';
import { PopUps } from './PopUps';

/**
 * What has the middle of the screen for a moment: the story's beginning, a draw, somebody new, a boss who comes or falls,
 * a new level or function, flying rewards, the crew's power; what somebody says; and why the player can't go on, until he
 * has read it.
 */
export type Surprise =
  'opening' | 'draw' | 'hero' | 'boss' | 'level' | 'gains' | 'power' | 'story' | 'function' | 'farewell';

/** A newer level takes the place of the last one and of the power, and rewards may fly beside others. */
const beside: { readonly [R in PopUpRank]?: readonly Surprise[] } = {
  level: ['level', 'power'],
  gain: ['gains', 'power'],
};

/** Knows them, so that nothing lies over one or gives it away. What is to come waits in `PopUps`. */
export class Surprises {
  private readonly shown = new Set<Surprise>();

  static get it(): Surprises {
    return single(Surprises);
  }

  begin(surprise: Surprise) {
    this.shown.add(surprise);
  }

  end(surprise: Surprise) {
    if (this.shown.delete(surprise)) PopUps.it.goOn();
  }

  isShown(surprise: Surprise): boolean {
    return this.shown.has(surprise);
  }

  /** Whether something of that rank has to wait. */
  holdUp(rank: PopUpRank, except: readonly Surprise[] = []): boolean {
    return [...this.shown].some(each => !beside[rank]?.includes(each) && !except.includes(each));
  }
}
