// How much goes on side by side: as much as the machine holds, or the container in which this runs.
import type { ChildProcess } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { availableParallelism, totalmem } from 'node:os';

const gigabyte = 2 ** 30;
/** For the system, and for whoever starts the works; in gigabytes. */
const kept = 0.5;

/** In gigabytes. */
const memory = () => Math.min(totalmem(), process.constrainedMemory() || Infinity) / gigabyte;

/** A container can have the time of two processors, and still see all 64 of its host. */
export function processors(): number {
  const [time, period] = read('cpu.max') ?? [read('cpu/cpu.cfs_quota_us')?.[0], read('cpu/cpu.cfs_period_us')?.[0]];
  return Math.min(availableParallelism(), time && period && time > 0 ? Math.ceil(time / period) : Infinity);
}

function read(file: string): number[] | undefined {
  try {
    return readFileSync(`/sys/fs/cgroup/${file}`, 'utf8').trim().split(' ').map(Number);
  } catch {
    return undefined; // no Linux, or no container
  }
}

/**
 * How many works of so many gigabytes each the machine holds at once, beside what their process takes itself: at least
 * one. A process that is one of several has its share of the memory told by CONTENT_SHARE.
 */
export function room(each: number, own = 0, share = Number(process.env.CONTENT_SHARE ?? 1)): number {
  const free = (memory() - kept) * share - own;
  return Math.max(1, Math.min(processors(), Math.floor(free / each)));
}

/** Lets so many works go on at a time; the others wait for their turn. */
export function turns(count: number) {
  const waiting: (() => void)[] = [];
  return async <Result>(work: () => Promise<Result>): Promise<Result> => {
    if (count) count--;
    else await new Promise<void>(go => waiting.push(go));
    try {
      return await work();
    } finally {
      const next = waiting.shift();
      if (next) next();
      else count++;
    }
  };
}

/** A process was ended by the system since the memory did not suffice, or gave up for lack of it. */
export class LackOfMemory extends Error {}

/** What shells say of a command that was killed. By it a process passes on that a helper of its own was. */
const killed = 137;

/**
 * Does works side by side, as many as the machine holds when each takes so many gigabytes. Each is told its share of the
 * memory. Whoever lacked some tries it again when the others are done, with a share of 0: one thing at a time.
 */
export async function sideBySide(works: ((share: number) => Promise<void>)[], each: number) {
  const count = Math.min(room(each), works.length);
  const inTurn = turns(count);
  const results = await Promise.allSettled(works.map(work => inTurn(() => work(1 / count))));
  for (const [index, result] of results.entries())
    if (result.status === 'rejected' && result.reason instanceof LackOfMemory)
      [results[index]] = await Promise.allSettled([works[index](0)]);
  return results;
}

/** Whoever ends takes them along: nobody waits for their work any more. */
const helpers = new Set<ChildProcess>();
process.once('exit', () => {
  for (const helper of helpers) helper.kill();
});

/** Waits for a process that was started for one work. */
export function ended(child: ChildProcess, work: string): Promise<void> {
  helpers.add(child);
  return new Promise((done, fail) => {
    child.on('error', fail);
    child.on('exit', (code, signal) => {
      helpers.delete(child);
      if (code === 0) done();
      else if (code !== killed && signal !== 'SIGKILL' && signal !== 'SIGABRT') fail(new Error(`${work} failed`));
      else fail(new LackOfMemory(`${work} was ended for lack of memory. ${advice()}`));
    });
  });
}

const advice = () =>
  `Making the game takes 2 GB, and it may use ${memory().toFixed(1)}: end other programs, or give the container more.`;

/** Ends a process whose work has failed. Where that is nobody's fault, there is no trace of the code to be read. */
export function giveUp(error: unknown): never {
  if (error instanceof LackOfMemory) process.exit(killed);
  throw error;
}
