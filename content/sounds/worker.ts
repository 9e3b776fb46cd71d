import { codeOf, keptFiles } from '../kept';
import { effects } from './effects';
import { tunes } from './music';

/** Where the files belong. */
const out = process.argv[2];

process.on('message', async (name: string) => {
  const source = tunes[name] ?? effects[name];
  await keptFiles(out, codeOf('sounds/files.ts'), [name, source], async folder => {
    const { writeEffect, writeTune } = await import('./files');
    await (tunes[name] ? writeTune(folder, name, tunes[name]) : writeEffect(folder, name, effects[name]));
  });
  process.send?.(name);
});
