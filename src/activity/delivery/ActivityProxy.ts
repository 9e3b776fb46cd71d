import { AppFacade } from '#frame/AppFacade';
import { BaseProxy } from '#frame/BaseProxy';
import { NotifyName } from '#frame/names/NotifyName';
import type { NotificationBodies } from '#mvc/bodies';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import { DActivityProxy } from './DActivityProxy';
import type { DActivityVO } from './DActivityVO';

export type ActivityChange = NotificationBodies['DActivityUpdate'];

/**
 * The base of whoever keeps how the player stands in the activities of one kind. It asks when all activities have come,
 * and when one of its kind comes or changes. Most kinds are shown one at a time; for others see `ParallelActivityProxy`.
 */
export abstract class ActivityProxy extends BaseProxy {
  protected abstract readonly activityType: net.CmdEnumActivityType;

  /** Asks how he stands in one. It may have begun this very moment: where the clock is a little late, it is not shown yet. */
  protected abstract join(activityId: string): unknown;

  /** One is gone. Where the next one takes its place, what is known of it stays until then. */
  protected leave(_activityId: string) {}

  override onRegister() {
    AppFacade.dsp.on(CmdCode.GetDynamicActivityInfo, this, this.setInfo);
    AppFacade.dsp.on(NotifyName.DActivityUpdate, this, this.updateInfo);
  }

  /** Those of its kind that are shown, in their order. */
  protected get shown(): readonly DActivityVO[] {
    return DActivityProxy.re.getActivityVOs(this.activityType) ?? [];
  }

  /** Those that he can stand in when all have come. */
  protected get followed(): readonly DActivityVO[] {
    return this.shown.slice(0, 1);
  }

  /** All activities have come. */
  setInfo() {
    for (const { activityId } of this.followed) void this.enter(activityId);
  }

  /** One has come, has changed or is gone. */
  async updateInfo({ id, type, isAdd }: ActivityChange): Promise<void> {
    if (type !== this.activityType) return;
    if (isAdd) await this.enter(id);
    else this.leave(id);
  }

  /** A reply that comes when the activity is over brings nothing back. */
  private async enter(activityId: string) {
    await this.join(activityId);
    if (!DActivityProxy.re.getActivityVOById(activityId)?.isOpen) this.leave(activityId);
  }
}
