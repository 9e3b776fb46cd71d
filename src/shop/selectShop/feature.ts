import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { SelectShopProxy } from './SelectShopProxy';

export const selectShopFeature: Feature = {
  proxies: [SelectShopProxy],
  openRules: [[() => SelectShopProxy.re.isOpen(), EFnId.SelectShop]],
};
