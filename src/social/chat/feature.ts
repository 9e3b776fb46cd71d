import type { Feature } from '#frame/Feature';
import { ChatProxy } from './ChatProxy';

export const chatFeature: Feature = { proxies: [ChatProxy] };
