import { clock } from '#engine/clock';
import { NotifyName } from '#frame/names/NotifyName';
import { CommonName } from '#frame/values/CommonName';
import { CommonProxy } from '#frame/values/CommonProxy';
import { single } from '#mvc/instances';
import { FnNewOpenMgr } from '../fn/FnNewOpenMgr';
import type { Checks } from './Checks';
import { RPBaseCtrl } from './RPBaseCtrl';
import { RPMgr } from './RPMgr';
import { RPPathMgr } from './RPPathMgr';

/** In frames: whoever keeps records of what has ended drops them first. */
const pause = 16;

/** Points of no one feature: on functions that have opened and were not visited yet, and on those that are over. */
export class RPCommonCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPCommonCtrl';
  static readonly checks: Checks<RPCommonCtrl> = {
    throttleOver: { news: [NotifyName.DActivityUpdate, NotifyName.DActivityClose, NotifyName.FnCellRefresh] },
  };

  static get it(): RPCommonCtrl {
    return single(RPCommonCtrl);
  }

  override init() {
    this.checkRPNewFn();
  }

  checkRPNewFn() {
    const unvisited = CommonProxy.re.getJson<number[]>(CommonName.RPNewFnIds, []);
    for (const fnId of FnNewOpenMgr.it.getRPNewFnIds())
      this.toggle(unvisited.includes(fnId), RPPathMgr.p2(RPPathMgr.prePath(fnId), 'RPNewFn'));
  }

  /** A function's own check does nothing when it has closed, so its points would call for ever. */
  throttleOver() {
    if (!this.isStopped) clock.frameOnce(pause, this, this.hideOver);
  }

  private hideOver() {
    RPMgr.hideWhere(path => {
      const fnId = RPPathMgr.fnIdOf(path);
      return fnId > 0 && !this.isUse(fnId);
    });
  }

  checkRPToggle(shown: boolean, path: string) {
    this.toggle(shown, path);
  }
}
