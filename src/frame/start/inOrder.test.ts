import { expect, test } from 'vitest';
import { inOrder } from './inOrder';

test('whoever has no place follows after all others, in every run in the same order', () => {
  expect(inOrder(['first', 'absent', 'second'], ['new', 'second', 'another', 'first'])).toEqual([
    ...['first', 'second'],
    ...['another', 'new'],
  ]);
});
