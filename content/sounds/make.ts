import { fork } from 'node:child_process';
import { mkdir } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';
import { ended, room } from '../../tools/machine';
import { effects } from './effects';
import { tunes } from './music';
import { stepsOf } from './score';

/** What a worker takes, in gigabytes. */
const size = 0.25;

/** Writes `res/music/` and `res/sound/`. Several workers take one piece after another, the longest first. */
export async function makeSounds(out: string): Promise<void> {
  await Promise.all(['music', 'sound'].map(folder => mkdir(`${out}/res/${folder}`, { recursive: true })));
  const length = (name: string) => (stepsOf(tunes[name]) / tunes[name].beat) * (60 / tunes[name].beatsPerMinute);
  const pieces = Object.keys(tunes).sort((one, other) => length(other) - length(one));
  const left = [...pieces, ...Object.keys(effects)];
  await Promise.all(Array.from({ length: Math.min(8, room(size)) }, () => work(out, left)));
}

function work(out: string, left: string[]): Promise<void> {
  const worker = fork(fileURLToPath(new URL('worker.ts', import.meta.url)), [out], { execArgv: ['--import', 'tsx'] });
  const next = () => {
    const name = left.shift();
    if (name) worker.send(name);
    else worker.disconnect();
  };
  worker.on('message', next); // it has made the last one
  next();
  return ended(worker, 'Making sounds');
}
