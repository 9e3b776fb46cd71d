import { RPCollectWordCtrl } from '#activity/collectWord/RPCollectWordCtrl';
import { EFnId } from '#frame/enums/EFnId';
import type { FeatureViews } from '#frame/Feature';
import { CollectBatchDialog } from './CollectBatchDialog';
import { CollectChatExcDialog } from './CollectChatExcDialog';
import { CollectExcDialog } from './CollectExcDialog';
import { CollectPlayerExcDialog } from './CollectPlayerExcDialog';
import { CollectWordSub } from './CollectWordSub';
import { ModuleCollectWord } from './ModuleCollectWord';

export default {
  windows: [ModuleCollectWord, CollectExcDialog, CollectBatchDialog, CollectChatExcDialog, CollectPlayerExcDialog],
  pages: { [EFnId.CollectWord]: CollectWordSub },
  redPoints: [RPCollectWordCtrl],
} satisfies FeatureViews;
