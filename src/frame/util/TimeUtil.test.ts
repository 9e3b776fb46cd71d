import { beforeEach, expect, test } from 'vitest';
import { clock } from '#engine/clock';
import { Lang } from '../texts/Lang';
import { setLanguagePack } from '../texts/translate';
import { TimeUtil } from './TimeUtil';

const [second, minute, hour, day] = [1000, 60_000, 3_600_000, 86_400_000];

/** Noon of a Wednesday on the device's clock. */
const noon = new Date(2026, 6, 15, 12).getTime();

beforeEach(() => {
  clock.reset(noon);
  TimeUtil.serverTimeInterval = 0;
  TimeUtil.serverTimeZone = '';
});

test('the server’s clock is the device’s plus what the server told last', () => {
  TimeUtil.syncServerTime(noon + 5000);
  TimeUtil.syncServerTime(0);
  clock.step(1000);
  expect(TimeUtil.serverTime).toBeCloseTo(noon + 6000);
});

test('days and weeks begin in the server’s zone where it matters', () => {
  const time = Date.UTC(2026, 6, 19, 20); // a Sunday evening in London, Monday morning in Shanghai
  TimeUtil.serverTimeZone = 'Asia/Shanghai';
  expect(TimeUtil.serverTimeZero(time)).toBe(Date.UTC(2026, 6, 19, 16));
  expect(TimeUtil.serverTimeMonday(time)).toBe(Date.UTC(2026, 6, 19, 16));
  TimeUtil.serverTimeZone = 'UTC+0';
  expect(TimeUtil.serverTimeMonday(time)).toBe(Date.UTC(2026, 6, 13));
  expect(TimeUtil.serverTimeMonday(time, true)).toBe(Date.UTC(2026, 6, 20));
  TimeUtil.serverTimeZone = 'nowhere';
  expect(TimeUtil.serverTimeZone).toBe('');
});

test('a game day may begin at another hour than midnight', () => {
  clock.reset(new Date(2026, 6, 15, 3).getTime());
  const at = (date: number, hours: number) => new Date(2026, 6, date, hours).getTime();
  expect([at(14, 4), at(14, 5), at(15, 4), at(15, 5)].map(time => TimeUtil.isSameDay(time, 5))).toEqual([
    false,
    true,
    true,
    false,
  ]);
  expect([TimeUtil.isSameDay(at(14, 23)), TimeUtil.isSameDay(at(15, 0))]).toEqual([false, true]);
  expect([TimeUtil.getStartDay(at(15, 1)), TimeUtil.getStartDay(at(14, 9))]).toEqual([1, 2]);
  expect(TimeUtil.parseIntClock(at(15, 9), 24)).toBe(at(16, 0));
});

test.each([
  [day + hour + minute + second, undefined, '1天01:01:01'],
  [day, undefined, '1天00:00:00'],
  [hour + minute + second, undefined, '01:01:01'],
  [45 * day, undefined, '45天00:00:00'],
  [45 * day, Lang.j187, '剩余1月15日 00:00:00'],
  [400 * day, Lang.j185, '剩余1年1月5日 00:00:00'],
  [90 * second, 'mm:ss', '01:30'],
  [-5 * second, undefined, '00:00:00'],
])('%d ms left with %s reads %s', (ms, pattern, text) => {
  expect(TimeUtil.leftTime(ms, pattern)).toBe(text);
});

test('other countdowns, ages and dates', () => {
  expect([TimeUtil.leftTime1(30 * hour), TimeUtil.leftDay(45 * day)]).toEqual(['30:00:00', '45天']);
  expect([500, 59_000, 65_000, 3 * day].map(ms => TimeUtil.countdownTime(noon + ms))).toEqual([
    '已到期',
    '59秒后到期',
    '1分钟后到期',
    '3天后到期',
  ]);
  expect([10 * second, 5 * hour, 90 * day].map(ms => TimeUtil.offLineTime(noon - ms))).toEqual([
    '1分前',
    '5时前',
    '30天前',
  ]);
  expect(TimeUtil.format(noon)).toBe('2026/07/15 12:00:00');
  expect(TimeUtil.timeFormat(noon + 5, 'yy-M-dd h:mm q S')).toBe('26-7-15 12:00 3 5');
  expect(TimeUtil.timeFormat(noon + 123, 'ss.SS')).toBe('00.23');
  expect(TimeUtil.formatDateForLog('yyyy-MM-dd hh:mm:ss.S')).toBe('2026-07-15 12:00:00.000');
  expect(TimeUtil.time2ms('01:30:00', 'HH:mm:ss')).toBe(5_400_000);
});

test('the words between the numbers are those of the language', () => {
  setLanguagePack({ hh点: 'hh點', HH小时: 'HH小時' });
  expect([TimeUtil.timeFormat(noon, 'hh点'), TimeUtil.leftTime(hour, 'HH小时')]).toEqual(['12點', '01小時']);
  setLanguagePack({});
});

test('where clocks are put back, the last hour of the longer day still belongs to it', () => {
  const zone = process.env.TZ;
  process.env.TZ = 'Europe/Berlin';
  const at = (hour: number, minute: number) => new Date(2026, 9, 25, hour, minute).getTime();
  clock.reset(at(23, 30));
  expect([at(0, 0), at(23, 30), at(24, 0)].map(time => TimeUtil.isSameDay(time))).toEqual([true, true, false]);
  process.env.TZ = zone ?? '';
  if (zone === undefined) delete process.env.TZ;
});
