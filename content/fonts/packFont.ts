import { fork } from 'node:child_process';
import type { Glyph } from 'fontkit';
import subsetFont from 'subset-font';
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

/** The same in a process of its own: packing thousands of letters keeps one busy for seconds. */
export function packApart(file: FontFile, letters: string): Promise<Uint8Array> {
  const worker = fork(import.meta.filename, { execArgv: ['--import', 'tsx'], serialization: 'advanced' });
  worker.send([file, letters]);
  return new Promise((done, fail) => {
    worker.on('message', packed => done(packed as Uint8Array));
    worker.on('error', fail);
    worker.on('exit', () => fail(new Error(`The font ${file.name} could not be packed`)));
  });
}

if (process.argv[1] === import.meta.filename)
  process.once('message', async ([file, letters]: [FontFile, string]) => {
    process.send?.(await packFont(file, letters), () => process.disconnect());
  });
