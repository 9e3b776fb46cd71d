/*
 * Shows the gift of the day beside a list of gifts for consecutive days, and lets one pay for or
 * claim the former. onInitUI wires list and buttons, starts the countdown and asks for the record,
 * whose answer leads to show. The gifts in the list are claimed by their own cells, the day's gift
 * by take; both kinds of reward command lead back to show, so list and buttons stay in step.
 */
import { TweenUtil } from '#frame/animation/TweenUtil';
import { SysLog } from '#frame/log/loggers';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { SubMediator } from '#frame/window/SubMediator';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { net } from '#protocol';
import { type SignInRechargeCountRef, SignProxy } from '#shop/recharge/SignProxy';
import { countDown, longTimeLeft } from '../common/countDown';
import { fitRow } from '../common/fitRow';
import { showAmount } from '../common/showAmount';
import { showRewards } from '../common/showRewards';
import { SignInItem } from './SignInItem';
import { jumpToPay } from './tierCell';

/** Signs in by paying: today's gift, and more for days in a row. */
export class SignInSub extends SubMediator<mui.ui.activity.signIn.SignInSubUI> {
  static readonly NAME = 'SignInSub';

  init() {
    this.viewComponent = new mui.ui.activity.signIn.SignInSubUI();
  }

  protected override reactions(): Reactions {
    const show = () => this.show();
    return {
      [CmdCode.SignInRechargeInfo]: show,
      [CmdCode.SignInRechargeReward]: show,
      [CmdCode.SignInCountReward]: show,
      [CmdCode.SignInRechargeBc]: show,
    };
  }

  onInitUI() {
    const { re } = SignProxy;
    const activity = re.getActivityVO();
    this.view.visible = !!activity;
    if (!activity) return;
    const { listSign, btnGet, btnRecharge, lbTime } = this.view;
    listSign.itemRender = SignInItem;
    listSign.renderHandler = (cell: SignInItem) => cell.setData(cell.dataSource as SignInRechargeCountRef);
    btnRecharge.on('click', jumpToPay);
    btnGet.on('click', this.take, this);
    // Which of the two belongs here is known only with the record, so both stay hidden until show.
    btnGet.visible = btnRecharge.visible = false;
    const ended = StrUtil.format('剩余时间:{0}', '00:00:00');
    countDown(lbTime, activity.endTime, { text: '剩余时间:{0}', format: longTimeLeft, ended });
    void re.sendSignInRechargeInfo(net.CmdEnumActivityType.SignInRecharge, activity.activityId);
  }

  override byTabChanged() {
    TweenUtil.listFadeIn(this, this.view.listSign);
  }

  private show() {
    const { re } = SignProxy;
    const record = re.getSignVO();
    const row = re.getShownDayRef();
    // Either may be missing; the view then stays as it was.
    if (!record || !row) return;
    const { listSign, listItem, lbGetTips, imgGetItem, lbGetNum, lblDay, btnRecharge, btnGet } = this.view;
    listSign.array = re.getCountRefs();
    UIUtil.listItemToCenter(listSign, 3);
    showRewards(listItem, row.reward, record.rewardState ? 'taken' : 'plain', true);
    fitRow(listItem, 4);
    showAmount(imgGetItem, lbGetNum, ItemFactory.it.key2Item(row.reward2));
    lbGetTips.text = StrUtil.format('每日获得{0}VIP经验,必得价值', row.amount);
    lblDay.text = StrUtil.format('{0}天', record.continuityDays);
    // Measured by what was paid today alone: for an amount of 60, a payment of 40 leaves the pay
    // button and 60 brings the other.
    const isPaid = record.dailyRecharge >= row.amount;
    btnRecharge.visible = !isPaid;
    btnGet.visible = isPaid;
    // Stays visible after claiming, and a tap then ends in the tip of take.
    btnGet.gray = record.rewardState === 1;
    RPMgr.setIcon(isPaid && !record.rewardState, btnGet);
  }

  private take() {
    const { re } = SignProxy;
    const [row, record, activity] = [re.getDayRef(), re.getSignVO(), re.getActivityVO()];
    // All three are needed for the request, so it is logged and dropped if one is missing. The
    // record may be the missing one, hence the `?.` in the message.
    if (!row || !record || !activity) {
      SysLog.error(`没有找到配置:${record?.nowDay}`);
      return;
    }
    // Checked before sending, so a second tap on the same day brings a tip and no request. Payment
    // is not tested here, as show hides the button until enough is paid.
    if (record.rewardState) {
      UIUtil.showTips('今日奖励已经领取');
      return;
    }
    const type = net.CmdEnumActivityType.SignInRecharge;
    void spend(this.view.btnGet, () => re.sendSignInRechargeReward(row.refId, type, activity.activityId));
  }
}
