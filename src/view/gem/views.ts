import type { FeatureViews } from '#frame/Feature';
import { GemDetailsDialog } from './GemDetailsDialog';
import { GemReplaceDialog } from './GemReplaceDialog';

export default { windows: [GemDetailsDialog, GemReplaceDialog] } satisfies FeatureViews;
