/*
 * Bundles the workshop's proxy as a feature without commands or views.
 */
import type { Feature } from '#frame/Feature';
import { EquipWorkshopProxy } from './EquipWorkshopProxy';

export const equipWorkshopFeature: Feature = { proxies: [EquipWorkshopProxy] };
