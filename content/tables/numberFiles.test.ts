import { execFileSync, spawnSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { readNumbers, settleNumbers, writeNumbers } from './numberFiles';

/** Without git there is nothing to merge. */
const testMerge = test.skipIf(!!spawnSync('git', ['--version']).error);

let home: string;
let clock = 1_700_000_000;
const git = (...command: string[]) =>
  execFileSync('git', ['-c', 'user.name=a', '-c', 'user.email=a@a', ...command], {
    cwd: home,
    stdio: 'pipe',
    env: { ...process.env, GIT_COMMITTER_DATE: `${(clock += 60)} +0000`, GIT_CONFIG_GLOBAL: '/dev/null' },
  });
const file = () => join(home, 'ItemRef.json');
const numbers = () => Object.fromEntries(readNumbers(file()));

function commit(branch: string, added: Record<string, number>) {
  git('checkout', '-q', branch);
  writeNumbers(file(), Object.entries({ ...numbers(), ...added }));
  git('add', '.');
  git('commit', '-qm', 'more');
}

beforeEach(() => {
  home = mkdtempSync(join(tmpdir(), 'numbers-'));
  git('init', '-qb', 'main');
  const rules = readFileSync(join(import.meta.dirname, '../../.gitattributes'), 'utf8');
  writeFileSync(join(home, '.gitattributes'), rules.replace('content/tables/ids/', ''));
  writeNumbers(file(), [['gold', 1]]);
  git('add', '.');
  git('commit', '-qm', 'first');
  git('branch', 'mine');
});
afterEach(() => rmSync(home, { recursive: true, force: true }));

testMerge.each([
  ['a rebase', 'mine', ['rebase', '-q', 'main']],
  ['a merge into the main branch', 'main', ['merge', '-q', 'mine']],
  ['a merge of the main branch', 'mine', ['merge', '-q', 'main']],
])('After %s both additions are there, and the landed number holds', (_, branch, command) => {
  commit('mine', { anchor: 2, zebra: 4, both: 5 });
  commit('main', { zoo: 2, apple: 3, both: 6 });
  git('update-ref', 'refs/remotes/origin/main', 'main');
  git('symbolic-ref', 'refs/remotes/origin/HEAD', 'refs/remotes/origin/main');
  git('checkout', '-q', branch);
  git(...command);
  expect(() => JSON.parse(git('show', 'HEAD:ItemRef.json').toString())).not.toThrow();
  settleNumbers(home);
  expect(numbers()).toEqual({ gold: 1, zoo: 2, apple: 3, zebra: 4, both: 6 });
});

testMerge('Without a landed branch the one that came first to this one holds, whatever its name', () => {
  commit('mine', { anchor: 2 });
  commit('main', { zoo: 2 });
  git('merge', '-q', 'mine');
  settleNumbers(home);
  expect(numbers()).toEqual({ gold: 1, zoo: 2 });
});
