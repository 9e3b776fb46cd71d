import { clock } from '#engine/clock';
import { TimeDesc } from '../texts/captions';
import { Lang } from '../texts/Lang';
import { tran } from '../texts/translate';
import { StrUtil } from './StrUtil';
import { isZone, WallDate } from './WallDate';

type Fields = Record<string, string | number>;

/** How late a message from the server may make the clock, in ms. */
const mostLate = 5000;

const pad = (value: number, width = 2) => String(value).padStart(width, '0');

/** Replaces each token of a pattern, whose words are translated first, by its field; text in square brackets stays. */
const fill = (pattern: string, tokens: RegExp, fields: Fields) =>
  tran(pattern).replace(tokens, (token, literal?: string) => literal ?? String(fields[token] ?? token));

const dateTokens = /\[([^\]]*)\]|YYYY|MM|DD|HH|mm|ss/g;
const leftTokens = /\[([^\]]*)\]|YYYY|YY|Y|MM|M|DD|D|HH|H|mm|m|ss|s|ZZ|Z/g;

/**
 * The server's clock, and times and durations as texts. Deadlines are compared with `serverTime`, never with the
 * device's clock. Day and week starts go by the server's zone where a function says so, else by the device's.
 */
export class TimeUtil {
  static readonly oneMs = 1;
  static readonly oneSecondMs = 1000;
  static readonly oneMinuteMs = 60_000;
  static readonly oneHourMs = 3_600_000;
  static readonly oneDayMs = 86_400_000;
  static readonly oneDaySeconds = 86_400;

  /** How far the server's clock is ahead of the device's. */
  static serverTimeInterval = 0;
  /** When the server was opened for players. */
  static openServerTime = 0;
  private static zone = '';

  static get serverTimeZone(): string {
    return TimeUtil.zone;
  }

  /** A name that no clock knows is as good as none. */
  static set serverTimeZone(name: string) {
    TimeUtil.zone = name && isZone(name) ? name : '';
  }

  /** Takes a time that the server has just told. */
  static syncServerTime(time: number) {
    if (time > 0) TimeUtil.serverTimeInterval = time - clock.date();
  }

  /** The server's next hour has begun. By a clock that is a little late it would still be yesterday. */
  static beginHour() {
    const left = (TimeUtil.oneHourMs - (TimeUtil.serverTime % TimeUtil.oneHourMs)) % TimeUtil.oneHourMs;
    if (left < mostLate) TimeUtil.serverTimeInterval += left + TimeUtil.oneMs;
  }

  static get serverTime(): number {
    return clock.date() + TimeUtil.serverTimeInterval;
  }

  static get serverTimer(): WallDate {
    return new WallDate(TimeUtil.serverTime);
  }

  static get serverZoneDate(): WallDate {
    return new WallDate(TimeUtil.serverTime, TimeUtil.zone);
  }

  /** 1 on the day on which the server opened. */
  static get openServerDay(): number {
    return TimeUtil.getStartDay(TimeUtil.openServerTime);
  }

  // ---- starts of days and weeks

  /** In the server's zone. */
  static serverTimeZero(time: number): number {
    return new WallDate(time, TimeUtil.zone).at();
  }

  /** The Monday that begins the week, or the next one, in the server's zone. */
  static serverTimeMonday(time: number, next = false): number {
    const date = new WallDate(time, TimeUtil.zone);
    return date.at(0, 1 - (date.day || 7) + (next ? 7 : 0));
  }

  static parseIntClock(time: number, hour = 0): number {
    return new WallDate(time).at(hour);
  }

  /** That hour of the day; with `previous`, of the day before when the time lies earlier than that hour. */
  static formatTimeHourly(time: number, hour = 0, previous = false): number {
    const date = new WallDate(time);
    return date.at(hour, previous && hour > 0 && date.hour < hour ? -1 : 0);
  }

  /** Whether the time lies in today, a day that begins at the given hour. */
  static isSameDay(time: number, hour = 0): boolean {
    const start = TimeUtil.formatTimeHourly(TimeUtil.serverTime, hour, true);
    return time >= start && time < new WallDate(start).at(hour, 1); // where clocks change, days are longer or shorter
  }

  /** Counts days from the one in which the time lies: 1 is that day. */
  static getStartDay(time: number): number {
    return Math.ceil((TimeUtil.serverTime - TimeUtil.parseIntClock(time)) / TimeUtil.oneDayMs);
  }

  static unix(time: number): number {
    return Math.floor(time / 1000);
  }

  /** Sunday 1 to Saturday 7. */
  static getWeekDay(time = 0): number {
    return new WallDate(time || TimeUtil.serverTime).day + 1;
  }

  /** The next Monday's midnight. */
  static get mondayFiveHour(): number {
    const date = TimeUtil.serverTimer;
    return date.at(0, 8 - (date.day || 7));
  }

  // ---- dates as texts, in the device's zone

  static format(time: number, pattern = 'YYYY/MM/DD HH:mm:ss'): string {
    const date = new WallDate(time);
    return fill(pattern, dateTokens, {
      YYYY: pad(date.year, 4),
      MM: pad(date.month),
      DD: pad(date.date),
      HH: pad(date.hour),
      mm: pad(date.minute),
      ss: pad(date.second),
    });
  }

