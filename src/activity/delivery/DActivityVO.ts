import { SysLog } from '#frame/log/loggers';
import { TimeUtil } from '#frame/util/TimeUtil';
import type { net } from '#protocol';
import type { ActivityTable, ActivityTables } from './DActivityRef';
import { DefaultActivityRefMgr } from './DefaultActivityRefMgr';

type Info = net.CmdDynamicActivityInfo;

/** An activity as the server delivers it, with tables of its own. Times are those of the server, in ms. */
export class DActivityVO {
  activityId = '';
  activityName = '';
  /** `CmdEnumActivityType` */
  activityType = 0;
  /** Among those of its kind. */
  order = 0;
  /** The server's switch: without it nobody sees the activity. */
  isOpen = true;
  /** It runs from here... */
  startTime = 0;
  endTime = 0;
  /** ...and is shown from here. */
  openTime = 0;
  closeTime = 0;
  title = '';
  description = '';
  headDescription = '';
  private tables: unknown = null;

  init() {}

  setData({ extJsons, ...fields }: Info) {
    Object.assign(this, fields);
    this.extJsons = extJsons;
  }

  /** Its tables: the rows of the only one, or of each under its name (`DActivityRef`). Null where none can be read. */
  get ref(): unknown {
    return this.tables;
  }

  /** An object whose values are texts once more, a table each. */
  set extJsons(text: string) {
    if (!text) return;
    try {
      const tables = Object.entries(JSON.parse(text) as Record<string, string>).map(
        ([name, table]) => [name, JSON.parse(table)] as const,
      );
      this.setRef(tables.length === 1 ? tables[0][1] : Object.fromEntries(tables));
    } catch (error) {
      SysLog.error(`活动配置无法读取: ${this.activityId}`, error);
    }
  }

  setRef(value: unknown) {
    this.tables = value;
    this.getRefMgr().setRef(value);
  }

  getRefMgr(): DefaultActivityRefMgr {
    return DefaultActivityRefMgr.getRefMgr(this.activityType);
  }

  /** The rows of a table, whether it came alone or with others. */
  safeGetRef<N extends ActivityTable>(name: `${N}.json`): ActivityTables[N][] | undefined {
    if (Array.isArray(this.tables)) return this.tables;
    return (this.tables as Record<string, ActivityTables[N][]> | null)?.[name];
  }

  // ---- times

  get isAction(): boolean {
    return this.startTime <= TimeUtil.serverTime && TimeUtil.serverTime < this.endTime;
  }

  get noClose(): boolean {
    return TimeUtil.serverTime < this.closeTime;
  }

  get isUse(): boolean {
    return this.startTime <= TimeUtil.serverTime && this.noClose;
  }

  get isUiOpen(): boolean {
    return this.openTime <= TimeUtil.serverTime && this.noClose;
  }

  get isShow(): boolean {
    return this.isOpen && this.isUiOpen;
  }

  /** Below 0 when it has ended. */
  getSurplusTime(): number {
    return this.endTime - TimeUtil.serverTime;
  }

  /** 1 on the day on which it starts. */
  getStartOpenDay(): number {
    return TimeUtil.getStartDay(this.startTime);
  }
}
