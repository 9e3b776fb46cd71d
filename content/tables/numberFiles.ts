import { execFileSync } from 'node:child_process';
import { readdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';

type Entry = readonly [name: string, id: number];

/** Stands last, so that every line of a name ends alike and git can join the additions of two branches. */
const end = '~';

/**
 * Puts the files of numbers in order after a merge: where two branches gave one number to two names, or two to one,
 * the newer loses its line and the build numbers it anew. What has landed keeps its number, since players hold it.
 */
export function settleNumbers(folder: string): void {
  for (const name of readdirSync(folder)) {
    if (!name.endsWith('.json')) continue;
    const file = join(folder, name);
    const text = readFileSync(file, 'utf8');
    const entries = entriesOf(text);
    const ids = new Set(entries.map(([, id]) => id));
    const names = new Set(entries.map(([each]) => each));
    const isSettled = ids.size === entries.length && names.size === entries.length;
    writeNumbers(file, isSettled ? entries : firstComers(folder, name, entries), text);
  }
}

export const readNumbers = (file: string): Entry[] => entriesOf(readFileSync(file, 'utf8'));

export function writeNumbers(file: string, entries: readonly Entry[], before?: string): void {
  const sorted = [...entries].sort(([one], [other]) => (one < other ? -1 : 1));
  const lines = [...sorted, [end, 0] as const].map(([name, id]) => `  ${JSON.stringify(name)}: ${id}`);
  const text = `{\n${lines.join(',\n')}\n}\n`;
  if (text === before) return;
  const fresh = `${file}.${process.pid}`;
  writeFileSync(fresh, text);
  renameSync(fresh, file);
}

/** Line by line, since what git has joined need not be JSON. The same line twice counts once. */
function entriesOf(text: string): Entry[] {
  const lines = new Set(text.match(/"[^"]+": \d+/g));
  return [...lines]
    .map((line): Entry => [line.slice(1, line.lastIndexOf('"')), Number(line.slice(line.lastIndexOf(' ')))])
    .filter(([name]) => name !== end);
}

function firstComers(folder: string, name: string, entries: readonly Entry[]): Entry[] {
  const landed = new Set(entriesOf(git(folder, 'show', `origin/HEAD:./${name}`)).map(String));
  const times = timesOf(git(folder, 'blame', '--first-parent', '--line-porcelain', '--', name));
  const age = (entry: Entry) => (landed.has(String(entry)) ? 0 : (times.get(String(entry)) ?? Number.MAX_VALUE));
  const ids = new Set<number>();
  const names = new Set<string>();
  return [...entries]
    .sort((one, other) => age(one) - age(other) || (one[0] < other[0] ? -1 : 1) || one[1] - other[1])
    .filter(([each, id]) => {
      if (ids.has(id) || names.has(each)) {
        console.log(`${basename(name, '.json')}: "${each}" gets another number than ${id}, which was taken meanwhile`);
        return false;
      }
      ids.add(id);
      names.add(each);
      return true;
    });
}

/** When each line came to the branch, in seconds. */
function timesOf(blame: string): Map<string, number> {
  const times = new Map<string, number>();
  let time = 0;
  for (const line of blame.split('\n')) {
    if (line.startsWith('committer-time ')) time = Number(line.slice('committer-time '.length));
    else if (line.startsWith('\t')) for (const entry of entriesOf(line)) times.set(String(entry), time);
  }
  return times;
}

/** Empty where there is no git, or nothing of that name in it. */
function git(folder: string, ...command: string[]): string {
  try {
    return execFileSync('git', command, { cwd: folder, encoding: 'utf8', stdio: ['ignore', 'pipe', 'ignore'] });
  } catch {
    return '';
  }
}
