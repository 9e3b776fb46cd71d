import { spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, rmSync, utimesSync, writeFileSync } from 'node:fs';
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
  for (const left of [deadProcess(), String(process.pid), '']) {
    writeFileSync(file, left);
    expect([keepLock(file), readFileSync(file, 'utf8')]).toEqual([0, String(process.pid)]);
  }
});

test('a lock from before the computer was started is void, though another process has its number now', async () => {
  const name = `old-${process.pid}`;
  const file = `.cache/${name}.lock`;
  onTestFinished(() => rmSync(file, { force: true }));
  for (const left of [String(process.ppid), '']) {
    writeFileSync(file, left);
    utimesSync(file, 0, 0);
    expect(await withLock(name, async () => readFileSync(file, 'utf8'))).toBe(String(process.pid));
  }
  writeFileSync(file, String(process.ppid));
  utimesSync(file, 0, 0);
  expect(keepLock(file)).toBe(0);
});

test('who cannot write a lock says so, and does not wait for ever', async () => {
  expect(() => keepLock('.cache/nowhere/x.lock')).toThrow('ENOENT');
  await expect(withLock('nowhere/x', async () => {})).rejects.toThrow('ENOENT');
});
