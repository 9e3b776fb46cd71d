const formats = new Map<string, Intl.DateTimeFormat>();

/** Minutes that a zone's clocks are ahead of UTC at an instant. Zones are named "Asia/Shanghai", "UTC+8" or "+08:00". */
function zoneOffset(time: number, zone: string): number {
  const fixed = /^(?:UTC|GMT)?([+-])(\d{1,2})(?::?(\d{2}))?$/.exec(zone);
  if (fixed) return (fixed[1] === '-' ? -1 : 1) * (Number(fixed[2]) * 60 + Number(fixed[3] ?? 0));
  let format = formats.get(zone);
  if (!format) {
    const options = { timeZone: zone, hourCycle: 'h23' } as const;
    const [year, number] = ['numeric', '2-digit'] as const;
    format = new Intl.DateTimeFormat('en-US', {
      ...options,
      year,
      month: number,
      day: number,
      hour: number,
      minute: number,
      second: number,
    });
    formats.set(zone, format);
  }
  const parts: Record<string, number> = {};
  for (const { type, value } of format.formatToParts(time)) parts[type] = Number(value);
  const wall = Date.UTC(parts.year, parts.month - 1, parts.day, parts.hour, parts.minute, parts.second);
  return Math.round((wall - time) / 60000);
}

/** Whether clocks can be read by this name. */
export function isZone(zone: string): boolean {
  try {
    return Number.isFinite(zoneOffset(0, zone));
  } catch {
    return false;
  }
}

/** An instant as the clocks of a zone show it; without one, of the device's. */
export class WallDate {
  private readonly wall: Date;

  constructor(
    readonly time: number,
    readonly zone = '',
  ) {
    const offset = zone ? zoneOffset(time, zone) : -new Date(time).getTimezoneOffset();
    this.wall = new Date(time + offset * 60000);
  }

  get year(): number {
    return this.wall.getUTCFullYear();
  }

  /** 1 to 12. */
  get month(): number {
    return this.wall.getUTCMonth() + 1;
  }

  /** Of the month. */
  get date(): number {
    return this.wall.getUTCDate();
  }

  /** Of the week, Sunday 0. */
  get day(): number {
    return this.wall.getUTCDay();
  }

  get hour(): number {
    return this.wall.getUTCHours();
  }

  get minute(): number {
    return this.wall.getUTCMinutes();
  }

  get second(): number {
    return this.wall.getUTCSeconds();
  }

  get millisecond(): number {
    return this.wall.getUTCMilliseconds();
  }

  valueOf(): number {
    return this.time;
  }

  /** The instant at which these clocks show the given hour of this day, or of a later one; 24 is the next midnight. */
  at(hour = 0, daysLater = 0): number {
    const wall = Date.UTC(this.year, this.month - 1, this.date + daysLater, hour);
    if (!this.zone) return new Date(this.year, this.month - 1, this.date + daysLater, hour).getTime();
    const guess = wall - zoneOffset(wall, this.zone) * 60000;
    return wall - zoneOffset(guess, this.zone) * 60000; // the clocks may change that very day
  }
}
