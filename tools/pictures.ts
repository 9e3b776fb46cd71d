import { spawnSync } from 'node:child_process';

/** Stores the pictures that tests compare: of all windows and scenes, or of those whose names hold one of the words. */
const words = process.argv.slice(2);
spawnSync('git', ['config', 'merge.either.driver', 'true']); // see .gitattributes
const { status } = spawnSync(
  process.execPath,
  ['node_modules/vitest/vitest.mjs', 'run', '--project=flows', '--reporter=minimal', 'tests/flows/windows', 'gallery'],
  { stdio: 'inherit', env: { ...process.env, PICTURES: words.join(' ') } },
);
spawnSync('git', ['status', '--short', '--untracked-files=all', 'tests/pictures'], { stdio: 'inherit' });
console.log('Before and after lie side by side in screenshots/changed. Look at them before you commit.');
process.exit(status ?? 1);
