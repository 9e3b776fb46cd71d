import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { EShopId } from '#shop/shop/EShop';
import { ShopProxy } from '#shop/shop/ShopProxy';
import { ShowBaseSub } from '../shop/ShowBaseSub';

/** Where the contribution to the team is spent. */
export class TeamShopSub extends ShowBaseSub {
  static override readonly NAME = 'TeamShopSub';
  protected override _shopIds = [EShopId.Team];
  protected override _shopId = EShopId.Team;
  protected override wall = 'single/bg/zd_bg_05_01.jpg';

  /** Midnight fills the shelves. The other shops' stock is asked for wherever the player is, this one's only here. */
  protected override reactions(): Reactions {
    const renew = (hour: number) => hour === 0 && void ShopProxy.re.requestShopInfo(this._shopIds);
    return { ...super.reactions(), [CmdCode.HourRefreshBc]: renew };
  }
}