  /** Tokens y, M, d, h, m, s, q (quarter) and S (ms): a single letter is the plain number, more are two digits. */
  static timeFormat(time: number, pattern = 'yyyy-MM-dd hh:mm:ss'): string {
    return TimeUtil.letters(time, pattern, /y+/i, String);
  }

  /** The device's present time, with milliseconds in three digits. */
  static formatDateForLog(pattern: string): string {
    return TimeUtil.letters(clock.date(), pattern, /y+/, ms => pad(ms, 3));
  }

  private static letters(time: number, pattern: string, year: RegExp, milliseconds: (ms: number) => string): string {
    const date = new WallDate(time);
    const kinds: [RegExp, number][] = [
      [/M+/, date.month],
      [/d+/, date.date],
      [/h+/, date.hour],
      [/m+/, date.minute],
      [/s+/, date.second],
      [/q+/, Math.floor((date.month + 2) / 3)],
    ];
    let text = tran(pattern).replace(year, run => String(date.year).slice(-run.length));
    for (const [kind, value] of kinds)
      text = text.replace(kind, run => (run.length === 1 ? String(value) : pad(value).slice(-2)));
    const { millisecond } = date;
    return text.replace(/S+/, run => (run.length === 1 ? milliseconds(millisecond) : pad(millisecond).slice(-2)));
  }

  // ---- durations as texts

  /**
   * Broken into years of 365 days, months of 30 days, days and so on. Years and months that the pattern does not show
   * count as days. What is over has nothing left.
   */
  static leftTime(left: number, pattern = left >= TimeUtil.oneDayMs ? Lang.l68 : 'HH:mm:ss'): string {
    const ms = Math.max(0, left);
    const allDays = Math.floor(ms / TimeUtil.oneDayMs);
    const years = pattern.includes('Y') ? Math.floor(allDays / 365) : 0;
    const months = pattern.includes('M') ? Math.floor((allDays - years * 365) / 30) : 0;
    return TimeUtil.fillLeft(pattern, ms, Math.floor(ms / TimeUtil.oneHourMs) % 24, {
      Y: years,
      YY: pad(years),
      YYYY: pad(years, 4),
      M: months,
      MM: pad(months),
      D: allDays - years * 365 - months * 30,
      DD: pad(allDays - years * 365 - months * 30),
    });
  }

  static leftDay(ms: number, pattern = Lang.r31): string {
    return pattern.replace('D', String(Math.floor(Math.max(0, ms) / TimeUtil.oneDayMs)));
  }

  /** Hours go on past 24. */
  static leftTime1(left: number, pattern = 'HH:mm:ss'): string {
    const ms = Math.max(0, left);
    return TimeUtil.fillLeft(pattern, ms, Math.floor(ms / TimeUtil.oneHourMs), {});
  }

  private static fillLeft(pattern: string, ms: number, hours: number, larger: Fields): string {
    const [minutes, seconds] = [Math.floor(ms / 60_000) % 60, Math.floor(ms / 1000) % 60];
    const rest = Math.floor(ms % 1000);
    return fill(pattern, leftTokens, {
      ...larger,
      H: hours,
      HH: pad(hours),
      m: minutes,
      mm: pad(minutes),
      s: seconds,
      ss: pad(seconds),
      Z: rest,
      ZZ: String(rest).slice(0, 2),
    });
  }

  /** How long ago somebody was here: at least a minute, at most 30 days. */
  static offLineTime(time: number): string {
    const ago = Math.max(TimeUtil.serverTime - time, TimeUtil.oneMinuteMs);
    if (ago < TimeUtil.oneHourMs) return StrUtil.format(Lang.b14, Math.floor(ago / 60_000) + TimeDesc.Minute);
    if (ago < TimeUtil.oneDayMs) return StrUtil.format(Lang.b14, Math.floor(ago / TimeUtil.oneHourMs) + TimeDesc.Hour);
    return StrUtil.format(Lang.b14, Math.min(30, Math.floor(ago / TimeUtil.oneDayMs)) + TimeDesc.Day);
  }

  /** When something runs out, in its largest unit. */
  static countdownTime(deadline: number): string {
    const left = deadline - TimeUtil.serverTime;
    const units: [number, string][] = [
      [TimeUtil.oneDayMs, Lang.x37],
      [TimeUtil.oneHourMs, Lang.x39],
      [TimeUtil.oneMinuteMs, Lang.x40],
      [TimeUtil.oneSecondMs, Lang.x41],
    ];
    const unit = units.find(([length]) => left >= length);
    return unit ? StrUtil.format(unit[1], Math.floor(left / unit[0])) : tranExpired();
  }

  /** The duration that a text tells by a pattern of D, H, m and s. */
  static time2ms(text: string, pattern: string): number {
    const units = { D: TimeUtil.oneDayMs, H: TimeUtil.oneHourMs, m: TimeUtil.oneMinuteMs, s: TimeUtil.oneSecondMs };
    let sum = 0;
    for (const [letter, length] of Object.entries(units)) {
      const run = new RegExp(`${letter}+`).exec(pattern);
      if (run) sum += Number.parseInt(text.slice(run.index, run.index + run[0].length), 10) * length;
    }
    return sum;
  }
}

const tranExpired = () => StrUtil.format(Lang.x38);
