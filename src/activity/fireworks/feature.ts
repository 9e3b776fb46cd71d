import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { sellBy } from '#items/item/sellers';
import { net } from '#protocol';
import { FireworksCmd } from './FireworksCmd';
import { FireworksProxy } from './FireworksProxy';

export const fireworksFeature: Feature = {
  proxies: [FireworksProxy],
  commands: [FireworksCmd],
  activities: { [net.CmdEnumActivityType.Fireworks]: EFnId.Fireworks },
  views: async () => (await import('#view/fireworks/views')).default,
  install: () =>
    sellBy(({ ext }, count) => FireworksProxy.re.sendFireworksBuy(String(ext), count, false), EFnId.Fireworks),
};
