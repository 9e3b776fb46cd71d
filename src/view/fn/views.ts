import type { FeatureViews } from '#frame/Feature';
import { FnCell } from './FnCell';
import { FnOpenScript } from './FnOpenScript';
import { FnPreview } from './FnPreview';
import { FnTipOpen } from './FnTipOpen';
import { MoreFnMain } from './MoreFnMain';
import { TabFnItem } from './TabFnItem';

export default {
  windows: [MoreFnMain, FnTipOpen, FnPreview],
  classes: {
    'view/fn/FnCell': FnCell,
    'view/fn/FnOpenScript': FnOpenScript,
    'view/fn/TabFnItem': TabFnItem,
  },
} satisfies FeatureViews;
