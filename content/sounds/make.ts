import { fork } from 'node:child_process';
import { mkdir } from 'node:fs/promises';
import { availableParallelism } from 'node:os';
import { fileURLToPath } from 'node:url';
import { effects } from './effects';
import { tunes } from './music';
import { stepsOf } from './score';

/** Writes `res/music/` and `res/sound/`. Several workers take one piece after another, the longest first. */
export async function makeSounds(out: string): Promise<void> {
  await Promise.all(['music', 'sound'].map(folder => mkdir(`${out}/res/${folder}`, { recursive: true })));
  const length = (name: string) => (stepsOf(tunes[name]) / tunes[name].beat) * (60 / tunes[name].beatsPerMinute);
  const pieces = Object.keys(tunes).sort((one, other) => length(other) - length(one));
  const left = [...pieces, ...Object.keys(effects)];
  await Promise.all(Array.from({ length: Math.min(8, availableParallelism()) }, () => work(out, left)));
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
  return new Promise((done, fail) => {
    worker.on('error', fail);
    worker.on('exit', code => (code === 0 ? done() : fail(new Error('A sound could not be made'))));
  });
}
