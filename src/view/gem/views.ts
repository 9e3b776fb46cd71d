import { EFnId } from '#frame/enums/EFnId';
import type { FeatureViews } from '#frame/Feature';
import { GemDetailsDialog } from './GemDetailsDialog';
import { GemOkeDecDialog } from './GemOkeDecDialog';
import { GemReplaceDialog } from './GemReplaceDialog';
import { GemSub } from './GemSub';
import { GeneralGemBookStageSub } from './GeneralGemBookStageSub';
import { GoodsGemBreakTip } from './GoodsGemBreakTip';
import { GoodsGemTip } from './GoodsGemTip';

export default {
  pages: { [EFnId.Gem]: GemSub, [EFnId.GemBookStage]: GeneralGemBookStageSub },
  windows: [GemDetailsDialog, GemReplaceDialog, GoodsGemTip, GoodsGemBreakTip, GemOkeDecDialog],
} satisfies FeatureViews;
