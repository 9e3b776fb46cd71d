import type { DActivityProxy } from '#activity/delivery/DActivityProxy';
import { AppFacade } from '#frame/AppFacade';
import { SysLog } from '#frame/log/loggers';
import { NotifyName } from '#frame/names/NotifyName';
import { lateProxy } from '#frame/start/lateProxy';
import { openRuleOf, showsActivity } from '#frame/start/registry';
import { Lang } from '#frame/texts/Lang';
import { tran } from '#frame/texts/translate';
import { getCondDesc, getCondIsMeet, getOpenProg, isCondMeet } from './conditions';
import type { FnCheckArg } from './FnCheckArg';
import { FnMgr } from './FnMgr';
import { FnProxy } from './FnProxy';
import { FnRefMgr } from './FnRefMgr';
import { FnVO } from './FnVO';
import { hasOpenSub } from './hasOpenSub';

const hasActivity = (fnId: number) => lateProxy<DActivityProxy>('DActivityProxy')?.fnIsOpen(fnId);

/** Rules of the function system: what else must be open, what conditions say, where things can be had. */
export class FnUtils {
  static getCondDesc = getCondDesc;
  static getOpenProg = getOpenProg;
  static getCondIsMeet = getCondIsMeet;
  static isCondMeet = isCondMeet;
  static checkParIsOpen = hasOpenSub;

  /** May close a function that the server has opened. */
  static isOpen(check: FnCheckArg): FnCheckArg {
    const { fnId } = check;
    const rule = openRuleOf(fnId) ?? (showsActivity(fnId) ? hasActivity : undefined);
    if (check.isOpen && rule) check.isOpen = !!rule(fnId);
    return FnUtils.judgeCombine(check);
  }

  /** The parts of a combined screen go with it. */
  static judgeCombine(check: FnCheckArg): FnCheckArg {
    const { it } = FnRefMgr;
    if (check.isOpen) {
      const parent = it.getFn(it.getParFnId(check.fnId));
      if (parent?.isCombine()) check.isOpen = parent.isUse();
    }
    if (!check.isOpen && it.getFn(check.fnId)?.isActivity()) check.text = tran(Lang.r21);
    return check;
  }

  /** For red points, which show a function's news before it can be used. */
  static isUnlock(_fnId: number): boolean {
    return true;
  }

  static sortFns(one: FnVO, other: FnVO): number {
    return one.getPos() - other.getPos() || one.getRef()!.order - other.getRef()!.order;
  }

  /** Where something can be had: what can be used now comes first. The records are the caller's. */
  static getFnsByObtainIds(ids: readonly (string | number)[], usableOnly = false): FnVO[] {
    const result: FnVO[] = [];
    for (const id of [...ids].reverse()) {
      const fnId = Number(id);
      const ref = fnId > 0 ? FnRefMgr.it.getFnRef(fnId) : null;
      if (!ref) {
        SysLog.error(fnId > 0 ? Lang.p177 : Lang.p178, id);
        continue;
      }
      if (FnMgr.it.isUse(fnId)) result.unshift(FnVO.create(fnId, ref));
      else if (!usableOnly) result.push(FnVO.create(fnId, ref));
    }
    return result;
  }

  /** The player has opened it: it need not shine any more today. */
  static markFnId(fn: FnVO) {
    if (!fn.getRef()?.effects) return;
    FnProxy.re.addAniFnIds(fn.fnId);
    AppFacade.it.sendNotification(NotifyName.FnCellRefresh);
  }

  static addMainFnCountDown(_activity: unknown) {}
}
