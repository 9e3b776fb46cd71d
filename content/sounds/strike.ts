import type { Effect, Made, Struck } from './effects';
import { instruments } from './instruments';
import { limit, loudestOf, withoutBass } from './loudness';
import { lead, perform } from './orchestra';
import { addRoom } from './room';
import { fromDecibels, mixIn, noiseSource, rate } from './samples';
import { pitchOf, words } from './score';

/** One effect: its layers brought to their levels, with a little of the room that the music plays in. */
export async function strike({ loudness, seconds, layers }: Effect): Promise<Float32Array> {
  const mix = new Float32Array(Math.round(seconds * rate));
  for (const layer of layers) {
    const sound = 'plays' in layer ? await struck(layer) : made(layer);
    mixIn(mix, sound, fromDecibels((layer.level ?? 0) - 20 - loudestOf(sound)), Math.round((layer.at ?? 0) * rate));
  }
  const roomy = withoutBass(addRoom(mix, seconds < 0.2 ? 0 : 0.3, false, 0.5));
  const fade = Math.min(0.3 * seconds, 0.15) * rate;
  const rise = 0.001 * rate; // a start at full height would crack
  const faded = roomy.map(
    (value, place) => value * Math.min(1, place / rise, ((roomy.length - 1 - place) / fade) ** 2),
  );
  let done: Float32Array = faded;
  for (let factor = 1, round = 0; round < 3; round++) {
    factor *= fromDecibels(loudness - loudestOf(done)); // hard strokes lose a little when their peaks are pressed
    done = limit(
      faded.map(value => 0.8 * Math.tanh((value * factor) / 0.8)),
      fromDecibels(-3),
    );
  }
  return done;
}

async function struck({ plays, notes, every = 0, length = 0.2 }: Struck): Promise<Float32Array> {
  const sound = await perform(
    instruments[plays],
    words(notes).map((note, index) => ({ start: index * every, length, pitch: pitchOf(note), force: 0.75 })),
  );
  return sound.subarray(Math.round((lead - (instruments[plays].early ?? 0)) * rate));
}

function made({ makes, from, to, seconds, attack = 0.002 }: Made): Float32Array {
  const sound = new Float32Array(Math.round((attack + seconds) * rate));
  const noise = noiseSource(Math.round(from + to));
  let [turns, low, band] = [0, 0, 0];
  return sound.map((_, index) => {
    const time = index / rate;
    const pitch = from * (to / from) ** Math.min(1, time / seconds);
    const swell = Math.min(1, time / attack) * Math.exp((-5 * Math.max(0, time - attack)) / seconds);
    turns += pitch / rate;
    if (makes === 'tone') return (Math.sin(2 * Math.PI * turns) + 0.25 * Math.sin(4 * Math.PI * turns)) * swell;
    const width = 2 * Math.sin((Math.PI * Math.min(pitch, rate / 7)) / rate);
    low += width * band;
    band += width * (noise() - low - 0.9 * band);
    return band * swell;
  });
}
