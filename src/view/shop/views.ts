import type { FeatureViews } from '#frame/Feature';
import { RPShopCtrl } from '#shop/shop/RPShopCtrl';
import { ShopCurItem } from './diamondShop/item/ShopCurItem';
import { ShopMain } from './ShopMain';

export default {
  windows: [ShopMain],
  classes: { 'view/shop/diamondShop/item/ShopCurItem': ShopCurItem },
  redPoints: [RPShopCtrl],
} satisfies FeatureViews;
