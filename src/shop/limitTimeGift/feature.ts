import type { Feature } from '#frame/Feature';
import { LimitTimeGiftCmd } from './LimitTimeGiftCmd';
import { LimitTimeGiftProxy } from './LimitTimeGiftProxy';

export const limitTimeGiftFeature: Feature = {
  proxies: [LimitTimeGiftProxy],
  commands: [LimitTimeGiftCmd],
  popUps: { LimitTimeGiftDialog: 'offer' },
  views: async () => (await import('#view/limitTimeGift/views')).default,
};
