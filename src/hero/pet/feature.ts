import type { Feature } from '#frame/Feature';
import { PetCmd } from './PetCmd';
import { PetProxy } from './PetProxy';

export const petFeature: Feature = {
  proxies: [PetProxy],
  commands: [PetCmd],
  views: async () => (await import('#view/pet/views')).default,
};
