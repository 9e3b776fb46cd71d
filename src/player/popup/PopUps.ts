import { clock } from '#engine/clock';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { services } from '#frame/services';
import { GameSetting } from '#frame/settings/GameSetting';
import type { BaseMediator } from '#frame/window/BaseMediator';
import { type PopUpRank, popUpRanks } from '#frame/window/popUpRanks';
import { ViewMgr } from '#frame/window/ViewMgr';
import { single } from '#mvc/instances';
import { type Surprise, Surprises } from './Surprises';

/** Something that a feature wants to bring up by itself. */
export interface PopUp {
  rank: PopUpRank;
  /** Its turn has come: opens a window, or jumps to a function. */
  open(): void;
  /** For `isWaiting` and `withdraw`. */
  name?: string;
  /** Among those of its rank the smaller ones come first, then the earlier ones. */
  order?: number;
  /** Asked while it waits: a gift may have run out, a boss may have fallen. What is not due any more is dropped. */
  isDue?(): boolean;
  /**
   * What it waits for beside its turn. `peace`: the main screen lies open, and the player neither fights nor follows the
   * tutorial. `island`: the main screen lies open; for what takes no taps and goes by itself. `nothing`: it may come over
   * windows and fights; for what the player waits for, such as a match that he looks for.
   */
  until?: 'peace' | 'island' | 'nothing';
  /** The window on which the player has asked for it, and which it may cover. */
  over?: string;
}

/** Windows that were asked for at the same moment are there by then; ms. */
const moment = 5;
/** While it grows; ms. */
const growTime = 280;
/** How often it looks whether a fight or the tutorial is over, and for how long they must be; ms. */
const [interval, peaceTime] = [250, 3000];
/** Whoever taps something meanwhile gets it at once. */
const letThrough: readonly Surprise[] = ['story', 'power', 'gains'];

type Place = Pick<PopUp, 'rank' | 'order'>;
const placeOf = ({ rank, order = 0 }: Place) => popUpRanks.indexOf(rank) * 1e6 + order;

/**
 * The one queue for all that opens by itself. Features hand in what they have, at any time; one thing comes after the
 * other, the urgent ones first, and none covers what the player is doing.
 */
export class PopUps {
  private waiting: PopUp[] = [];
  /** Whoever looks at the main screen has had a moment to do so. */
  private isReleased = false;
  private isOpening = false;
  /** The window that was brought up last. */
  private opened = '';
  private lastUnrest = Number.NEGATIVE_INFINITY;
  /** Of this visit. */
  private isStarted = false;
  private farewell: (() => void) | null = null;

  static get it(): PopUps {
    return single(PopUps);
  }

  constructor() {
    AppFacade.dsp.on(NotifyName.TaskQueueRun, this, this.release);
    AppFacade.dsp.on(NotifyName.ReActiveView, this, this.comeBack);
  }

  /** The player sees the world for the first time in this visit. */
  start() {
    this.isStarted = true;
  }

  add(popUp: PopUp) {
    if (this.farewell || GameSetting.inLogout) return;
    const place = this.waiting.findIndex(each => placeOf(each) > placeOf(popUp));
    this.waiting.splice(place < 0 ? this.waiting.length : place, 0, popUp);
    clock.loop(interval, this, this.look);
    this.goOn();
  }

  isWaiting(name: string): boolean {
    return this.waiting.some(each => each.name === name);
  }

  /** Something comes up by itself as soon as the player is left in peace. */
  get isCalling(): boolean {
    return this.isOpening || this.waiting.some(each => !this.isPast(each));
  }

  withdraw(name: string) {
    this.waiting = this.waiting.filter(each => each.name !== name);
  }

  /** The player has left, or is about to: whoever plays next must not see what was meant for him. */
  clear() {
    clock.clearAll(this);
    this.waiting = [];
    this.isReleased = false;
    this.isOpening = false;
    this.opened = '';
    this.isStarted = false;
    this.farewell = null;
  }

  /** The player can't go on. That is the last thing he reads: over everything, and nothing comes up after it. */
  sayFarewell(open: () => void) {
    this.clear();
    this.farewell = open;
    open();
    clock.after(moment, () => {
      this.opened = topName();
    });
    clock.loop(interval, this, this.look);
  }

  /** Something else is to be seen first. */
  precede(rank: PopUpRank): boolean {
    const isEarlier = (other: PopUp) => (other.until ?? 'peace') !== 'peace' && placeOf(other) < placeOf({ rank });
    return Surprises.it.holdUp(rank) || this.waiting.some(each => isEarlier(each) && this.mayOpen(each));
  }

  /** Something may have made room. */
  goOn() {
    if (this.waiting.length) clock.after(moment, () => this.look());
  }

  // ---- when

  /** While the login screen still covers the world, a window that closes releases nothing. */
  private release() {
    this.isReleased = this.isStarted;
    this.goOn();
  }

  /** The next one follows its own windows at once, and those of the player when he has seen the main screen again. */
  private comeBack() {
    const isOwn = !!this.opened && !ViewMgr.it.isMediatorShowing(this.opened);
    if (isOwn) this.opened = '';
    this.isReleased = isOwn && this.isStarted;
    this.goOn();
  }

  private mayOpen({ rank, until, over }: PopUp): boolean {
    if (until === 'nothing') return !Surprises.it.holdUp(rank);
    const top = ViewMgr.it.getTop();
    if (over && this.isStarted && top?.mediatorName === over) return !Surprises.it.holdUp(rank, letThrough);
    const isHome = this.isStarted && (!top || top.fnId === EFnId.MainCity);
    if (!isHome || Surprises.it.holdUp(rank)) return false;
    if (until === 'island') return true;
    return !!top && this.isReleased && clock.now - this.lastUnrest >= peaceTime;
  }

  private isPast({ rank, name = '', isDue }: PopUp): boolean {
    if (isDue?.() === false) return true;
    const hasButton = rank === 'event' || rank === 'offer';
    return hasButton && name !== this.opened && ViewMgr.it.isMediatorShowing(name); // he has opened it himself
  }

  private look() {
    if (this.farewell) return this.insist(this.farewell);
    if (services.popUps.isPlayerBusy()) this.lastUnrest = clock.now;
    if (this.isOpening) return;
    this.waiting = this.waiting.filter(each => !this.isPast(each));
    if (!this.waiting.length) return clock.clear(this, this.look);
    const next = this.waiting.find(each => this.mayOpen(each));
    if (next) this.bringUp(next);
  }

  private bringUp(next: PopUp) {
    this.waiting = this.waiting.filter(each => each !== next);
    this.isOpening = true;
    const before = ViewMgr.it.getTop();
    clock.after(moment, () => {
      this.isOpening = false;
      if (topName() !== 'MainView') this.opened = topName();
      if (ViewMgr.it.getTop() !== before) keepFromTaps(ViewMgr.it.getTop());
      this.goOn();
    });
    next.open();
  }

  /** A window that was on its way when the player was thrown out must not hide why. */
  private insist(open: () => void) {
    if (topName() !== this.opened) open();
  }
}

const topName = () => ViewMgr.it.getTop()?.mediatorName ?? '';

/** The finger was on its way to something else: it must not buy or answer what has come up under it. */
function keepFromTaps(window: BaseMediator | undefined) {
  if (!window?.view.mouseEnabled || !window.isEnableEffect()) return;
  const { view, mediatorName } = window;
  view.mouseEnabled = false;
  clock.after(growTime, () => {
    if (!view.destroyed && ViewMgr.it.isMediatorShowing(mediatorName)) view.mouseEnabled = true;
  });
}
