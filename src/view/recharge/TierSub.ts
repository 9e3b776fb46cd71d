/*
 * Runs a list of payment steps for subclasses, which supply the data, the cell class and the
 * request. onInitUI wires the list, draws what is already known and asks for the rest; subclasses
 * call show again when answers come.
 */
import type { DActivityVO } from '#activity/delivery/DActivityVO';
import type { List } from '#engine/controls/List';
import type { View } from '#engine/scene/View';
import type { Label } from '#engine/text/Label';
import { TweenUtil } from '#frame/animation/TweenUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { SubMediator } from '#frame/window/SubMediator';
import type { RechargeTier } from '#shop/recharge/DailyRechargeProxy';
import type { TierRecord } from '#shop/recharge/TierRecord';
import { type CountDownOptions, countDown } from '../common/countDown';
import { stateOf, type TierCell } from './tierCell';

type TierView = View & { listItem: List; lbVip: Label; lbTime: Label };

/** Steps for what has been paid: what can be taken first, what is taken last. */
export abstract class TierSub<V extends TierView> extends SubMediator<V> {
  protected abstract readonly activity: DActivityVO | null;
  protected abstract readonly record: TierRecord | null;
  protected abstract readonly tiers: RechargeTier[];
  protected abstract readonly timeLeft: CountDownOptions;
  protected abstract readonly cellClass: new () => TierCell;
  protected abstract ask(activityId: string): Promise<void>;

  onInitUI() {
    const { listItem, lbTime, lbVip } = this.view;
    listItem.itemRender = this.cellClass;
    listItem.renderHandler = (cell: TierCell) => cell.setData(cell.dataSource as RechargeTier);
    lbVip.text = '';
    const { activity } = this;
    if (!activity) return;
    // timeLeft is spread last, so a subclass may replace the ended text given here.
    countDown(lbTime, activity.endTime, { ended: StrUtil.format('剩余时间:{0}', '00:00:00'), ...this.timeLeft });
    // Draws at once from a record the proxy already holds; without one it returns and the answer
    // is awaited.
    this.show();
    void this.ask(activity.activityId);
  }

  override byTabChanged() {
    TweenUtil.listFadeIn(this, this.view.listItem);
  }

  protected show() {
    const { record } = this;
    if (!record) return;
    const { listItem, lbVip } = this.view;
    // With 60 paid, steps of 30, 60 and 100 and the first one taken, the order is 60, 100, 30.
    listItem.array = this.tiers.sort((one, other) => stateOf(one, record) - stateOf(other, record));
    lbVip.text = StrUtil.format('本日获得VIP经验:{0}', record.count);
  }
}
