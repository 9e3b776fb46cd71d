import { AuctionProxy } from '#activity/auction/AuctionProxy';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';

interface Args {
  value: number;
  /** Sends the bid. */
  handler: () => void;
}

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    AuctionBiddingConfirmDialog: Args;
  }
}

/** Asks once more before a quick bid, unless the player has had enough of it. */
export class AuctionBiddingConfirmDialog extends BaseMediator<mui.ui.auction.AuctionBiddingConfirmDialogUI, Args> {
  static readonly NAME = 'AuctionBiddingConfirmDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.auction.AuctionBiddingConfirmDialogUI();
  }

  onInitUI() {
    const { content, cbTips, btnConfirm, btnCancel } = this.view;
    content.text = String(this._args.value);
    cbTips.selected = AuctionProxy.re.biddingConfirm;
    btnCancel.on('click', this.destroy, this);
    btnConfirm.on('click', () => {
      AuctionProxy.re.biddingConfirm = cbTips.selected;
      this._args.handler();
      this.destroy();
    });
  }
}
