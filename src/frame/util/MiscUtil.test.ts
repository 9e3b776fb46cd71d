/*
 * Checks the helpers on plain objects and on the engine clock. Fields, call order and merge
 * results are compared directly, while the sleep test moves engine time on with `pass`.
 */
import { expect, test } from 'vitest';
import { clock } from '#engine/clock';
import { pass } from '#engine/testing';
import { MiscUtil } from './MiscUtil';

test('typed entries become fields, the first of a key holds', () => {
  const target = { level: 1 };
  // Entries are written from last to first, so 10 lands on top of 12; int32 has no value field and
  // gives null.
  MiscUtil.format(target, [
    { key: 'level', type: 'int64', int64Value: 10 },
    { key: 'level', type: 'int64', int64Value: 12 },
    { key: 'name', type: 'string', stringValue: '贝鲁' },
    { key: '__proto__', type: 'string', stringValue: 'x' },
    { key: 'odd', type: 'int32' },
  ]);
  expect(target).toEqual({ level: 10, name: '贝鲁', odd: null });
});

test('steps run one after another until one fails', async () => {
  const done: number[] = [];
  const step = (value: number) => async () => void done.push(value);
  expect(await MiscUtil.sequence([])).toBe(true);
  // The second step rejects, so the third is never called and 2 stays out of `done`.
  const steps = MiscUtil.sequence([step(1), () => Promise.reject(new Error('stop')), step(2)]);
  await expect(steps).rejects.toThrow('stop');
  expect(done).toEqual([1]);
});

test('a sleep ends with its owner', async () => {
  const owner = {};
  let woke = false;
  void MiscUtil.sleep(100, owner).then(() => {
    woke = true;
  });
  // Drops the timer before its 100 ms are up; the promise then stays pending for good.
  clock.clearAll(owner);
  await pass(200);
  expect(woke).toBe(false);
});

test('merges: what is replaced, and what is merged field by field', () => {
  const make = () => ({ both: { a: 1 } as object, mine: 1 });
  const source = { both: { b: 2 }, theirs: { c: 3 }, absent: undefined };
  expect(MiscUtil.mergeSrc(make(), source)).toEqual({ both: { b: 2 }, mine: 1, theirs: { c: 3 }, absent: undefined });
  expect(MiscUtil.mergeCom(make(), source).both).toEqual({ b: 2 });
  // The target has `both` already, so its record is kept and gains b.
  expect(MiscUtil.mergeDiff(make(), source).both).toEqual({ a: 1, b: 2 });
});
