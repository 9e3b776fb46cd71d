import type { Feature } from '#frame/Feature';
import { EggMachineProxy } from './EggMachineProxy';

export const eggMachineFeature: Feature = { proxies: [EggMachineProxy] };
