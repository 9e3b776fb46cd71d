import { expect, test } from 'vitest';
import { frequency } from './instruments';
import { tunes } from './music';

test.each(Object.entries(tunes))('the voices of %s play real notes and keep together', (_, { beats, once, voices }) => {
  for (const { notes, beat = 1 } of voices) {
    const all = notes.split(/[\s|]+/).filter(Boolean);
    for (const note of all) if (note !== '.' && note !== '-') expect(frequency(note)).toBeGreaterThan(60);
    if (once) expect(all.length * beat).toBeLessThanOrEqual(beats + 10);
    else expect(all.length * beat).toBe(beats);
  }
});
