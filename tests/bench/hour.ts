import { spawnSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Report } from '../../tools/bench/Figure';
import type { Hour } from '../hour/Diary';

const minutes = 60;
const clock = (time = Number.NaN) =>
  Number.isNaN(time) ? '' : `${Math.floor(time)}:${String(Math.floor((time % 1) * 60)).padStart(2, '0')}`;

/** A newcomer's whole hour, and when each of its main tasks was to begin. */
export function run(report: Report) {
  const planned = plan();
  const played = play();
  console.log(' plan  played  level  power');
  for (const { minute, level, power, news } of played.entries)
    console.log(
      `${clock(planned.get(news)).padStart(5)}  ${clock(minute).padStart(6)}  ${String(level).padStart(5)}  ${String(power).padStart(5)}  ${news}`,
    );
  console.log('fights that ended with a verdict');
  for (const { minute, won, goal } of played.fights)
    console.log(`${clock(minute).padStart(6)}  ${won ? 'won ' : 'lost'}  ${goal}`);
  for (const error of played.errors) console.error(error);
  report('played hour: errors', played.errors.length, '');
  report('played hour: longest time without anything new', played.longest, 'min');
}

/** The simulation tells when each task ends; the next one begins there. */
function plan(): Map<string, number> {
  const { stdout } = spawnSync('npx', ['tsx', 'content/balance/simulation/simulate.ts', 'hour'], { encoding: 'utf8' });
  let begins = 0;
  return new Map(
    [...stdout.matchAll(/^ *(\d+):(\d+) .*? \d{6} (\S+)/gm)].map(([, whole, seconds, name]) => {
      const task = [name, begins] as const;
      begins = Number(whole) + Number(seconds) / 60;
      return task;
    }),
  );
}

function play(): Hour {
  const folder = mkdtempSync(join(tmpdir(), 'hour-'));
  const file = join(folder, 'diary.json');
  const env = { ...process.env, MINUTES: String(minutes), DIARY: file };
  spawnSync('npx', ['vitest', 'run', '--project=hour', 'tests/hour/hour.test.ts'], { env, stdio: 'ignore' });
  const hour: Hour = JSON.parse(readFileSync(file, 'utf8'));
  rmSync(folder, { recursive: true });
  return hour;
}
