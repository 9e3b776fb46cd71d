import { clock } from '#engine/clock';
import type { RPBaseCtrl } from './RPBaseCtrl';
import type { RPInfo } from './RPInfo';
import { RPPathMgr } from './RPPathMgr';

/**
 * Decides the red points of one function, some frames after the last request: many changes at once cost one check. While
 * the function's screen is open it is quicker, and must decide every point; else the first that shows is enough.
 */
export abstract class RPBaseFn {
  /** Every point must be decided. */
  checkAll = false;
  /** The last check has decided every point. */
  isCheckAll = false;
  protected _mustCheckAll = false;
  delayFrame = 16;
  protected _delayFrame = 16;
  delayUIFrame = 4;

  constructor(
    readonly owner: RPBaseCtrl,
    readonly fnId: number,
  ) {
    owner.checkers.push(this);
  }

  /** Shows and hides each point by `toggle`. True when it has decided all of them. */
  protected abstract onCheck(argument?: unknown): boolean | undefined;

  get pFnId(): string {
    return RPPathMgr.fnId(this.fnId);
  }

  get prePath(): string {
    return RPPathMgr.prePath(this.fnId);
  }

  setDelayFrame(frames: number, uiFrames: number) {
    this.delayFrame = this._delayFrame = frames;
    this.delayUIFrame = uiFrames;
  }

  setMustCheckAll(flag: boolean) {
    this._mustCheckAll = this.checkAll = flag;
  }

  /** False when the check may end here. */
  toggle(shown: boolean, path: string, info?: RPInfo | null): boolean {
    return !this.owner.toggle(shown, path, info) || this.checkAll;
  }

  isUse(): boolean {
    return this.owner.isUse(this.fnId);
  }

  isUnlock(): boolean {
    return this.owner.isUnlock(this.fnId);
  }

  check(argument?: unknown) {
    if (this.isUse()) this.isCheckAll = !!this.onCheck(argument);
  }

  // ---- the function's screen

  checkByUI(isOpen: boolean) {
    if (isOpen) this.checkByUIOpen();
    else this.checkByUIClose();
  }

  checkByUIOpen() {
    this.checkAll = true;
    this.delayFrame = this.delayUIFrame;
    if (!this.isCheckAll) this.throttle();
  }

  checkByUIClose() {
    this.checkAll = this._mustCheckAll;
    this.delayFrame = this._delayFrame;
  }

  // ---- requests: the last one counts

  throttle() {
    this.delayFrameMethod(this.checkInTurn);
  }

  delayFrameMethod(method: () => void) {
    if (!this.owner.isStopped) clock.frameOnce(this.delayFrame, this, method);
  }

  /** Many may be due in one frame, as when the player enters the game: those that find no time left wait for the next. */
  private checkInTurn() {
    if (frameTime.isUsedUp()) clock.frameOnce(1, this, this.checkInTurn);
    else frameTime.measure(() => this.check());
  }
}

/** What checks may take of a frame, in ms. At least one gets its turn in each. */
const share = 6;

const frameTime = {
  frame: -1,
  spent: 0,

  isUsedUp(): boolean {
    if (this.frame !== clock.frame) {
      this.frame = clock.frame;
      this.spent = 0;
    }
    return this.spent >= share;
  },

  measure(run: () => void) {
    const start = clock.stopwatch();
    run();
    this.spent += clock.stopwatch() - start;
  },
};
