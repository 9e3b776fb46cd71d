import { EShopId } from '#shop/shop/EShop';
import { ShowBaseSub } from './ShowBaseSub';

export class BindingDiamondShopSub extends ShowBaseSub {
  static override readonly NAME = 'BindingDiamondShopSub';
  protected override _shopIds = [EShopId.BindingDiamond];
  protected override _shopId = EShopId.BindingDiamond;
  protected override wall = 'single/bg/zd_bg_05_02.jpg';
}
