/*
 * Registers the talent proxy and command, and loads the talent views on demand.
 */
import type { Feature } from '#frame/Feature';
import { TalentCmd } from './TalentCmd';
import { TalentProxy } from './TalentProxy';

export const talentFeature: Feature = {
  proxies: [TalentProxy],
  commands: [TalentCmd],
  views: async () => (await import('#view/talent/views')).default,
};
