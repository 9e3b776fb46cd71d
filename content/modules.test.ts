import { expect, test } from 'vitest';
import { modulesOf } from './modules';

test('what a content step is made of: imports of imports, late ones, and the client’s own modules without theirs', () => {
  const root = import.meta.dirname.replace(/content$/, '');
  const found = modulesOf([`${root}content/tables/files.ts`]).map(file => file.slice(root.length));
  expect(found).toEqual(expect.arrayContaining(['content/figures/figures.ts', 'content/figures/person/hats.ts']));
  expect(modulesOf([`${root}content/portraits/make.ts`])).toContain(`${root}src/engine/animation/SkeletonTemplate.ts`);
  expect(modulesOf([`${root}content/portraits/make.ts`])).not.toContain(`${root}src/engine/clock.ts`);
});
