import { writeFile } from 'node:fs/promises';
import { createOggEncoder } from 'wasm-media-encoders';
import { effects } from './effects';
import { forPhones, limit, loudnessOf } from './loudness';
import { encodeMp3 } from './mp3';
import { tunes } from './music';
import { play } from './play';
import { fromDecibels, mixIn, rate, resample } from './samples';
import { strike } from './strike';

/** Where the files belong. */
const out = process.argv[2];

/** How loud all tunes are, in LUFS: the effects stand out from it. */
const musicLoudness = -18;

process.on('message', async (name: string) => {
  await (tunes[name] ? makeTune(name) : makeEffect(name));
  process.send?.(name);
});

async function makeTune(name: string) {
  const loops = !tunes[name].once;
  const mix = await play(tunes[name]);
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
  await writeFile(`${out}/res/music/${name}.mp3`, await encodeMp3(samples, { rate: 22_050, kilobits: 32 }, loops));
}

async function makeEffect(name: string) {
  const samples = resample(await strike(effects[name]), 24_000, false);
  await writeFile(`${out}/res/sound/${name}.mp3`, await encodeMp3(samples, { rate: 24_000, kilobits: 40 }, false));
  await writeFile(`${out}/res/sound/${name}.ogg`, await encodeOgg(samples));
}

/** The native shell asks for short sounds in this form. */
async function encodeOgg(samples: Float32Array): Promise<Uint8Array> {
  const encoder = await createOggEncoder();
  encoder.configure({ sampleRate: 24_000, channels: 1, vbrQuality: -1 });
  const begun = Buffer.from(encoder.encode([samples])); // the encoder uses its memory again
  return Buffer.concat([begun, encoder.finalize()]);
}
