/*
 * Registers the smith with the frame: proxy, command, and screens that are imported only when
 * asked for.
 */
import type { Feature } from '#frame/Feature';
import { EquipWorkshopCmd } from './EquipWorkshopCmd';
import { EquipWorkshopProxy } from './EquipWorkshopProxy';

export const equipWorkshopFeature: Feature = {
  proxies: [EquipWorkshopProxy],
  commands: [EquipWorkshopCmd],
  views: async () => (await import('#view/equipWorkshop/views')).default,
};
