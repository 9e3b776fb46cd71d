import type { FeatureViews } from '#frame/Feature';
import { ChooseCountScript } from '../common/ChooseCountScript';
import { GoodsCostListScript } from '../common/GoodsCostListScript';
import { GoodsCostScript } from '../common/GoodsCostScript';
import { GoodsAddScript } from './GoodsAddScript';
import { GoodsBuyTip } from './GoodsBuyTip';
import { GoodsCompoundTip } from './GoodsCompoundTip';
import { GoodsCtrlHost } from './GoodsCtrlHost';
import { GoodsGrid } from './GoodsGrid';
import { GoodsTipMediator } from './GoodsTipMediator';
import { GoodsUseTip2 } from './GoodsUseTip2';
import { ItemGoodsScript } from './ItemGoodsScript';
import { RewardBox } from './RewardBox';
import { RewardDialog } from './RewardDialog';

export default {
  windows: [RewardDialog, RewardBox, GoodsTipMediator, GoodsUseTip2, GoodsCompoundTip, GoodsBuyTip],
  classes: {
    'view/goods/GoodsGrid': GoodsGrid,
    'view/goods/GoodsAddScript': GoodsAddScript,
    'view/common/GoodsCostScript': GoodsCostScript,
    'view/common/GoodsCostListScript': GoodsCostListScript,
    'view/common/ChooseCountScript': ChooseCountScript,
    'view/goods/GoodsCtrlHost': GoodsCtrlHost,
    'view/goods/ItemGoodsScript': ItemGoodsScript,
  },
} satisfies FeatureViews;
