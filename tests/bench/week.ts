/*
 * Plays a simulated week in a separate vitest process, prints what each visit brought, and reports
 * the numbers of visits and faults. The two processes share only a temporary folder, whose path is
 * handed over in the environment.
 */
import { spawnSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Report } from '../../tools/bench/Figure';
import type { Visit } from '../hour/PlayedWeek';

/** A newcomer's whole week, and what he would tell of it. */
export function run(report: Report) {
  const visits = play();
  for (const { day, time, level, power, greetings, news, task, marks, faults } of visits) {
    console.log(`day ${day}, ${time}: level ${level}, power ${power}`);
    if (greetings.length) console.log(`    by itself: ${greetings.join(', ')}`);
    // Minutes are padded to line up: 3.14 prints as "3.1" after four spaces.
    for (const each of news) console.log(`${each.minute.toFixed(1).padStart(7)}  ${each.level}  ${each.news}`);
    console.log(`    left undone: ${[task, ...marks].join(', ')}`);
    for (const fault of faults) console.error(fault);
  }
  report('played week: visits', visits.length, '');
  report('played week: faults', visits.flatMap(({ faults }) => faults).length, '');
}

function play(): Visit[] {
  const folder = mkdtempSync(join(tmpdir(), 'week-'));
  const env = { ...process.env, DAYS: '7', DIARY: folder };
  // Blocks until the tests end. Their output is dropped, so the diary is the only result.
  spawnSync('npx', ['vitest', 'run', '--project=hour', 'tests/hour/week.test.ts'], { env, stdio: 'ignore' });
  // One JSON object a line. Without the trim, a closing line break would leave an empty last line,
  // which JSON.parse rejects.
  const visits = readFileSync(join(folder, 'diary'), 'utf8')
    .trim()
    .split('\n')
    .map(line => JSON.parse(line) as Visit);
  rmSync(folder, { recursive: true });
  return visits;
}
