import { spawnSync } from 'node:child_process';

/** The compiler's findings, in the form of the other checks: file:line: sentence. */
export async function checkTypes(): Promise<string[]> {
  const { status, stdout, stderr } = spawnSync(
    process.execPath,
    ['node_modules/typescript/bin/tsc', '-p', '.', '--pretty', 'false'],
    { encoding: 'utf8', maxBuffer: 2 ** 28 },
  );
  if (status === 0) return [];
  return `${stdout}${stderr}`
    .trim()
    .split('\n')
    .map(line => line.replace(/^(\S+)\((\d+),\d+\): error/, '$1:$2:'));
}
