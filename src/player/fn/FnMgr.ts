import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { ECondType } from '#frame/enums/shared';
import type { JumpFnVO } from '#frame/JumpFnVO';
import { SysLog } from '#frame/log/loggers';
import { getCloseName, getOpenName, type OpenName } from '#frame/names/openNames';
import { GameSetting } from '#frame/settings/GameSetting';
import { pageOf } from '#frame/start/registry';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import type { NotificationBodies } from '#mvc/bodies';
import { single } from '#mvc/instances';
import { C_Player } from '../player/PlayerVO';
import { EFnJudge, FnCheckArg } from './FnCheckArg';
import { FnProxy } from './FnProxy';
import type { FnRef } from './FnRef';
import { FnRefMgr } from './FnRefMgr';
import { FnUtils } from './FnUtils';

type Told = (check: FnCheckArg) => void;

/**
 * Judges whether the player may use a function now, and opens and closes its screen. Every cell and red point asks, so
 * nothing is made for a check; rules ask about other functions, and each of these checks has a record of its own.
 */
export class FnMgr {
  private readonly checks: FnCheckArg[] = [];
  private depth = 0;

  static get it(): FnMgr {
    return single(FnMgr);
  }

  /** `told` hears of the verdict and its reason. */
  isOpen(fnId: number, tip = false, told?: Told): boolean {
    return this.judge(fnId, EFnJudge.IsOpen, tip, told);
  }

  isUse(fnId: number, tip = false, told?: Told, logData: unknown = null): boolean {
    return this.judge(fnId, EFnJudge.IsUse, tip, told, logData);
  }

  isShow(fnId: number, tip = false): boolean {
    return this.judge(fnId, EFnJudge.IsShow, tip);
  }

  private judge(fnId: number, type: EFnJudge, showTip: boolean, told?: Told, logData: unknown = null): boolean {
    // A parent that asks its child, which asks its parent, takes the parent as it has been found so far.
    for (let level = 0; level < this.depth; level++) {
      const asked = this.checks[level];
      if (asked.isDeciding && asked.fnId === fnId) return asked.isOpen;
    }
    this.checks[this.depth] ??= new FnCheckArg();
    const check = this.checks[this.depth++];
    check.fnId = fnId;
    check.type = type;
    check.showTip = showTip;
    check.logData = logData;
    try {
      check.isDeciding = true;
      const isTold = decide(check);
      check.isDeciding = false;
      if (isTold) {
        check.popTip();
        told?.(check);
      }
      return check.isOpen;
    } finally {
      check.clear();
      this.depth--;
    }
  }

  // ---- screens

  /** False, and the player is told why, when he may not. */
  dealWin(fnId: number, jump: JumpFnVO): boolean {
    if (!this.isUse(fnId, true, undefined, jump.logData)) return false;
    return jump.isClose ? this.closeWin(fnId, jump) : this.openWin(fnId, jump);
  }

  /** A function that is a tab opens its parent's window, which turns to it. */
  openWin(fnId: number, jump: JumpFnVO): boolean {
    if (fnId <= 0) {
      SysLog.error(Lang.p139, fnId);
      return false;
    }
    const name = getOpenName(fnId);
    if (AppFacade.it.hasCommand(name)) AppFacade.it.sendNotification(name, jump as NotificationBodies[OpenName]);
    else if (pageOf(fnId)) return this.openWin(FnRefMgr.it.getParFnId(fnId), jump);
    else if (fnId in EFnId) UIUtil.showTips(Lang.s104, false);
    else SysLog.error(Lang.p138, fnId);
    return true;
  }

  closeWin(fnId: number, jump: JumpFnVO): boolean {
    if (fnId <= 0) {
      SysLog.error(Lang.p140, fnId);
      return false;
    }
    AppFacade.it.sendNotification(getCloseName(fnId), jump);
    return true;
  }
}

/** Returns false when nobody is to hear of the verdict. */
function decide(check: FnCheckArg): boolean {
  const { fnId } = check;
  const refs = FnRefMgr.it;
  if (refs.getWhitelist().includes(fnId)) return true;
  if (refs.getBlacklist().includes(fnId)) {
    check.isOpen = false;
    return true;
  }
  const ref = refs.getFnRef(fnId);
  if (!ref) {
    if (!refs.isCustomFnId(fnId)) SysLog.error(Lang.p137, fnId);
    return true;
  }
  check.ref = ref;
  if (!FnProxy.re.isCmdFnOpen(fnId)) {
    check.isOpen = false;
    check.text = reasonOf(ref);
    return true;
  }
  if (ref.wxGameHide && GameSetting.hideRecharge) {
    check.isOpen = false;
    return false;
  }
  FnUtils.isOpen(check);
  return true;
}

/** The first level that the player lacks, else the last condition; the server's age before all. */
function reasonOf({ finishCondition, openDay }: FnRef): string {
  if (TimeUtil.openServerDay < openDay) return StrUtil.format(Lang.a99, openDay);
  let text = '';
  for (const entry of finishCondition.split(';')) {
    text = FnUtils.getCondDesc(entry)?.desc ?? '';
    const [type, level] = StrUtil.split2Int(entry, '_');
    if (type === ECondType.T1 && level > C_Player.level) break;
  }
  return text;
}
