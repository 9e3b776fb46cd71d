import { fork } from 'node:child_process';
import { once } from 'node:events';
import { check } from './check';
import type { Counts } from './test/Totals';

/** Everything that must hold before a change lands. The last line counts checks and tests together. */
const checks = await check();
const tests = await runTests();
console.log(`${checks.passed + tests.passed} passed, ${checks.failed + tests.failed} failed`);
process.exit(checks.failed + tests.failed ? 1 : 0);

async function runTests(): Promise<Counts> {
  const child = fork(
    'node_modules/vitest/vitest.mjs',
    ['run', '--silent=passed-only', '--reporter=minimal', '--reporter=./tools/test/Totals.ts'],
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
