import { clock } from '#engine/clock';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { ViewMgr } from '#frame/window/ViewMgr';
import { single } from '#mvc/instances';

/**
 * What has the middle of the screen for a moment: the story's beginning, a draw, somebody new, a new level or function,
 * flying rewards; what somebody says; and why the player can't go on, until he has read it.
 */
export type Surprise = 'opening' | 'draw' | 'hero' | 'level' | 'gains' | 'story' | 'function' | 'farewell';

/** What waits for them, in this order: a new level, what was gained, the story, dialogs that come up by themselves. */
const turns = ['level', 'gains', 'story', 'dialogs'] as const;
type Turn = (typeof turns)[number];

/** Windows that were asked for at the same moment are there by then; ms. */
const moment = 5;

/** Sees to it that nothing lies over a surprise or gives it away: one comes after the other. */
export class Surprises {
  private readonly shown = new Set<Surprise>();
  private readonly waiting = new Map<Turn, () => void>();

  static get it(): Surprises {
    return single(Surprises);
  }

  begin(surprise: Surprise) {
    this.shown.add(surprise);
  }

  end(surprise: Surprise) {
    if (this.shown.delete(surprise)) this.goOn();
  }

  constructor() {
    AppFacade.dsp.on(NotifyName.ReActiveView, this, () => this.goOn());
  }

  isShown(surprise: Surprise): boolean {
    return this.shown.has(surprise);
  }

  /** Something comes before that. */
  precede(turn: Turn): boolean {
    const before = turns.slice(0, turns.indexOf(turn));
    return this.isHeldUp(turn) || before.some(each => this.waiting.has(each) && !this.isCovered(each));
  }

  /** Rewards may fly beside others. */
  private isHeldUp(turn: Turn): boolean {
    return [...this.shown].some(each => each !== turn);
  }

  /** A new level is shown on the main screen, not over a window or a fight. What comes after it need not wait for that. */
  private isCovered(turn: Turn): boolean {
    const top = ViewMgr.it.getTop();
    return turn === 'level' && !!top && top.fnId !== EFnId.MainCity;
  }

  /** When its turn has come; of several for the same turn the last one runs. */
  follow(turn: Turn, run: () => void) {
    this.waiting.set(turn, run);
    this.goOn();
  }

  private goOn() {
    clock.after(moment, () => {
      const next = turns.find(turn => this.waiting.has(turn) && !this.isCovered(turn));
      if (!next || this.isHeldUp(next)) return;
      const run = this.waiting.get(next)!;
      this.waiting.delete(next);
      if (this.waiting.size) this.goOn();
      run();
    });
  }
}
