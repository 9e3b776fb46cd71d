import { writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Step } from '../build';

/** The descriptions of all screens. */
export const step: Step = {
  name: 'scenes',
  light: true,
  async build(out) {
    const { readScenes, splitScenes } = await import('./readScenes');
    for (const [name, scenes] of Object.entries(splitScenes(await readScenes())))
      await writeFile(join(out, `${name}.json`), JSON.stringify(scenes));
  },
};
