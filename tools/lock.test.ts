import { spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, writeFileSync } from 'node:fs';
import { setTimeout as sleep } from 'node:timers/promises';
import { expect, test } from 'vitest';
import { withLock } from './lock';

test('one after the other, though a process has died with the lock and one task fails', async () => {
  const name = `test-${process.pid}`;
  mkdirSync('.cache', { recursive: true });
  writeFileSync(`.cache/${name}.lock`, String(spawnSync(process.execPath, ['-e', '']).pid));
  const steps: string[] = [];
  const work = (fails: boolean) => async () => {
    steps.push('begins');
    await sleep(150);
    steps.push('ends');
    if (fails) throw new Error('it failed');
  };
  await Promise.allSettled([withLock(name, work(true)), withLock(name, work(false))]);
  expect(steps).toEqual(['begins', 'ends', 'begins', 'ends']);
  expect(existsSync(`.cache/${name}.lock`)).toBe(false);
});
