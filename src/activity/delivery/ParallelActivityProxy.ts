import { NotifyName } from '#frame/names/NotifyName';
import { type ActivityChange, ActivityProxy } from './ActivityProxy';
import type { DActivityVO } from './DActivityVO';

/** Several activities of its kind may be on at once. Each has a function of its own, which opens and closes with it. */
export abstract class ParallelActivityProxy extends ActivityProxy {
  protected override get followed(): readonly DActivityVO[] {
    return this.shown.filter(({ isUse }) => isUse);
  }

  override async updateInfo(change: ActivityChange): Promise<void> {
    await super.updateInfo(change);
    if (change.type === this.activityType) this.sendNotification(NotifyName.FnCellRefresh);
  }
}
