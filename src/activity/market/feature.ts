import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { MarketCmd } from './MarketCmd';
import { MarketProxy } from './MarketProxy';

export const marketFeature: Feature = {
  proxies: [MarketProxy],
  commands: [MarketCmd],
  openRules: [[() => MarketProxy.re.isOpen(), EFnId.Market]],
  views: async () => (await import('#view/market/views')).default,
};
