import type { Feature } from '#frame/Feature';
import { EquipProxy } from './EquipProxy';

export const equipFeature: Feature = {
  proxies: [EquipProxy],
  views: async () => (await import('#view/equip/views')).default,
};
