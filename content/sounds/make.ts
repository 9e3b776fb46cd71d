import { mkdir, writeFile } from 'node:fs/promises';
import { createMp3Encoder } from 'wasm-media-encoders';
import { effects } from './effects';
import { play, tunes } from './music';
import { synthesize } from './synthesize';
import { rate } from './Track';

/** Writes `res/music/` and `res/sound/`. */
export async function makeSounds(out: string): Promise<void> {
  await Promise.all(['music', 'sound'].map(folder => mkdir(`${out}/res/${folder}`, { recursive: true })));
  for (const [name, tune] of Object.entries(tunes))
    await writeFile(`${out}/res/music/${name}.mp3`, await encode(play(tune).finish(), 64));
  for (const [name, settings] of Object.entries(effects))
    await writeFile(`${out}/res/sound/${name}.mp3`, await encode(synthesize(settings), 48));
}

async function encode(samples: Float32Array, kilobits: 48 | 64): Promise<Uint8Array> {
  const encoder = await createMp3Encoder();
  encoder.configure({ sampleRate: rate, channels: 1, bitrate: kilobits });
  const parts = [Buffer.from(encoder.encode([samples])), Buffer.from(encoder.finalize())];
  return Buffer.concat(parts);
}
