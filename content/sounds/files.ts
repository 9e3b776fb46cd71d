// The files of one tune or effect.
import { mkdir, writeFile } from 'node:fs/promises';
import { createOggEncoder } from 'wasm-media-encoders';
import type { Effect } from './effects';
import { forPhones, limit, loudnessOf } from './loudness';
import { encodeMp3 } from './mp3';
import { play } from './play';
import { fromDecibels, mixIn, rate, resample } from './samples';
import type { Tune } from './score';
import { strike } from './strike';

/** How loud all tunes are, in LUFS: the effects stand out from it. */
const musicLoudness = -18;

export async function writeTune(out: string, name: string, tune: Tune) {
  const loops = !tune.once;
  const mix = await play(tune);
  // What polishes the sound remembers what came before: so a loop begins as it ends.
  const around = rate / 2;
  const long = new Float32Array(mix.length + 2 * around);
  mixIn(long, mix.subarray(-around));
  mixIn(long, mix, 1, around);
  mixIn(long, mix.subarray(0, around), 1, around + mix.length);
  const clear = forPhones(long);
  const factor = fromDecibels(musicLoudness - loudnessOf(clear));
  const polished = limit(clear.map(value => value * factor)).subarray(around, around + mix.length);
  const samples = resample(polished, 22_050, loops);
  await mkdir(`${out}/res/music`, { recursive: true });
  await writeFile(`${out}/res/music/${name}.mp3`, await encodeMp3(samples, { rate: 22_050, kilobits: 32 }, loops));
}

export async function writeEffect(out: string, name: string, effect: Effect) {
  const samples = resample(await strike(effect), 24_000, false);
  await mkdir(`${out}/res/sound`, { recursive: true });
  await writeFile(`${out}/res/sound/${name}.mp3`, await encodeMp3(samples, { rate: 24_000, kilobits: 40 }, false));
  await writeFile(`${out}/res/sound/${name}.ogg`, await encodeOgg(samples));
}

/** The native shell asks for short sounds in this form. */
async function encodeOgg(samples: Float32Array): Promise<Uint8Array> {
  const encoder = await createOggEncoder();
  // Without a number of its own it takes one by chance, and each build would name the sounds anew.
  encoder.configure({ sampleRate: 24_000, channels: 1, vbrQuality: -1, oggSerialNo: 1 });
  const begun = Buffer.from(encoder.encode([samples])); // the encoder uses its memory again
  return Buffer.concat([begun, encoder.finalize()]);
}
