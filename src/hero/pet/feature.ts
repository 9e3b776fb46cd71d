import type { Feature } from '#frame/Feature';
import { PetProxy } from './PetProxy';

export const petFeature: Feature = { proxies: [PetProxy] };
