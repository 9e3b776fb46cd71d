import type { Feature } from '#frame/Feature';
import { ModuleActivityProxy } from './ModuleActivityProxy';

export const moduleActivityFeature: Feature = { proxies: [ModuleActivityProxy] };
