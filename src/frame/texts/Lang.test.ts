import { expect, test } from 'vitest';
import { EFnId } from '../enums/EFnId';
import { Lang } from './Lang';

test('the texts: none empty, placeholders without gaps, no text twice by mistake', () => {
  const texts = Object.entries(Lang);
  for (const [key, text] of texts) {
    const numbers = [...new Set([...text.matchAll(/\{(\d)\}/g)].map(match => Number(match[1])))].sort();
    expect(numbers, key).toEqual(numbers.map((_, index) => index));
  }
  const words = texts.map(([, text]) => text);
  expect(words.filter((text, index) => !text || words.indexOf(text) !== index)).toEqual([]);
});

test('identifiers answer both ways', () => {
  expect([EFnId.WorldBossMain, EFnId[3100]]).toEqual([3100, 'WorldBossMain']);
});
