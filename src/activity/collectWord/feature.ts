import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { CollectWordProxy } from './CollectWordProxy';

export const collectWordFeature: Feature = {
  proxies: [CollectWordProxy],
  openRules: [[fnId => CollectWordProxy.re.isOpen(fnId), EFnId.CollectWord, EFnId.ModuleCollect]],
};
