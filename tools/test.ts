import { spawnSync } from 'node:child_process';
import { readFileSync, rmSync } from 'node:fs';
import { check } from './check';

/** Everything that must hold before a change lands. The last line counts checks and tests together. */
const report = '.cache/tests.json';

const checks = await check();
const tests = runTests();

const passed = checks.passed + tests.passed;
const failed = checks.failed + tests.failed;
console.log(`${passed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);

interface Report {
  numPassedTests: number;
  numFailedTests: number;
  testResults: { status: string; assertionResults: unknown[] }[];
}

function runTests() {
  rmSync(report, { force: true });
  const { status } = spawnSync(
    process.execPath,
    ['node_modules/vitest/vitest.mjs', 'run', '--reporter=dot', '--reporter=json', `--outputFile.json=${report}`],
    { stdio: ['ignore', 'inherit', 'inherit'] },
  );
  const { numPassedTests: passed, numFailedTests, testResults } = readReport();
  const brokenFiles = testResults.filter(file => file.status === 'failed' && !file.assertionResults.length).length;
  const failed = numFailedTests + brokenFiles;
  if (!passed) console.log('No test has run.');
  // An error outside of any test, or no test at all, is a failure too.
  return { passed, failed: failed || (status === 0 && passed ? 0 : 1) };
}

function readReport(): Report {
  try {
    return JSON.parse(readFileSync(report, 'utf8'));
  } catch {
    return { numPassedTests: 0, numFailedTests: 0, testResults: [] };
  }
}
