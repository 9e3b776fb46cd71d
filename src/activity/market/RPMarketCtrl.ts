import { clock } from '#engine/clock';
import { EFnId } from '#frame/enums/EFnId';
import { CmdCode } from '#net/CmdCode';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPCheckFn } from '#player/redpoint/RPCheckFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { MarketProxy } from './MarketProxy';

/** The first info is still under way when the player enters. */
const pause = 1000;

/** Something on the market's way costs nothing, and its turn has come. */
export class RPMarketCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPMarketCtrl';
  static readonly checks: Checks<RPMarketCtrl> = {
    throttle: { news: [CmdCode.MarketInfo, CmdCode.MarketGain, CmdCode.MarketPayBc, CmdCode.MarketTaskUpdateBc] },
  };

  readonly fnRP = new RPCheckFn(this, EFnId.Market, check => {
    const { re } = MarketProxy;
    const isFree = !!re.getActivity() && re.pageList.some(page => re.pageRefHasRp(page));
    check.toggle(isFree, RPPathMgr.p2(check.prePath, RPPathMgr.Other));
  });

  override init() {
    clock.once(pause, this, this.throttle);
  }
}
