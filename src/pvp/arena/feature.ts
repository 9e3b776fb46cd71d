import { EInsType } from '#combat/enums';
import type { Feature } from '#frame/Feature';
import { ranks } from '#shop/shop/ShopProxy';
import { ArenaCmd } from './ArenaCmd';
import { ArenaProxy } from './ArenaProxy';

export const arenaFeature: Feature = {
  proxies: [ArenaProxy],
  commands: [ArenaCmd],
  views: async () => (await import('#view/arena/views')).default,
  fights: { [EInsType.Arena]: { judged: 'heroes' } },
  install() {
    ranks.arena = () => ArenaProxy.re.arenaVO?.rank ?? 0;
  },
};
