import type { Feature } from '#frame/Feature';
import { TeamProxy } from './TeamProxy';

export const teamFeature: Feature = { proxies: [TeamProxy] };
