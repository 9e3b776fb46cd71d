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

/** Of what stands in place of the description; pixels. */
const [height, room] = [100, 38];

/** How often letters are swapped at once. */
export class CollectBatchDialog extends GoodsBuyTip {
  static override readonly NAME = 'CollectBatchDialog';

  override onInitUI() {
    super.onInitUI();
    const { boxStock, boxCount, hbox, lblTitle, btnOK, lbDesc } = this.view;
    const { goods, limit } = this.offer;
    for (const part of [boxStock, hbox, lbDesc]) part.visible = false;
    lblTitle.text = btnOK.label = '兑换';
    const facts = boxStock.parent!;
    const about = facts.addChild(new mui.ui.collect.CollectBatchBoxUI());
    about.lblDesc.text = goods.getDesc();
    about.lblCount.text = limit;
    Object.assign(about, { centerX: 0, y: boxStock.y - height });
    for (const part of [facts, boxCount]) part.y += room;
  }

  protected override getFnByFnId(count: number): Promise<unknown> {
    const { ext, itemId = 0 } = this.offer;
    return CollectWordProxy.re.reqExchange(String(ext), itemId, count);
  }
}
