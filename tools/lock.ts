import { mkdirSync, readFileSync, rmSync, statSync, utimesSync, writeFileSync } from 'node:fs';
import { uptime } from 'node:os';
import { setTimeout as sleep } from 'node:timers/promises';

const second = 1000;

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

/**
 * Keeps the file's name for this process until it ends; or returns the number of the one that has it already. Throws where
 * nothing can be written.
 */
export function keepLock(file: string): number {
  if (holderOf(file) === process.pid) rmSync(file); // left by one that died, whose number is ours now
  if (!take(file) && !take(file)) {
    const holder = holderOf(file);
    if (holder) return holder;
    writeFileSync(file, String(process.pid)); // nobody has written his number into it
  }
  setInterval(() => touch(file), 10 * second).unref();
  process.once('exit', () => rmSync(file, { force: true }));
  return 0;
}

/** Keeps it younger than the computer's start, also when the clock is put right. */
function touch(file: string) {
  try {
    utimesSync(file, new Date(), new Date());
  } catch {} // somebody has deleted it
}

function holderOf(file: string): number {
  try {
    return Number(readFileSync(file, 'utf8'));
  } catch {
    return 0;
  }
}

/** What a file says that another process has, or that it deletes at this moment. */
const taken = ['EEXIST', 'EPERM'];

function take(file: string): boolean {
  try {
    writeFileSync(file, String(process.pid), { flag: 'wx' });
    return true;
  } catch (error) {
    if (!taken.includes((error as NodeJS.ErrnoException).code ?? '')) {
      rmSync(file, { force: true }); // a full disk takes the name, but no number
      throw error;
    }
    if (!holderLives(file)) rmSync(file, { force: true });
    return false;
  }
}

function holderLives(file: string): boolean {
  try {
    const holder = Number(readFileSync(file, 'utf8'));
    const age = Date.now() - statSync(file).mtimeMs;
    if (!holder) return age < second; // it is being written this very moment
    if (age > uptime() * second) return false; // the computer was started since, and the number is another process's
    process.kill(holder, 0);
    return true;
  } catch (error) {
    return (error as NodeJS.ErrnoException).code !== 'ESRCH'; // a file that is gone may be back, as another's
  }
}
