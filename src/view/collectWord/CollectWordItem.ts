import { CollectWordProxy } from '#activity/collectWord/CollectWordProxy';
import type { CollectWordVO } from '#activity/collectWord/CollectWordVO';
import type { CollectWordRewardRef } from '#activity/collectWord/collectWordRefs';
import { EFnId } from '#frame/enums/EFnId';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { openWindow } from '#frame/window/openWindow';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import type { GoodsGrid } from '../goods/GoodsGrid';

/** Letters, and what they are worth together. */
export class CollectWordItem extends mui.ui.collect.item.CollectWordItemUI {
  private record: CollectWordVO | null = null;

  constructor() {
    super();
    this.btnExchange.on('click', this.exchange, this);
  }

  private get row(): CollectWordRewardRef {
    return this.dataSource as CollectWordRewardRef;
  }

  private get remaining(): number {
    return this.record?.getExchangeCount(this.row.refId) ?? 0;
  }

  /** Draws the row that was set before. */
  set collectWordVO(record: CollectWordVO) {
    this.record = record;
    const { list, uiItem, lblCount, btnExchange, row, remaining } = this;
    const costs = ItemFactory.it.key2Items(row.cost);
    list.renderHandler = (cell: GoodsGrid, index) => {
      const cost = costs[index];
      GoodsUtils.regVOCtrlScript(cell, cost, true, false);
      const held = cost.getBagCount();
      cell.setCount(`${StrUtil.brief(held, 2)}/${cost.count}`, held >= cost.count ? '#38ea01' : '#ff4848');
    };
    list.array = costs;
    GoodsUtils.regVOCtrlScript(uiItem, ItemFactory.it.key2Item(row.reward), true, false);
    lblCount.text = StrUtil.format('可兑换: {0}', remaining);
    lblCount.color = remaining > 0 ? '#056a00' : '#db0000';
    btnExchange.gray = remaining <= 0;
    RPMgr.setIcon(remaining > 0 && GoodsUtils.goodesCheck(costs, false, false, false), btnExchange);
  }

  /** One at once; of several the player chooses how many. */
  private exchange() {
    const { row, remaining, record, btnExchange } = this;
    if (!record) return;
    if (remaining <= 0) {
      UIUtil.showTips('已达兑换上限');
      return;
    }
    const costs = ItemFactory.it.key2Items(row.cost);
    if (!GoodsUtils.goodesCheck(costs)) return;
    const limit = Math.min(remaining, ...costs.map(cost => Math.floor(cost.getBagCount() / cost.count)));
    const { activityId } = record;
    const goods = ItemFactory.it.key2Item(row.reward);
    if (limit > 1 && goods)
      openWindow('CollectBatchDialog', {
        fnId: EFnId.CollectWord,
        price: costs[0] ?? null,
        goods,
        itemId: row.refId,
        limit,
        ext: activityId,
      });
    else void spend(btnExchange, () => CollectWordProxy.re.reqExchange(activityId, row.refId));
  }
}
