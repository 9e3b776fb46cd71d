import type { FeatureViews } from '#frame/Feature';
import { GMTest } from './GMTest';

export default { windows: [GMTest] } satisfies FeatureViews;
