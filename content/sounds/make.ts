import { mkdir, writeFile } from 'node:fs/promises';
import { effects } from './effects';
import { encodeMp3 } from './mp3';
import { play, tunes } from './music';
import { synthesize } from './synthesize';

/** Writes `res/music/` and `res/sound/`. */
export async function makeSounds(out: string): Promise<void> {
  await Promise.all(['music', 'sound'].map(folder => mkdir(`${out}/res/${folder}`, { recursive: true })));
  for (const [name, tune] of Object.entries(tunes))
    await writeFile(`${out}/res/music/${name}.mp3`, await encodeMp3(play(tune).addRoom().finish(), 48, !tune.once));
  for (const [name, settings] of Object.entries(effects))
    await writeFile(`${out}/res/sound/${name}.mp3`, await encodeMp3(synthesize(settings), 48, false));
}
