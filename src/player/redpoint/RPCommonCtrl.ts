import { CommonName } from '#frame/values/CommonName';
import { CommonProxy } from '#frame/values/CommonProxy';
import { single } from '#mvc/instances';
import { FnNewOpenMgr } from '../fn/FnNewOpenMgr';
import { RPBaseCtrl } from './RPBaseCtrl';
import { RPPathMgr } from './RPPathMgr';

/** Points of no one feature: on functions that have opened and were not visited yet. */
export class RPCommonCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPCommonCtrl';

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

  checkRPToggle(shown: boolean, path: string) {
    this.toggle(shown, path);
  }
}
