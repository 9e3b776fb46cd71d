import { spawnSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { generate } from '../generate';

/**
 * Generates what is stale. Most of it is made anew on every machine; but what the generators write into the repository
 * (the numbers that names have once been given) must be committed with its sources.
 */
export async function checkGenerated(): Promise<string[]> {
  const before = committedData();
  const problems = await generate();
  const after = committedData();
  const stale = [...after].filter(([path, text]) => before.get(path) !== text).map(([path]) => path);
  return [...problems, ...stale.map(path => `${path}:1: was stale and has been made anew; commit it`)];
}

function committedData(): Map<string, string> {
  const { stdout } = spawnSync('git', ['ls-files', '--', 'content/*.json', 'protocol/*.json'], { encoding: 'utf8' });
  const paths = (stdout ?? '').split('\n').filter(path => path);
  return new Map(paths.map(path => [path, readText(path)]));
}

function readText(path: string): string {
  try {
    return readFileSync(path, 'utf8');
  } catch {
    return '';
  }
}
