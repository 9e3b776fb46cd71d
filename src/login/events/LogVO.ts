import { clock } from '#engine/clock';
import { newUuid } from '#frame/util/uuid';

/** A record for the log service. Its fields are written in the order in which they are set. */
export class LogVO {
  [field: string]: unknown;
  readonly log_name: string;
  readonly log_millis = clock.date();
  readonly log_time: string;
  readonly log_uuid = newUuid();

  constructor(name: string) {
    this.log_name = name;
    this.log_time = LogVO.timeFormat(this.log_millis, 'Y-M-D h:m:s');
  }

  /** The device's local time; each letter of the pattern counts once. */
  static timeFormat(time: number, pattern = 'Y/M/D h:m:s'): string {
    const date = new Date(time);
    return pattern
      .replace('Y', String(date.getFullYear()))
      .replace('M', LogVO.formatNumber(date.getMonth() + 1))
      .replace('D', LogVO.formatNumber(date.getDate()))
      .replace('h', LogVO.formatNumber(date.getHours()))
      .replace('m', LogVO.formatNumber(date.getMinutes()))
      .replace('s', LogVO.formatNumber(date.getSeconds()));
  }

  static formatNumber(value: number): string {
    return String(value).padStart(2, '0');
  }
}

export class ClientEventVO extends LogVO {
  constructor() {
    super('client_event');
  }
}

export class ClientEventOpenVO extends LogVO {
  constructor() {
    super('client_event_open');
  }
}

export class ClientExceptionVO extends LogVO {
  private static last = 0;
  readonly id = String(++ClientExceptionVO.last);

  constructor() {
    super('exception');
  }
}

export class ClientPushVO extends LogVO {
  constructor() {
    super('push');
  }
}
