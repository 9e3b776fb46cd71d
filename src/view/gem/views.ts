import type { FeatureViews } from '#frame/Feature';
import { GemDetailsDialog } from './GemDetailsDialog';
import { GemOkeDecDialog } from './GemOkeDecDialog';
import { GemReplaceDialog } from './GemReplaceDialog';
import { GoodsGemBreakTip } from './GoodsGemBreakTip';
import { GoodsGemTip } from './GoodsGemTip';

export default {
  windows: [GemDetailsDialog, GemReplaceDialog, GoodsGemTip, GoodsGemBreakTip, GemOkeDecDialog],
} satisfies FeatureViews;
