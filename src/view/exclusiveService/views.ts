import type { FeatureViews } from '#frame/Feature';
import { ExclusiveServiceDialog } from './ExclusiveServiceDialog';

export default { windows: [ExclusiveServiceDialog] } satisfies FeatureViews;
