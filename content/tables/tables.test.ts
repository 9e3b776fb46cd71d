import { expect, test } from 'vitest';
import { EFnId } from '#frame/enums/EFnId';
import { allTables } from './all';

const { FnRef = [] } = allTables();

test('functions: one row for each, and children in the order in which they are shown', () => {
  expect(FnRef).toHaveLength(146);
  const ids = new Set(FnRef.map(row => row.refId));
  const named = Object.values(EFnId).filter((id): id is EFnId => typeof id === 'number' && id >= 100);
  expect(named.filter(id => !ids.has(id))).toEqual([]);

  const children = (parent: number) =>
    FnRef.filter(row => row.parentId === parent)
      .sort((one, other) => one.sort - other.sort || one.order - other.order)
      .map(row => row.refId);
  expect(children(EFnId.ActivityMain)).toEqual([1200, 2000, 2100, 4400, 1101, 1000, 4500, 500, 5200, 1105]);
  expect(children(EFnId.WorldBossMain)).toEqual([3101, 3105, 3102, 3106, 3103, 3107, 3104]);
  expect([2, 5, 7].map(position => FnRef.filter(row => row.position === position).length)).toEqual([19, 5, 4]);
  expect(FnRef.filter(row => row.openDay === 3)).toHaveLength(6);
});
