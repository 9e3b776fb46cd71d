import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import type { ActivityTable, ActivityTables } from '#activity/delivery/DActivityRef';
import type { DActivityVO } from '#activity/delivery/DActivityVO';

type Read = <N extends ActivityTable>(table: `${N}.json`) => ActivityTables[N][];

/** The tables that one part of a festival has brought along. They are read once for each activity. */
export abstract class ModuleRefMgr {
  activityId: string | null = null;
  /** `CmdEnumActivityType` */
  protected abstract readonly type: number;
  /** The function that shows the activity. */
  abstract readonly fnId: number;

  init(activityId: string) {
    if (activityId === this.activityId) return;
    this.clear();
    this.activityId = activityId;
    // It may have begun this very moment, and the clock here be a little late.
    const activity = DActivityProxy.re.getActivityVOById(activityId);
    this.read(table => activity?.safeGetRef(table) ?? []);
  }

  protected abstract read(rowsOf: Read): void;

  clear() {
    this.activityId = null;
    this.read(() => []);
  }

  /** Nothing when it is not shown. */
  getActVO(): DActivityVO | null {
    return this.activityId === null ? null : DActivityProxy.re.getActivityVO(this.type, this.activityId);
  }
}

export type { Read };
