import { SysLog } from '#frame/log/loggers';
import { nextId } from '#frame/util/PoolVO';
import { TimeUtil } from '#frame/util/TimeUtil';
import { ENOTICE_TYPE } from './ENOTICE_TYPE';

/** One page of a notice, in the look that its author gave it. */
export interface NoticeEntry {
  title: string;
  /** With markup. */
  content: string;
  color?: string;
  size?: number;
  lineHeight?: number;
}

/** In seconds. */
const usualLength = 600;
const now = () => Math.round(TimeUtil.serverTime / TimeUtil.oneSecondMs);

/** Something to tell the players while its time lasts. Fields are those of the notice service. */
export class NoticeVO {
  id = nextId();
  type = ENOTICE_TYPE.ROLL_SYSTEM;
  /** Seconds until a notice of the system rolls again. */
  intervalSecond = 20;
  /** Whole seconds of server time, as texts. */
  startTime = String(now());
  endTime = String(now() + usualLength);
  title = '';
  /** JSON with a `list` of entries; of a notice that the client has made, the text itself. */
  content = '';
  effectList: unknown[] = [];
  updateTime = 0;
  /** How often it is still to roll before others have their turn. */
  rollTimes = 1;
  /** The server text from which it was made. */
  idOfRef: number | undefined = undefined;

  /** Takes what the entry has of these fields. */
  setData(entry: object): this {
    for (const [key, value] of Object.entries(entry))
      if (Object.hasOwn(this, key) && value !== null) Object.assign(this, { [key]: value });
    return this;
  }

  isOpen(): boolean {
    return now() >= Number(this.startTime) && now() <= Number(this.endTime);
  }

  getContents(): NoticeEntry[] {
    try {
      return JSON.parse(this.content).list ?? [];
    } catch (error) {
      SysLog.error('公告内容已损坏', this.id, error);
      return [];
    }
  }

  getContent(): NoticeEntry | undefined {
    return this.getContents()[0];
  }

  getRollContent(): string {
    return this.type === ENOTICE_TYPE.ROLL_SYSTEM ? (this.getContent()?.content ?? '') : this.content;
  }
}
