import type { FeatureViews } from '#frame/Feature';

export default {} satisfies FeatureViews;
