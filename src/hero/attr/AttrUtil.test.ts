/*
 * Runs the attribute helpers against the game's full content tables: reading, describing,
 * comparing, adding up and valuing sets. Names and numbers in the expectations are therefore those
 * of real rows. Only the last test replaces the line-up with a made-up one.
 */
import '#engine/headless';

import { beforeEach, expect, test, vi } from 'vitest';
import { EAttrType } from '#frame/enums/EAttrType';
import { RefLoader } from '#frame/tables/RefLoader';
import { resetInstances } from '#mvc/instances';
import { allTables } from '../../../content/tables/all';
import { GeneralProxy } from '../general/GeneralProxy';
import { GeneralVO } from '../general/GeneralVO';
import { AttrUtil, attrToVal } from './AttrUtil';
import type { Attributes } from './attributes';

beforeEach(() => {
  // `AttrRefMgr` holds its rows in fields, so old instances have to go for the new tables to be
  // read.
  resetInstances();
  RefLoader.it.put(allTables());
});

/**
 * A static field that holds a plain function, so it works without its class.
 */
const read = AttrUtil.getPropByStr;
const entries = (attributes: Attributes) => attributes.keys.map(key => [Number(key), attributes.get(key)]);

test('attributes are read from tables, lists and records, in order and without what is power only', () => {
  // Sorting keeps equal ids in their order and the later one overwrites, so 1_100 and 1_50 leave
  // 50. A third part of a pair is ignored, and 1001 is left out as power only. By name, a 0 is
  // kept, while unknown names and undefined values are dropped.
  const cases: [Attributes, unknown][] = [
    [read(''), []],
    [read(null), []],
    [read('2_5#1_100#1_50'), [[1, 50], [2, 5]]], // biome-ignore format: pairs
    [read('1_10_3#1001_500'), [[1, 10]]],
    [AttrUtil.getPropByCmdAttr([{ key: 1001, value: 1 }, { key: 2, value: 7 }]), [[2, 7]]], // biome-ignore format: pairs
    [AttrUtil.getPropIV({ hp: 3, attack: 0, name: 4, crit: undefined }), [[1, 0], [2, 3]]], // biome-ignore format: pairs
  ];
  for (const [attributes, expected] of cases) expect(entries(attributes)).toEqual(expected);
});

test('values are told with their sign', () => {
  // Percentages are divided by 100, so 1250 reads 12.5%. Fractions are floored first: 12.9 becomes
  // 12.
  const cases: [value: number, percent: number, text: string][] = [
    [1250, 1, '+12.5%'],
    [1200, 1, '+12%'],
    [-5, 1, '-0.05%'],
    [0, 0, '+0'],
    [12.9, 0, '+12'],
    [-5, 0, '-5'],
    [150_000, 0, '+15万'],
  ];
  for (const [value, percent, text] of cases) expect(attrToVal(value, percent)).toBe(text);
  expect(AttrUtil.getPropDescById(9999, 1)).toBeNull();
  // Attribute 1 goes because its value is 0, 2 because it is excluded, and 9999 because it has no
  // row.
  expect(AttrUtil.getPropDescArr2(read('1_0#2_5#7_100#9999_1'), true, [2])).toEqual([['攻击加成', '+1%', 7]]);
});

test('sets are compared and added up', () => {
  // Only attribute 1 is in both sets: 10 - 4 = 6.
  expect(entries(AttrUtil.getPropDiff(read('1_10#2_5'), read('1_4#3_1')))).toEqual([[1, 6]]);
  expect(entries(AttrUtil.getPropDiff(read('1_4'), read('1_4'), true))).toEqual([[1, 0]]);
  // 9999 is lost since the sum walks the attribute table, not the sets.
  const sum = AttrUtil.getPropMerge(read('1_10#9999_1'), read('2_5#1_0'));
  expect(entries(sum)).toEqual([
    [1, 10],
    [2, 5],
  ]);
  expect(AttrUtil.getPropMerge2({ attack: 1 }, { attack: 2, hp: 3 })).toEqual({ attack: 3, hp: 3 });
});

test('what a bonus is worth goes by the line-up', () => {
  const lineUp = [1, 2, 3].map(id => new GeneralVO(id));
  for (const hero of lineUp) hero.attr.set(EAttrType.attack, 1000);
  // Only the two methods that `getPropPower` and its helper can call are given.
  vi.spyOn(GeneralProxy, 're', 'get').mockReturnValue({
    getGenerals: () => lineUp,
    getFightNum: () => lineUp.length,
  } as unknown as GeneralProxy);
  const bonus = read('1_100#2_1000#7_500'); // the rate of percentages that raise something is 0
  // Attributes 1 and 2 are worth 2000 together. Three fighters make it 6000, and a count of 2
  // makes it 4000.
  expect([
    AttrUtil.getPropPower(bonus),
    AttrUtil.getPropPower(bonus, false),
    AttrUtil.getPropPower(bonus, true, 2),
  ]).toEqual([6000, 2000, 4000]);
});
