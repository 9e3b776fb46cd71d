/*
 * Shows the day's gifts flying out of a chest to fixed places, with one button that either leads
 * to payment or claims the reward. onInitUI wires the button, starts the countdown and asks for
 * the state, and the commands named in reactions lead to show, which redraws cost and button from
 * the proxy. The gifts are laid out separately, on byTabChanged, so an answer about the state does
 * not set them flying again. A tap asks the proxy afresh, and so follows the state at that moment.
 */
import { tween } from '#engine/tween/Tween';
import { EFnId } from '#frame/enums/EFnId';
import { BtnText } from '#frame/texts/captions';
import { SubMediator } from '#frame/window/SubMediator';
import { ItemFactory } from '#items/item/ItemFactory';
import type { ItemVO } from '#items/item/ItemVO';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { DailyFirstRechargeProxy } from '#shop/recharge/DailyFirstRechargeProxy';
import { countDown } from '../common/countDown';
import { TweenEffectScript } from '../common/TweenEffectScript';
import { jumpToPay } from './tierCell';

const { DailyFirstRechargeItemUI, DailyFirstRechargeItem1UI } = mui.ui.activity.dailyFirstRecharge.item;
type Bubble = mui.ui.activity.dailyFirstRecharge.item.DailyFirstRechargeItemUI;
type Place = readonly [x: number, y: number, scale: number];

/** Where the chest lies, from which all come. */
const source = { x: 465, y: 448 };
/**
 * Landing places for the row's items. A reward with five items shows four, as the list of items is
 * cut to the length of this one.
 */
const places: readonly Place[] = [
  [188, 146, 0.75],
  [135, 405, 0.8],
  [531, 397, 0.75],
  [552, 156, 0.8],
];
const greatPlace: Place = [342, 290, 1];

/** Whatever one pays today, the day's gifts come on top. */
export class DailyFirstRechargeSub extends SubMediator<mui.ui.activity.dailyFirstRecharge.DailyFirstRechargeSubUI> {
  static readonly NAME = 'DailyFirstRechargeSub';
  static fnId = EFnId.DailyFirstRecharge;

  init() {
    this.viewComponent = new mui.ui.activity.dailyFirstRecharge.DailyFirstRechargeSubUI();
  }

  protected override reactions(): Reactions {
    const show = () => this.show();
    return {
      [CmdCode.DailyFirstRechargeActivityInfo]: show,
      [CmdCode.DailyFirstRechargeActivityReward]: show,
      [CmdCode.DailyFirstRechargeActivityInfoBc]: show,
    };
  }

  /**
   * Built in one place because onInitUI sets the node under this path and onClose must remove it
   * under the same one.
   */
  private get path(): string {
    return RPPathMgr.p2(RPPathMgr.prePath(EFnId.DailyFirstRecharge), RPPathMgr.ComBtn);
  }

  onInitUI() {
    const { re } = DailyFirstRechargeProxy;
    const activity = re.getActivityVO();
    // Without an activity the view is hidden, and nothing is wired, counted down or asked for.
    this.view.visible = !!activity;
    if (!activity) return;
    const { btnJump, lblTime, lbCostNum } = this.view;
    btnJump.on('click', this.onJump, this);
    RPMgr.setNode(btnJump, this.path);
    lbCostNum.text = re.getDayRef()?.costNum ?? '';
    countDown(lblTime, activity.endTime, { text: '活动倒计时:{0}' });
    void re.sendDailyFirstRechargeActivityInfo();
  }

  override byTabChanged() {
    this.layOut();
  }

  /** The gifts fly out of the chest, and stay in the air. */
  private layOut() {
    const row = DailyFirstRechargeProxy.re.getDayRef();
    if (!row) return;
    // Bubbles of the last visit go first, or each change of tab would lay another set over them.
    this.view.box.removeChildren().forEach(bubble => void bubble.destroy());
    ItemFactory.it
      .key2Items(row.reward)
      .slice(0, places.length)
      .forEach((item, index) => {
        // All four set off at once. The last argument only puts the later floating out of step, by
        // 300, 600, 900 and 1200.
        this.fly(
          new DailyFirstRechargeItemUI(),
          `dailyFirstRechargeItem${index}`,
          item,
          places[index],
          300 * (index + 1),
        );
      });
    const great = ItemFactory.it.key2Item(row.totalReward);
    if (great) this.fly(new DailyFirstRechargeItem1UI(), 'dailyFirstRechargeItem1', great, greatPlace, 100);
  }

  private fly(bubble: Bubble, name: string, item: ItemVO, [x, y, scale]: Place, delay: number) {
    bubble.imgItem.skin = item.getIcon();
    bubble.lbItemName.text = item.getName();
    bubble.lbNum.text = `x${item.count}`;
    // With the anchor in the middle, the chest and the landing places are points for the bubble's
    // centre, and it grows evenly around it.
    Object.assign(bubble, { name, anchorX: 0.5, anchorY: 0.5, ...source });
    bubble.scale.set(0);
    this.view.box.addChild(bubble);
    // Handed over as `done`, so the floating starts only after landing and does not work against
    // the flight.
    const float = () =>
      bubble.addScript(TweenEffectScript, { effectType: 'up-down', duration: 1700, delay, param: 20 });
    tween(bubble, { x, y, scale }, 200, { done: float });
  }

  private show() {
    const { re } = DailyFirstRechargeProxy;
    const row = re.getDayRef();
    if (!row) return;
    const { btnJump, lbCostNum } = this.view;
    lbCostNum.text = row.costNum;
    btnJump.label = re.isEarned() ? '领取奖励' : BtnText.Recharge;
    // Disabled once the reward is taken; while no info is there the button stays enabled.
    btnJump.disabled = !!re.getActivityInfo()?.isReward;
  }

  private onJump() {
    const { re } = DailyFirstRechargeProxy;
    const day = re.getDayRef()?.day ?? 0;
    // The same test that picks the label in show, so the tap does what the button says.
    if (re.isEarned()) void spend(this.view.btnJump, () => re.sendDailyFirstRechargeActivityReward(day));
    else jumpToPay();
  }

  override onClose() {
    RPMgr.removeNode(this.path);
  }
}
