/*
 * Checks that `idle(true)` resolves while hidden work is still under way, and that plain `idle()`
 * holds out until this has ended too. Each `pass(200)` leaves room for the three quiet frames in a
 * row.
 */
import { expect, test } from 'vitest';
import { countAsWork, idle } from './idle';
import { freshStage, pass } from './testing';

test('whoever waits for what can be seen does not wait for hidden work', async () => {
  freshStage();
  const busy = { picture: true, prices: true };
  countAsWork(() => busy.picture);
  countAsWork(() => busy.prices, true);
  const ended: string[] = [];
  void idle().then(() => ended.push('all'));
  void idle(true).then(() => ended.push('seen'));
  await pass(200);
  expect(ended).toEqual([]);
  busy.picture = false;
  await pass(200);
  expect(ended).toEqual(['seen']);
  busy.prices = false;
  await pass(200);
  expect(ended).toEqual(['seen', 'all']);
});
