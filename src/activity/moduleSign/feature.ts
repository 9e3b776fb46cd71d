import type { Feature } from '#frame/Feature';
import { ModuleSignProxy } from './ModuleSignProxy';

export const moduleSignFeature: Feature = { proxies: [ModuleSignProxy] };
