import { fork } from 'node:child_process';
import { once } from 'node:events';
import { check } from './check';
import { findChromium } from './chromium';
import type { Counts } from './test/Totals';

/** Everything that must hold before a change lands. The last line counts checks and tests together. */
const checks = await check();
const obstacle = await missingBrowser();
const tests = await runTests(obstacle ? ['--project=unit', '--project=hour'] : []);
if (obstacle) console.log(`The flows were not played. ${obstacle}`);
const failed = checks.failed + tests.failed + (obstacle ? 1 : 0);
console.log(`${checks.passed + tests.passed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);

async function missingBrowser(): Promise<string> {
  try {
    await findChromium();
    return '';
  } catch (error) {
    return (error as Error).message;
  }
}

async function runTests(selection: string[]): Promise<Counts> {
  const child = fork(
    'node_modules/vitest/vitest.mjs',
    ['run', '--silent=passed-only', '--reporter=minimal', '--reporter=./tools/test/Totals.ts', ...selection],
    { execArgv: [], env: { ...process.env, ...(!process.stdout.isTTY && { NO_COLOR: '1' }) } },
  );
  let counts: Counts = { passed: 0, failed: 0 };
  child.on('message', message => {
    counts = message as Counts;
  });
  const [code] = await once(child, 'exit');
  if (!counts.passed) console.log('No test has run.');
  return { ...counts, failed: counts.failed || (code === 0 && counts.passed ? 0 : 1) };
}
