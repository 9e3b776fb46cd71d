import type { AuctionItemVO } from '#activity/auction/AuctionItemVO';
import { mui } from '#mui';
import type { net } from '#protocol';
import { bidText } from './bidText';

/** A bid below the stage. */
export class AuctionRecordItem extends mui.ui.auction.item.AuctionRecordItemUI {
  setData(record: net.CmdAuctionRecordVO, lot: AuctionItemVO) {
    this.htmlRecord.innerHTML = bidText(record, lot);
  }
}

let ruler: AuctionRecordItem | null = null;

/** A long name takes a second line. */
export function heightOf(record: net.CmdAuctionRecordVO, lot: AuctionItemVO): number {
  if (!ruler || ruler.destroyed) ruler = new AuctionRecordItem();
  ruler.setData(record, lot);
  return ruler.htmlRecord.contextHeight + 4;
}

/** The same among all bids, where it may take several lines. */
export class AuctionRecordItem1 extends mui.ui.auction.item.AuctionRecordItem1UI {
  setData(record: net.CmdAuctionRecordVO, lot: AuctionItemVO) {
    this.htmlRecord.innerHTML = bidText(record, lot);
    this.height = this.htmlRecord.contextHeight;
  }
}
