import type { FeatureViews } from '#frame/Feature';
import { BagMainView } from './BagMainView';
import { GoodsUseTip } from './GoodsUseTip';
import { GoodsUseTip1 } from './GoodsUseTip1';
import { GoodsUseTipItem } from './GoodsUseTipItem';

export default {
  windows: [BagMainView, GoodsUseTip, GoodsUseTip1],
  classes: { 'view/bag/GoodsUseTipItem': GoodsUseTipItem },
} satisfies FeatureViews;
