import { expect, test } from 'vitest';
import { tunes } from './music';
import { read, words } from './score';

test.each(Object.entries(tunes))('the voices of %s play real notes and keep together', (_, { bar, sections }) => {
  for (const section of sections) {
    const steps = words(section.chords).length * bar;
    for (const part of section.parts) {
      if (part.notes) expect(words(part.notes), part.plays).toHaveLength(steps);
      for (const { start, length, pitch } of read(part, section, bar)) {
        expect(start + length).toBeLessThanOrEqual(steps + 1);
        expect(pitch).toBeGreaterThan(27);
      }
    }
  }
});
