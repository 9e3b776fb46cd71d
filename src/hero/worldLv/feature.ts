/*
 * Registers the world level proxy, with no commands or views.
 */
import type { Feature } from '#frame/Feature';
import { WorldLvProxy } from './WorldLvProxy';

export const worldLvFeature: Feature = { proxies: [WorldLvProxy] };
