import type { FeatureViews } from '#frame/Feature';
import { LimitTimeGiftDialog } from './LimitTimeGiftDialog';
import { LimitTimeGiftWidget } from './LimitTimeGiftWidget';

export default {
  windows: [LimitTimeGiftDialog],
  mainWidgets: { LimitTimeGiftWidget },
} satisfies FeatureViews;
