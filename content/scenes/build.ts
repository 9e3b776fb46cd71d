import { writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Step } from '../build';

/** The descriptions of all screens. */
export const step: Step = {
  name: 'scenes',
  light: true,
  async build(out) {
    const { readScenes, splitScenes } = await import('./readScenes');
    const { preui, ui } = splitScenes(await readScenes());
    await writeFile(join(out, 'preui.json'), JSON.stringify(preui));
    await writeFile(join(out, 'ui.json'), JSON.stringify(ui));
  },
};
