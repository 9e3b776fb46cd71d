import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { sellBy } from '#items/item/sellers';
import { ShopCmd } from './ShopCmd';
import { ShopProxy } from './ShopProxy';

export const shopFeature: Feature = {
  proxies: [ShopProxy],
  commands: [ShopCmd],
  views: async () => (await import('#view/shop/views')).default,
  install: () =>
    sellBy(({ ext, itemId }, count) => ShopProxy.re.requestShopPurchaseItem(ext as number, itemId!, count), EFnId.Shop),
};
