import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { sellBy } from '#items/item/sellers';
import { net } from '#protocol';
import { DirectPurchaseProxy } from './DirectPurchaseProxy';

export const directPurchaseFeature: Feature = {
  proxies: [DirectPurchaseProxy],
  activities: { [net.CmdEnumActivityType.DirectPurchase]: EFnId.DirectPurchase },
  views: async () => (await import('#view/directPurchase/views')).default,
  install: () =>
    sellBy(
      ({ ext, itemId }, count) => DirectPurchaseProxy.re.sendDirectDirectPurchaseFree(String(ext), itemId!, count),
      EFnId.DirectPurchase,
    ),
};
