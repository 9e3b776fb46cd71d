import { expect, test } from 'vitest';
import { EFnId } from '../enums/EFnId';
import { Lang } from './Lang';

test('the texts: all keys, placeholders without gaps, no text twice by mistake', () => {
  const texts = Object.entries(Lang);
  expect(texts).toHaveLength(585);
  for (const [key, text] of texts) {
    const numbers = [...new Set([...text.matchAll(/\{(\d)\}/g)].map(match => Number(match[1])))].sort();
    expect(numbers, key).toEqual(numbers.map((_, index) => index));
  }
  const used = texts.map(([, text]) => text).filter(Boolean);
  expect(used.filter((text, index) => used.indexOf(text) !== index)).toEqual([]);
});

test('identifiers answer both ways', () => {
  expect([EFnId.WorldBossMain, EFnId[3100]]).toEqual([3100, 'WorldBossMain']);
});
