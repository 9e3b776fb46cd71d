import type { FeatureViews } from '#frame/Feature';
import { OnHookDialog } from './OnHookDialog';
import { OnHookPreviewDialog } from './OnHookPreviewDialog';

export default { windows: [OnHookDialog, OnHookPreviewDialog] } satisfies FeatureViews;
