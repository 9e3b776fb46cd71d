import { expect, test } from 'vitest';
import { allTables } from '../tables/all';
import { item } from '../tables/ids';
import { festivals } from './festivals';
import { deeds, ofChampion } from './looks';

test('whatever players may wear can be had', () => {
  const names = [
    ...Object.keys(deeds).map(name => `look/${name as keyof typeof deeds}` as const),
    ...ofChampion.looks,
    ...festivals.map(({ keepsake }) => keepsake),
  ];
  const given = names.map(item);
  const missing = allTables().PersonalityRef!.filter(({ refId, init }) => !init && !given.includes(refId));
  expect(missing.map(({ name }) => name)).toEqual([]);
});
