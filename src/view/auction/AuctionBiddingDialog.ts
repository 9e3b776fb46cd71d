import type { AuctionItemVO } from '#activity/auction/AuctionItemVO';
import { AuctionProxy } from '#activity/auction/AuctionProxy';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { BeMgr } from '#login/behaviour/BeMgr';
import { mui } from '#mui';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    AuctionBiddingDialog: AuctionItemVO;
  }
}

/** The largest number that a bid can carry. */
const highest = 2 ** 31 - 1;

/** A bid of one's own choice. */
export class AuctionBiddingDialog extends BaseMediator<mui.ui.auction.AuctionBiddingDialogUI, AuctionItemVO> {
  static readonly NAME = 'AuctionBiddingDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.auction.AuctionBiddingDialogUI();
  }

  private get least(): string {
    return StrUtil.format('最低价不低于{0}元宝', this._args.add1);
  }

  onInitUI() {
    const { ipCount, lbTips, btnConfirm, btnCancel } = this.view;
    ipCount.text = String(this._args.add1);
    lbTips.text = this.least;
    btnCancel.on('click', this.destroy, this);
    btnConfirm.on('click', this.bid, this);
  }

  private async bid() {
    const { view, _args: lot } = this;
    const value = Number(view.ipCount.text);
    if (!Number.isInteger(value) || value < lot.add1 || value > highest) return UIUtil.showTips(this.least);
    BeMgr.it.bindCode(view.btnConfirm, CmdCode.AuctionBid);
    const activityId = AuctionProxy.re.vo?.activityId;
    if (activityId) await spend(view.btnConfirm, () => AuctionProxy.re.sendAuctionBid(activityId, lot.refId, value));
    this.destroy();
  }
}
