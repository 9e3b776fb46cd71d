import { mkdir, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import type { Step } from '../build';
import { isChinese, sourceTexts } from './texts';

/** The language packs: built-in text -> translation. */
export const step: Step = {
  name: 'lang',
  light: true,
  state: () => sourceTexts().join('\n'),
  async build(out) {
    const [{ allTables }, { toTraditional }] = await Promise.all([import('../tables/all'), import('./toTraditional')]);
    const { CmdCodeRef: _onlyInLogs, ...tables } = allTables();
    const cells = Object.values(tables).flatMap(rows => (rows as object[]).flatMap(row => Object.values(row).flat()));
    const pack: Record<string, string> = {};
    for (const text of [...sourceTexts(), ...cells.filter(isChinese)]) {
      const translation = toTraditional(text);
      if (translation !== text) pack[text] = translation;
    }
    const file = join(out, 'i18n/hk/hk.json');
    await mkdir(dirname(file), { recursive: true });
    await writeFile(file, JSON.stringify(pack));
  },
};
