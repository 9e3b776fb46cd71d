import type { Feature } from '#frame/Feature';
import { SceneProxy } from './SceneProxy';

export const sceneFeature: Feature = { proxies: [SceneProxy] };
