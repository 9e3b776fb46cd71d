import type { Feature } from '#frame/Feature';
import { TaskProxy } from './TaskProxy';

export const taskFeature: Feature = { proxies: [TaskProxy] };
