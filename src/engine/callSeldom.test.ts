import { expect, test } from 'vitest';
import { callSeldom } from './callSeldom';
import { clock } from './clock';

test('in a flood the first and the last are heard, and between them no more than fit', () => {
  const heard: number[] = [];
  let said = 0;
  const hear = () => void heard.push(said);
  for (said = 1; said <= 60; said++) {
    callSeldom(400, heard, hear);
    clock.step();
  }
  said = 60;
  clock.step(1000);
  expect([heard[0], heard.at(-1), heard.length]).toEqual([1, 60, 4]);
  clock.clearAll(heard);
});
