import type { FeatureViews } from '#frame/Feature';
import { MountMain } from './MountMain';

export default { windows: [MountMain] } satisfies FeatureViews;
