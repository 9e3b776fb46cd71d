import type { AuctionItemVO } from '#activity/auction/AuctionItemVO';
import { EAuctionState } from '#activity/auction/auctionRefs';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { mui } from '#mui';

const [white, yellow, green] = ['#ffffff', '#fef347', '#57f11b'];

/** A lot in the row of all lots, and how its sale stands. */
export class AuctionItem extends mui.ui.auction.item.AuctionItemUI {
  vo!: AuctionItemVO;
  index = 0;

  setData(vo: AuctionItemVO, index: number) {
    this.vo = vo;
    this.index = index;
    const grid = this.uiItem;
    this.imgMask.visible = !vo.isOn && !vo.isWaiting;
    GoodsUtils.regVOCtrlScript(grid, vo.goods, false);
    grid.setCount('');
    const [text, color] = stateOf(vo);
    Object.assign(this.lbStatus, { text, color });
  }

  set selected(flag: boolean) {
    this.uiItem.setSelected(flag);
  }
}

function stateOf(lot: AuctionItemVO): readonly [text: string, color: string] {
  if (lot.isOver || lot.state === EAuctionState.Ended) return ['已结束', white];
  if (lot.state === EAuctionState.Overtime) return ['加时中', yellow];
  if (lot.state === EAuctionState.Bidding) return ['进行中', yellow];
  const days = Math.floor((lot.startTime - TimeUtil.serverTime) / TimeUtil.oneDayMs);
  if (days > 0) return [StrUtil.format('{0}天后开始', days), green];
  return [StrUtil.format('{0}开始', TimeUtil.timeFormat(lot.startTime, 'hh:mm')), green];
}
