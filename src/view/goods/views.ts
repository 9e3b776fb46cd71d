import type { FeatureViews } from '#frame/Feature';
import { GoodsCtrlHost } from './GoodsCtrlHost';
import { GoodsGrid } from './GoodsGrid';
import { ItemGoodsScript } from './ItemGoodsScript';
import { RewardBox } from './RewardBox';
import { RewardDialog } from './RewardDialog';

export default {
  windows: [RewardDialog, RewardBox],
  classes: {
    'view/goods/GoodsGrid': GoodsGrid,
    'view/goods/GoodsCtrlHost': GoodsCtrlHost,
    'view/goods/ItemGoodsScript': ItemGoodsScript,
  },
} satisfies FeatureViews;
