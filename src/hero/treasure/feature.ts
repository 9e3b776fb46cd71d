/*
 * Registers the treasure proxy and loads the treasure views on demand.
 */
import type { Feature } from '#frame/Feature';
import { TreasureProxy } from './TreasureProxy';

export const treasureFeature: Feature = {
  proxies: [TreasureProxy],
  views: async () => (await import('#view/treasure/views')).default,
};
