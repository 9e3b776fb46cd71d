import { TaskProxy } from '#activity/task/TaskProxy';
import type { ActiveRewardRef } from '#activity/task/taskRefs';
import { EReceiveState } from '#frame/enums/client';
import { UIUtil } from '#frame/ui/UIUtil';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { chestOf } from '../common/chestOf';

const most = 5;

/** A chest on the bar of points. */
export class DailyActiveNode extends mui.ui.daily.DailyActiveNodeUI {
  private state = EReceiveState.unReceive;
  private need = 0;

  constructor() {
    super();
    this.on('click', this.onClick, this);
  }

  override get dataSource(): ActiveRewardRef {
    return super.dataSource as ActiveRewardRef;
  }

  override set dataSource(ref: ActiveRewardRef) {
    super.dataSource = ref;
    this.need = ItemFactory.it.key2Item(ref.active)?.count ?? 0;
    this.lblActive.text = this.need;
  }

  /** The further a chest stands, the more it is worth. */
  set picture(index: number) {
    this.imgRewardBox.skin = chestOf(Math.min(index, most - 1), most);
  }

  updateItem(points: number, taken: readonly number[]) {
    const { alrReceive, canReceive, unReceive } = EReceiveState;
    this.state = taken.includes(this.dataSource.refId) ? alrReceive : points >= this.need ? canReceive : unReceive;
    const waits = this.state === canReceive;
    this.imgRewardBox.gray = this.state === alrReceive;
    this.imgBright.visible = waits;
    RPMgr.setIcon(waits, this.boxChest);
  }

  private onClick() {
    const { type, refId, reward } = this.dataSource;
    if (this.state === EReceiveState.canReceive) void spend(this, () => TaskProxy.re.sendTaskActiveReward(type, refId));
    else UIUtil.showRewardBoxTip(ItemFactory.it.key2Items(reward));
  }
}
