import type { Feature } from '#frame/Feature';
import { MatchProxy } from './MatchProxy';
import { PvpCmd } from './PvpCmd';

export const campsFeature: Feature = {
  proxies: [MatchProxy],
  commands: [PvpCmd],
  views: async () => (await import('#view/pvp/views')).default,
};
