import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { MarketProxy } from './MarketProxy';

export const marketFeature: Feature = {
  proxies: [MarketProxy],
  openRules: [[() => MarketProxy.re.isOpen(), EFnId.Market]],
};
