import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { SelectShopCmd } from './SelectShopCmd';
import { SelectShopProxy } from './SelectShopProxy';

export const selectShopFeature: Feature = {
  proxies: [SelectShopProxy],
  commands: [SelectShopCmd],
  openRules: [[() => SelectShopProxy.re.isOpen(), EFnId.SelectShop]],
  views: async () => (await import('#view/selectShop/views')).default,
};
