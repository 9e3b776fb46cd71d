import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { setTimeout as sleep } from 'node:timers/promises';

/** Lets one process of this checkout at a time do a thing; the others wait. A lock of a process that died is void. */
export async function withLock<T>(name: string, run: () => Promise<T>): Promise<T> {
  const file = `.cache/${name}.lock`;
  mkdirSync('.cache', { recursive: true });
  while (!take(file)) await sleep(100);
  try {
    return await run();
  } finally {
    rmSync(file, { force: true });
  }
}

/** Keeps the file's name for this process until it ends; or returns the number of the one that has it already. */
export function keepLock(file: string): number {
  if (holderOf(file) === process.pid) rmSync(file); // left by one that died, whose number is ours now
  if (!take(file) && !take(file)) return holderOf(file);
  process.once('exit', () => rmSync(file, { force: true }));
  return 0;
}

function holderOf(file: string): number {
  try {
    return Number(readFileSync(file, 'utf8'));
  } catch {
    return 0;
  }
}

function take(file: string): boolean {
  try {
    writeFileSync(file, String(process.pid), { flag: 'wx' });
    return true;
  } catch {
    if (!holderLives(file)) rmSync(file, { force: true });
    return false;
  }
}

function holderLives(file: string): boolean {
  try {
    const holder = Number(readFileSync(file, 'utf8'));
    if (holder) process.kill(holder, 0);
    return true; // an empty file is being written this very moment
  } catch (error) {
    return (error as NodeJS.ErrnoException).code !== 'ESRCH'; // a file that is gone may be back, as another's
  }
}
