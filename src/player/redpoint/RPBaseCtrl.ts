import { clock } from '#engine/clock';
import { FnMgr } from '../fn/FnMgr';
import { FnUtils } from '../fn/FnUtils';
import type { Occasions } from './Checks';
import type { RPBaseFn } from './RPBaseFn';
import { RPCtrlCollectVO } from './RPCtrlCollectVO';
import type { RPInfo } from './RPInfo';
import { RPMgr } from './RPMgr';

declare module '#frame/Feature' {
  interface HigherTypes {
    redPoint: {
      new (): RPBaseCtrl;
      /** Its place among the others: see `redPointOrder`. */
      readonly NAME: string;
      /** Its methods that look again, and at what each does. */
      readonly checks?: Readonly<Record<string, Occasions>>;
    };
  }
}

/** Decides the red points of one feature, by one `RPBaseFn` a function. Made once, for the whole run. */
export class RPBaseCtrl {
  /** One for each function. */
  readonly checkers: RPBaseFn[] = [];
  /** Nobody plays. What the server answers late must not light anything for the next player. */
  isStopped = false;

  /** The first check, when the player has entered the game. */
  init() {
    this.throttle();
  }

  /** All functions are due. */
  throttle() {
    for (const checker of this.checkers) checker.throttle();
  }

  start() {
    this.isStopped = false;
    this.init();
  }

  /** At the logout: checks that wait are dropped, so none reads the records of somebody who is gone. */
  stop() {
    this.isStopped = true;
    for (const owner of [this, ...this.checkers]) clock.clearAll(owner);
  }

  /** What it has to do when functions and their screens open. */
  collect(): RPCtrlCollectVO {
    const wiring = new RPCtrlCollectVO(true);
    for (const checker of this.checkers) {
      wiring.uiFnOpen![checker.fnId] = () => checker.throttle();
      wiring.uiSwitch![checker.fnId] = isOpen => checker.checkByUI(isOpen);
    }
    return wiring;
  }

  isUse(fnId: number): boolean {
    return FnMgr.it.isUse(fnId);
  }

  isUnlock(fnId: number): boolean {
    return FnUtils.isUnlock(fnId);
  }

  toggle(shown: boolean, path: string, info?: RPInfo | null): boolean {
    if (shown) RPMgr.show(path, info);
    else RPMgr.hide(path, true, info);
    return shown;
  }

  toggleFn(shown: boolean, path: string, info?: RPInfo | null, onShown?: () => void, onHidden?: () => void): boolean {
    this.toggle(shown, path, info);
    if (shown) onShown?.();
    else onHidden?.();
    return shown;
  }
}
