import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import type { DActivityVO } from '#activity/delivery/DActivityVO';
import { BaseProxy } from '#frame/BaseProxy';
import type { net } from '#protocol';

/** The first activity of a kind (`CmdEnumActivityType`) that is shown. */
export const shownActivity = (type: net.CmdEnumActivityType): DActivityVO | null =>
  DActivityProxy.re.getFirstActivityVO(type);

/**
 * The base of offers that come as an activity: how the player stands in it is a record that the server sends anew with
 * every reply and push. Whoever asks and claims names the activity; its rows travel inside it.
 */
export abstract class RechargeProxy<Info> extends BaseProxy {
  protected abstract readonly activityType: net.CmdEnumActivityType;
  protected info: Info | null = null;

  getActivityVO(): DActivityVO | null {
    return shownActivity(this.activityType);
  }

  /** How he stands now. */
  abstract askAnew(activityId: string): Promise<void>;

  /** Most of them count days. */
  override dealOClock() {
    const activity = this.getActivityVO();
    if (activity?.noClose) void this.askAnew(activity.activityId);
  }

  /** What the next player has paid is his own. */
  clear() {
    this.info = null;
  }
}
