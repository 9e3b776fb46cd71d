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

/** The same among all bids, where it may take several lines. */
export class AuctionRecordItem1 extends mui.ui.auction.item.AuctionRecordItem1UI {
  setData(record: net.CmdAuctionRecordVO, lot: AuctionItemVO) {
    this.htmlRecord.innerHTML = bidText(record, lot);
    this.height = this.htmlRecord.contextHeight;
  }
}
