import { expect, test } from 'vitest';
import { sortedInsert } from './arrays';
import { Dictionary } from './Dictionary';
import { ListDict } from './ListDict';

test('a dictionary knows numbers by their text and may lose the entry being visited', () => {
  const dict = new Dictionary<number>();
  dict.set('101', 1);
  dict.set(7, 2);
  expect([dict.get(101), dict.get('7'), dict.get(8), dict.keys]).toEqual([1, 2, null, ['101', '7']]);
  const seen: string[] = [];
  dict.each((_, key) => {
    seen.push(key);
    dict.remove(key);
  });
  expect([seen, dict.size]).toEqual([['101', '7'], 0]);
  dict.set(1, 1);
  dict.set(2, 1);
  let visits = 0;
  dict.each(() => {
    visits++;
    return false;
  });
  expect(visits).toBe(1);
});

test('lists and dictionaries inside a dictionary are made when first needed', () => {
  const lists = new Dictionary<string[]>();
  expect(lists.set2Arr('a')).toBe(lists.set2Arr('a'));
  lists.set2Arr('a', 'x', 2);
  lists.set2UniqArr('a', 'x');
  expect([lists.get('a')?.length, lists.get('a')?.[2]]).toEqual([3, 'x']);
  const nested = new Dictionary<Dictionary<number>>();
  nested.set2Dict(1, 0, 5);
  expect(nested.set2Dict(1).get(0)).toBe(5);
});

test('a list dictionary keeps places, and sorting moves keys and values together', () => {
  const dict = new ListDict<string, number>().set('a', 2).set('b', 2).set('c', 9).set('c', 1);
  const { values } = dict;
  dict.sortByValue((one, other) => one - other);
  expect([dict.keys, dict.values]).toEqual([
    ['c', 'b', 'a'],
    [1, 2, 2],
  ]);
  expect([dict.remove('c'), dict.remove('c')]).toEqual([true, false]);
  dict.clear();
  expect(values).toEqual([]);
});

test('sorted insertion keeps equals in order', () => {
  const list: { key: number; name?: string }[] = [{ key: 1 }, { key: 5 }, { key: 9 }];
  sortedInsert(list, { key: 5, name: 'new' }, (one, other) => one.key - other.key);
  expect(list.map(each => each.name ?? each.key)).toEqual([1, 5, 'new', 9]);
});
