import type { FeatureViews } from '#frame/Feature';
import { RPItemCtrl } from '#items/bag/RPItemCtrl';
import { BagMainView } from './BagMainView';
import { EquipDecDialog } from './EquipDecDialog';
import { EquipOkeDecDialog } from './EquipOkeDecDialog';
import { GoodsSaleTip } from './GoodsSaleTip';
import { GoodsUseTip } from './GoodsUseTip';
import { GoodsUseTip1 } from './GoodsUseTip1';
import { GoodsUseTipItem } from './GoodsUseTipItem';

export default {
  windows: [BagMainView, GoodsUseTip, GoodsUseTip1, GoodsSaleTip, EquipDecDialog, EquipOkeDecDialog],
  classes: { 'view/bag/GoodsUseTipItem': GoodsUseTipItem },
  redPoints: [RPItemCtrl],
} satisfies FeatureViews;
