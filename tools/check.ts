import { pathToFileURL } from 'node:url';
import { checkLint } from './check/lint';
import { checkTypes } from './check/types';
import { optional } from './optional';

/** A check returns its findings: the place, as file:line, and a sentence. */
const checks: Record<string, () => Promise<string[]>> = {
  types: checkTypes,
  lint: checkLint,
  content: checkContent,
};

async function checkContent(): Promise<string[]> {
  const content = await optional<{ checkContent(): Promise<string[]> }>('content/check.ts');
  return content.checkContent?.() ?? [];
}

/** Runs all checks, or those that are named, and prints what they find. */
export async function check(names = Object.keys(checks)) {
  let failed = 0;
  for (const name of names) {
    const findings = await checks[name]();
    if (!findings.length) continue;
    failed++;
    console.log([`${name}: ${findings.length}`, ...findings.map(line => `  ${line}`)].join('\n'));
  }
  return { passed: names.length - failed, failed };
}

if (import.meta.url === pathToFileURL(process.argv[1]).href) {
  const names = process.argv.slice(2);
  const { passed, failed } = await check(names.length ? names : undefined);
  console.log(`${passed} checks passed, ${failed} failed`);
  process.exit(failed ? 1 : 0);
}
