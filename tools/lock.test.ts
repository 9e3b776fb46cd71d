import { spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { setTimeout as sleep } from 'node:timers/promises';
import { expect, onTestFinished, test } from 'vitest';
import { keepLock, withLock } from './lock';

const deadProcess = () => String(spawnSync(process.execPath, ['-e', '']).pid);

test('one after the other, though a process has died with the lock and one task fails', async () => {
  const name = `test-${process.pid}`;
  mkdirSync('.cache', { recursive: true });
  writeFileSync(`.cache/${name}.lock`, deadProcess());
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

test('what one process keeps no other gets while it lives', () => {
  const file = `.cache/kept-${process.pid}.lock`;
  onTestFinished(() => rmSync(file));
  writeFileSync(file, String(process.ppid));
  expect(keepLock(file)).toBe(process.ppid);
  for (const left of [deadProcess(), String(process.pid)]) {
    writeFileSync(file, left);
    expect([keepLock(file), readFileSync(file, 'utf8')]).toEqual([0, String(process.pid)]);
  }
});
