import { EShopId } from '#shop/shop/EShop';
import { ShowBaseSub } from './ShowBaseSub';

export class DiamondShopSub extends ShowBaseSub {
  static override readonly NAME = 'DiamondShopSubUI';
  protected override _shopIds = [EShopId.Diamond];
  protected override _shopId = EShopId.Diamond;
  protected override wall = 'single/bg/zd_bg_05_01.jpg';
}
