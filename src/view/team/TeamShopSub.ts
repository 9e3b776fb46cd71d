import { EShopId } from '#shop/shop/EShop';
import { ShowBaseSub } from '../shop/ShowBaseSub';

/** Where the contribution to the team is spent. */
export class TeamShopSub extends ShowBaseSub {
  static override readonly NAME = 'TeamShopSub';
  protected override _shopIds = [EShopId.Team];
  protected override _shopId = EShopId.Team;
  protected override wall = 'single/bg/zd_bg_05_01.jpg';
}
