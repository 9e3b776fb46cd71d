import { fork } from 'node:child_process';
import { once } from 'node:events';
import type { Glyph } from 'fontkit';
import subsetFont from 'subset-font';
import { ended, room, turns } from '../../tools/machine';
import { trueTypeFile } from './TrueTypeFile';
import { type TypefaceName, typeface } from './typefaces';

export interface FontFile {
  /** The file is `res/ttf/<name>.ttf`, and the name is also the family's. */
  name: string;
  look: TypefaceName;
  ascent: number;
  descent: number;
}

/** One font of all these letters that its typeface has. */
export async function packFont(file: FontFile, letters: string): Promise<Uint8Array> {
  const glyphs = new Map<string, Glyph>();
  for (const letter of letters) {
    const glyph = typeface(file.look).glyph(letter);
    if (glyph) glyphs.set(letter, glyph);
  }
  return subsetFont(trueTypeFile({ ...file, glyphs }), [...glyphs.keys()].join(''), { targetFormat: 'woff2' });
}

/** In gigabytes: what packing takes, and the process that waits for it. */
const [size, own] = [0.4, 0.5];
const inTurn = turns(room(size, own));

/** The same in a process of its own: packing thousands of letters keeps one busy for seconds. */
export const packApart = (file: FontFile, letters: string): Promise<Uint8Array> =>
  inTurn(async () => {
    const worker = fork(import.meta.filename, { execArgv: ['--import', 'tsx'], serialization: 'advanced' });
    worker.send([file, letters]);
    const [[packed]] = await Promise.all([once(worker, 'message'), ended(worker, `Packing the font ${file.name}`)]);
    return packed;
  });

if (process.argv[1] === import.meta.filename)
  process.once('message', async ([file, letters]: [FontFile, string]) => {
    process.send?.(await packFont(file, letters), () => process.disconnect());
  });
