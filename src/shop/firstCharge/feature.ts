import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { FirstChargeCmd } from './FirstChargeCmd';
import { FirstChargeProxy, firstOffer } from './FirstChargeProxy';

export const firstChargeFeature: Feature = {
  proxies: [FirstChargeProxy],
  commands: [FirstChargeCmd],
  openRules: [[() => !FirstChargeProxy.re.getChargeAllReward(firstOffer), EFnId.FirstCharge]],
  popUps: { FirstChargeDialog: 'offer' },
  views: async () => (await import('#view/firstCharge/views')).default,
};
