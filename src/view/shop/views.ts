import { EFnId } from '#frame/enums/EFnId';
import type { FeatureViews } from '#frame/Feature';
import { RPShopCtrl } from '#shop/shop/RPShopCtrl';
import { BindingDiamondShopSub } from './BindingDiamondShopSub';
import { DiamondShopSub } from './DiamondShopSub';
import { ShopCurItem } from './diamondShop/item/ShopCurItem';
import { GiftShopSub } from './GiftShopSub';
import { OneYuanSub } from './OneYuanSub';
import { PaySub } from './PaySub';
import { ShopMain } from './ShopMain';
import { VipSub } from './VipSub';

export default {
  pages: {
    [EFnId.DailyShop]: OneYuanSub,
    [EFnId.Gift]: GiftShopSub,
    [EFnId.DiamondShop]: DiamondShopSub,
    [EFnId.BindingDiamondShop]: BindingDiamondShopSub,
    [EFnId.Vip]: VipSub,
    [EFnId.Pay]: PaySub,
  },
  windows: [ShopMain],
  classes: { 'view/shop/diamondShop/item/ShopCurItem': ShopCurItem },
  redPoints: [RPShopCtrl],
} satisfies FeatureViews;
