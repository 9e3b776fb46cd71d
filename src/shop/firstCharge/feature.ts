import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { FirstChargeProxy } from './FirstChargeProxy';

const firstGroup = 1;

export const firstChargeFeature: Feature = {
  proxies: [FirstChargeProxy],
  openRules: [[() => !FirstChargeProxy.re.getChargeAllReward(firstGroup), EFnId.FirstCharge]],
};
