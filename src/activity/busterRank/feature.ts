import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { BusterRankProxy } from './BusterRankProxy';

export const busterRankFeature: Feature = {
  proxies: [BusterRankProxy],
  openRules: [
    [fnId => BusterRankProxy.re.isOpne(fnId), EFnId.BusterRankPower, EFnId.BusterRankLottery, EFnId.BusterRankTower],
  ],
};
