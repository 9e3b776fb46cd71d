/*
 * Pins down exact output for placeholders, short and Chinese numbers, table lists and text
 * cleaning. The language pack is shared state, which is why it is emptied after each test.
 */
import { afterEach, expect, test } from 'vitest';
import { setLanguagePack } from '../texts/translate';
import { StrUtil } from './StrUtil';

afterEach(() => setLanguagePack({}));

test('placeholders take translated values once, from the translated text', () => {
  setLanguagePack({ '{0}不足': '欠缺{0}', 金币: '金幣' });
  expect(StrUtil.format('{0}不足', '金币')).toBe('欠缺金幣');
  // An inserted "{0}" is not scanned again, and "{12}" stays because a placeholder has a single
  // digit.
  expect(StrUtil.format('{0}/{1} {12}', 3, '{0}')).toBe('3/{0} {12}');
  expect(StrUtil.format('{0}')).toBe('{0}');
});

// With one decimal, values from a hundred million up keep two: 1.99999999 is cut to 1.99, while
// 9999.9999 ten thousands become 9999.9.
test.each([
  [99999, 1, '99999'],
  [100000, 1, '10万'],
  [123456, 1, '12.3万'],
  [99999999, 1, '9999.9万'],
  [100000000, 1, '1亿'],
  [199999999, 1, '1.99亿'],
  [123456, 0, '12万'],
  [123456, 2, '12.34万'],
  [2.5e12, 1, '2.5兆'],
  [-200000, 1, '-200000'],
])('short number %d with %d decimals is %s', (value, decimals, text) => {
  expect(StrUtil.brief(value, decimals)).toBe(text);
});

test.each([
  [0, '零'],
  [10, '十'],
  [15, '十五'],
  [42, '四十二'],
  [120, '一百二十'],
  [10001, '一万零一'],
  [10500, '一万零五百'],
  [100050000, '一亿零五万'],
])('%d reads %s', (value, text) => {
  // A group below 1000 gets a zero before it: 10500 splits into 1 and 500.
  expect(StrUtil.toCnNum(value)).toBe(text);
});

test('numbers and lists in table texts', () => {
  expect(StrUtil.split2Int('12px#1.9# 3')).toEqual([12, 1, 3]);
  expect(StrUtil.split2Int('')).toEqual([Number.NaN]);
  expect(StrUtil.split2Float('1.5_2', '_')).toEqual([1.5, 2]);
  // 1.005 is stored slightly below its written value, so it rounds to 1.
  expect([StrUtil.toFixed(2.5), StrUtil.toFixed(1.005, 2), StrUtil.formatDecimal(12, 1)]).toEqual([3, 1, '12.0']);
  expect(StrUtil.toPercentage(1234)).toBe('12.34%');
});

test('names are measured, cut and cleaned; link data is read', () => {
  expect([StrUtil.getUtf8len('ab船长'), StrUtil.restrict('海风船长', 2), StrUtil.restrict('海风', 2)]).toEqual([
    6,
    '海风...',
    '海风',
  ]);
  expect(StrUtil.removeEmojis('航😀海⚓')).toBe('航海');
  // The last quote goes first, then doubled ones are halved.
  expect(StrUtil.decodeJsonStr(' {""eventId"":5}"')).toEqual({ eventId: 5 });
});
