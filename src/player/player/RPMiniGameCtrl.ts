import { EFnId } from '#frame/enums/EFnId';
import { CmdCode } from '#net/CmdCode';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../redpoint/RPBaseFn';
import { RPPathMgr } from '../redpoint/RPPathMgr';
import { PlayerProxy } from './PlayerProxy';

/** The gift for who has moved to the app waits. */
class TransferGift extends RPBaseFn {
  protected onCheck(): boolean {
    const { showGetWx2AppReward, canGetWx2AppReward } = PlayerProxy.re;
    this.toggle(showGetWx2AppReward && canGetWx2AppReward, RPPathMgr.p2(this.prePath, RPPathMgr.None));
    return true;
  }
}

/** Red point of the gift for moving from the mini-game to the app. */
export class RPMiniGameCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPMiniGameCtrl';
  static readonly checks: Checks<RPMiniGameCtrl> = {
    throttleWx2App: { news: [CmdCode.PlayerWx2AppRewardGet] },
  };
  private readonly wx2AppFn = new TransferGift(this, EFnId.Wx2App);

  throttleWx2App() {
    this.wx2AppFn.throttle();
  }
}
