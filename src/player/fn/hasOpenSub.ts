import { FnMgr } from './FnMgr';
import { FnRefMgr } from './FnRefMgr';

/** A screen of screens is open as long as one of them is. */
export function hasOpenSub(fnId: number): boolean {
  return FnRefMgr.it.getSubFnIds(fnId).some(id => FnMgr.it.isOpen(id));
}
