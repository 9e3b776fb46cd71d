import type { Feature } from '#frame/Feature';
import { MainCmd } from './MainCmd';

export const mainFeature: Feature = {
  commands: [MainCmd],
  views: async () => (await import('#view/main/views')).default,
};
