import type { Feature } from '#frame/Feature';
import { EquipProxy } from './EquipProxy';

export const equipFeature: Feature = { proxies: [EquipProxy] };
