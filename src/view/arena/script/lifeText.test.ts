import { expect, test } from 'vitest';
import { lifeText } from './lifeText';

test('life is told in per cent, rounded up to two decimals', () => {
  expect([1, 1 / 3, 0.5, 0.07, 0].map(lifeText)).toEqual(['100%', '33.34%', '50%', '7%', '0%']);
});
