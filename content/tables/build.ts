import { mkdir, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import type { Step } from '../build';
import { readNumbers, writeNumbers } from './numberFiles';

/** The rules of the game as the client loads them. What is wrong with a row is told, and stops only `npm run check`. */
export const step: Step = {
  name: 'tables',
  numbers: true,
  light: true,
  async build(out) {
    await import('./all');
    const [{ packTables }, { checkTables }] = await Promise.all([import('./pack'), import('./checkTables')]);
    // Missing files are told by `npm run check`: to know them all takes longer than all tables.
    for (const finding of checkTables(() => true)) console.warn(`tables: ${finding}`);
    await keepNumbers();
    for (const [path, text] of Object.entries(packTables())) {
      await mkdir(dirname(join(out, path)), { recursive: true });
      await writeFile(join(out, path), text);
    }
  },
};

/** Writes down the numbers of new names, so that they stay the same for ever. */
async function keepNumbers() {
  const { newNames } = await import('./newNames');
  for (const [table, entries] of newNames()) {
    const file = join(import.meta.dirname, 'ids', `${table}.json`);
    // Somebody else may have written since this process read the file.
    const known = new Map(readNumbers(file));
    const taken = new Set(known.values());
    for (const [name, id] of entries) if (!known.has(name) && !taken.has(id)) known.set(name, id);
    writeNumbers(file, [...known]);
  }
}
