import { CollectWordProxy } from '#activity/collectWord/CollectWordProxy';
import type { GoodsOffer } from '#items/item/goodsTips';
import { mui } from '#mui';
import { GoodsBuyTip } from '../goods/GoodsBuyTip';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** `ext` is the activity's id. */
    CollectBatchDialog: GoodsOffer;
  }
}

/** How often letters are swapped at once. */
export class CollectBatchDialog extends GoodsBuyTip {
  static override readonly NAME = 'CollectBatchDialog';

  override onInitUI() {
    super.onInitUI();
    const { goods, limit } = this.offer;
    const about = new mui.ui.collect.CollectBatchBoxUI();
    about.lblDesc.text = goods.getDesc();
    about.lblCount.text = limit;
    this.showInstead(about, '兑换');
  }

  protected override getFnByFnId(count: number): Promise<unknown> {
    const { ext, itemId = 0 } = this.offer;
    return CollectWordProxy.re.reqExchange(String(ext), itemId, count);
  }
}
