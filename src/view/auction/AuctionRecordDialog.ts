import type { AuctionItemVO } from '#activity/auction/AuctionItemVO';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import { AuctionRecordItem1 } from './AuctionRecordItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    AuctionRecordDialog: AuctionItemVO;
  }
}

const gap = 10;

/** All bids for a lot, the newest first. */
export class AuctionRecordDialog extends BaseMediator<mui.ui.auction.AuctionRecordDialogUI, AuctionItemVO> {
  static readonly NAME = 'AuctionRecordDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.auction.AuctionRecordDialogUI();
  }

  onInitUI() {
    const { lblNone, recordBox } = this.view;
    lblNone.visible = !this._args.records.length;
    let y = 0;
    for (const record of [...this._args.records].reverse()) {
      const line = recordBox.addChild(new AuctionRecordItem1());
      line.setData(record, this._args);
      line.y = y;
      y += line.height + gap;
    }
    recordBox.height = y;
  }
}
