import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { BusterRankCmd } from './BusterRankCmd';
import { BusterRankProxy } from './BusterRankProxy';
import { KfBusterRankProxy } from './KfBusterRankProxy';

export const busterRankFeature: Feature = {
  proxies: [BusterRankProxy, KfBusterRankProxy],
  commands: [BusterRankCmd],
  openRules: [
    [fnId => BusterRankProxy.re.isOpne(fnId), EFnId.BusterRankPower, EFnId.BusterRankLottery, EFnId.BusterRankTower],
  ],
  views: async () => (await import('#view/busterRank/views')).default,
};
