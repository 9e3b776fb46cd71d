import { EFnId } from '#frame/enums/EFnId';
import { BtnText } from '#frame/texts/captions';
import { UIUtil } from '#frame/ui/UIUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { net } from '#protocol';
import { FirstChargeProxy, firstOffer } from '#shop/firstCharge/FirstChargeProxy';
import { type FirstChargeDailyRef, FirstChargeRefMgr } from '#shop/firstCharge/FirstChargeRefMgr';
import { PayProxy } from '#shop/pay/PayProxy';
import { FirstChargeItem } from './FirstChargeItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    FirstChargeDialog: undefined;
  }
}

/** A chest that gives for several days, and one price. */
export class FirstChargeDialog extends BaseMediator<mui.ui.firstCharge.FirstChargeDialogUI> {
  static readonly NAME = 'FirstChargeDialog';
  static readonly fnId = EFnId.FirstCharge;

  init() {
    this.toDialog();
    this._isEventSwitch = true;
    this.viewComponent = new mui.ui.firstCharge.FirstChargeDialogUI();
  }

  protected override reactions(): Reactions {
    const update = () => this.updateData();
    return {
      [CmdCode.RewardFirstCharge]: update,
      [CmdCode.RechargeFirstInfoBc]: update,
      [CmdCode.HourRefreshBc]: update, // midnight brings the next day's gift
    };
  }

  onInitUI() {
    const { list, btnPur } = this.view;
    list.itemRender = FirstChargeItem;
    list.renderHandler = (cell: FirstChargeItem) => cell.setData(cell.dataSource as FirstChargeDailyRef);
    btnPur.on('click', this.onTap, this);
    this.updateData();
  }

  private get product() {
    return PayProxy.re.getRechargeVOByProductId(FirstChargeRefMgr.it.getFirstChargeRef(firstOffer)?.rechargeId ?? 0);
  }

  private updateData() {
    const { re } = FirstChargeProxy;
    const { list, btnPur, lbPur } = this.view;
    const days = FirstChargeRefMgr.it.getFirstInfos(firstOffer);
    const { currency = '', price = '' } = this.product?.payConfig ?? {};
    if (!re.isPaid()) lbPur.text = `${currency}${price}`;
    else if (!re.getChargeAllReward(firstOffer)) lbPur.text = BtnText.Receive;
    list.array = days;
    const today = Math.min(days.length, re.getDay());
    btnPur.gray = re.isPaid() && re.haChargeReward(firstOffer, today);
    RPMgr.setIcon(re.getCurDayReward(today), btnPur);
  }

  private onTap() {
    const { re } = FirstChargeProxy;
    const { btnPur } = this.view;
    const info = re.getFirstDict(firstOffer);
    if (!info || !re.isPaid()) {
      const { product } = this;
      if (product) void spend(btnPur, () => PayProxy.re.sendGetGameOrderId(product, net.CmdPayType.FirstChargeType));
    } else if (re.haChargeReward(firstOffer, re.getDay())) UIUtil.showTips('今日已领取');
    else if (re.getChargeAllReward(firstOffer)) UIUtil.showTips('奖励已全部领取');
    else void spend(btnPur, () => re.sendRewardFirstCharge(firstOffer, info.days.length + 1));
  }
}
