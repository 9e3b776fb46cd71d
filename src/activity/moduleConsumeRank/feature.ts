import type { Feature } from '#frame/Feature';
import { ModuleConsumeRankProxy } from './ModuleConsumeRankProxy';

export const moduleConsumeRankFeature: Feature = { proxies: [ModuleConsumeRankProxy] };
