import { mkdir, writeFile } from 'node:fs/promises';
import { createOggEncoder } from 'wasm-media-encoders';
import { effects } from './effects';
import { encodeMp3 } from './mp3';
import { play, tunes } from './music';
import { synthesize } from './synthesize';
import { rate } from './Track';

/** Writes `res/music/` and `res/sound/`. */
export async function makeSounds(out: string): Promise<void> {
  await Promise.all(['music', 'sound'].map(folder => mkdir(`${out}/res/${folder}`, { recursive: true })));
  for (const [name, tune] of Object.entries(tunes))
    await writeFile(`${out}/res/music/${name}.mp3`, await encodeMp3(play(tune).addRoom().finish(), 48, !tune.once));
  for (const [name, settings] of Object.entries(effects)) {
    const samples = synthesize(settings);
    await writeFile(`${out}/res/sound/${name}.mp3`, await encodeMp3(samples, 48, false));
    await writeFile(`${out}/res/sound/${name}.ogg`, await encodeOgg(samples));
  }
}

/** The native shell asks for short sounds in this form. */
async function encodeOgg(samples: Float32Array): Promise<Uint8Array> {
  const encoder = await createOggEncoder();
  encoder.configure({ sampleRate: rate, channels: 1, vbrQuality: 2 });
  const begun = Buffer.from(encoder.encode([samples])); // the encoder uses its memory again
  return Buffer.concat([begun, encoder.finalize()]);
}
