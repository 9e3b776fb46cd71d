import { existsSync } from 'node:fs';
import { pathToFileURL } from 'node:url';
import { findOwnTime } from './check/clockwork';
import { findEarlyFeatures } from './check/firstScript';
import { checkGenerated } from './check/generated';
import { findLayerFaults } from './check/layers';
import { checkLint } from './check/lint';
import { readSources } from './check/Source';
import { checkTypes } from './check/types';
import { generate } from './generate';
import { optional } from './optional';

/** A check returns its findings: the place, as file:line, and a sentence. */
const checks: Record<string, () => Promise<string[]>> = {
  generated: checkGenerated,
  types: checkTypes,
  lint: checkLint,
  layers: async () => findLayerFaults(readSources()),
  start: async () => findEarlyFeatures(readSources()),
  functions: async () => (await import('./check/functions')).findFunctionFaults(),
  fights: async () => (await import('./check/fights')).findFightFaults(),
  popUps: async () => (await import('./check/popUps')).findPopUpFaults(),
  time: async () => readSources().flatMap(findOwnTime),
  content: checkContent,
};

async function checkContent(): Promise<string[]> {
  const content = await optional<{ checkContent(): Promise<string[]> }>('content/check.ts');
  return content.checkContent?.() ?? [];
}

/** Runs all checks, or those that are named, and prints what they find. */
export async function check(names = Object.keys(checks)) {
  if (!existsSync('generated')) await generate(); // a fresh clone: all others read what is made there
  let failed = 0;
  for (const name of names) {
    const findings = await attempt(checks[name]);
    if (!findings.length) continue;
    failed++;
    console.log([`${name}: ${findings.length}`, ...findings.map(line => `  ${line}`)].join('\n'));
  }
  return { passed: names.length - failed, failed };
}

async function attempt(run: () => Promise<string[]>): Promise<string[]> {
  try {
    return await run();
  } catch (error) {
    return [String((error as Error).stack ?? error)];
  }
}

if (import.meta.url === pathToFileURL(process.argv[1]).href) {
  const names = process.argv.slice(2);
  const unknown = names.find(name => !(name in checks));
  if (unknown) {
    console.error(`There is no check "${unknown}", only: ${Object.keys(checks).join(', ')}`);
    process.exit(2);
  }
  const { passed, failed } = await check(names.length ? names : undefined);
  console.log(`${passed} checks passed, ${failed} failed`);
  process.exit(failed ? 1 : 0);
}
