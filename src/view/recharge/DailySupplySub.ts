/*
 * Sells a supply that is paid for once and then collected through the same button. onInitUI wires
 * the list, starts the countdown and asks for the record; the answers lead to show, which redraws
 * everything from the proxy. Whether it is paid and whether a reward still waits decide together
 * what is visible, what the button says and what onPay does. The list is scrolled so that a few
 * past days stay in sight.
 */
import { TweenUtil } from '#frame/animation/TweenUtil';
import { BtnText, TimeDesc } from '#frame/texts/captions';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { SubMediator } from '#frame/window/SubMediator';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { net } from '#protocol';
import { PayProxy } from '#shop/pay/PayProxy';
import type { PayVO } from '#shop/pay/PayVO';
import { DailySupplyProxy, type DailySupplyRewardRef } from '#shop/recharge/DailySupplyProxy';
import { countDown } from '../common/countDown';
import { DailySupplyItem } from './DailySupplyItem';

/** Days before today that stay in sight. */
const before = 4;
const pattern = `DD${TimeDesc.Day}HH${TimeDesc.Hour}mm${TimeDesc.Minute}`;

/** Paid once, one box a day. */
export class DailySupplySub extends SubMediator<mui.ui.activity.dailySupply.DailySupplySubUI> {
  static readonly NAME = 'DailySupplySub';

  init() {
    this.viewComponent = new mui.ui.activity.dailySupply.DailySupplySubUI();
  }

  protected override reactions(): Reactions {
    const show = () => this.show();
    return { [CmdCode.DailySupplyInfo]: show, [CmdCode.DailySupplySign]: show, [CmdCode.DailySupplyChargeBc]: show };
  }

  onInitUI() {
    const activity = DailySupplyProxy.re.getActivityVO();
    this.view.visible = !!activity;
    if (!activity) return;
    const { listReward, lbTime, btnPur, imgReward, lbCount } = this.view;
    listReward.itemRender = DailySupplyItem;
    listReward.renderHandler = (cell: DailySupplyItem) => cell.setData(cell.dataSource as DailySupplyRewardRef);
    imgReward.visible = false;
    // Blank until show knows whether the button should carry a price or the word for receiving.
    btnPur.label = lbCount.text = '';
    btnPur.on('click', this.onPay, this);
    countDown(lbTime, activity.endTime, {
      text: '剩余时间:{0}',
      format: left => TimeUtil.leftTime(left, pattern),
      ended: StrUtil.format('剩余时间:{0}天{1}时{2}分', 0, 0, 0),
    });
    void DailySupplyProxy.re.sendDailySupplyInfo(activity.activityId);
  }

  override byTabChanged() {
    TweenUtil.listFadeIn(this, this.view.listReward);
  }

  /**
   * Undefined when no product is found. The button then has no price, and onPay shows a tip in
   * place of ordering.
   */
  private get product(): PayVO | undefined {
    return PayProxy.re.getRechargeVOByProductId(DailySupplyProxy.re.getConfigRef()?.productId ?? 0);
  }

  private show() {
    const { re } = DailySupplyProxy;
    const { listReward, box, imgReward, btnPur, lbCount } = this.view;
    const isPaid = !!re.getDailySupply()?.pay;
    const waits = re.isAllGetReward();
    const rows = re.getRewardRefs();
    const { currency = '', price = '' } = this.product?.payConfig ?? {};
    listReward.array = rows;
    // box and imgReward are exact opposites: the picture takes over only when it is paid and
    // nothing waits.
    box.visible = !isPaid || waits;
    imgReward.visible = isPaid && !waits;
    btnPur.label = isPaid ? BtnText.Receive : `${currency}${price}`;
    // Only grayed, as onPay still answers a tap in this state with a tip.
    btnPur.gray = isPaid && !waits;
    RPMgr.setIcon(waits, btnPur);
    lbCount.text = ItemFactory.it.key2Item(re.getConfigRef()?.reward)?.count ?? '';
    // On day 7 this gives 3, so days 3 to 6 stay in sight before today. Up to day 5 it gives 1.
    const first = Math.max(1, (re.getActivityVO()?.getStartOpenDay() ?? 1) - before);
    const place = rows.findIndex(({ refId }) => refId >= first);
    // If the rows end before that day, the list goes to its last row: with 30 rows on day 40,
    // first is 36 and the index is 29.
    listReward.scrollTo(place < 0 ? rows.length - 1 : place);
  }

  private onPay() {
    const { re } = DailySupplyProxy;
    const { btnPur } = this.view;
    const activity = re.getActivityVO();
    // After payment the button only collects, and the return below keeps a paid supply from being
    // ordered again.
    if (re.getDailySupply()?.pay) {
      if (!re.isAllGetReward()) UIUtil.showTips('奖励已全部领取');
      else if (activity) void spend(btnPur, () => re.sendDailySupplySign(activity.activityId));
      return;
    }
    const { product } = this;
    if (product) void spend(btnPur, () => PayProxy.re.sendGetGameOrderId(product, net.CmdPayType.DailySupplyType));
    else UIUtil.showTips('没有计费点');
  }
}
