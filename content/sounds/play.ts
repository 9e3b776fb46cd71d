import { type InstrumentName, instruments } from './instruments';
import { loudnessOf } from './loudness';
import { lead, type Note, perform } from './orchestra';
import { addRoom } from './room';
import { fromDecibels, mixIn, rate } from './samples';
import { humanize, read, stepsOf, type Tune, words } from './score';

/** So many samples are a whole number at all rates: no loop may end between two of them. */
const evenly = 320;

/** Each voice is first brought to the same loudness, and only then to its level: so no instrument covers another. */
export async function play(tune: Tune): Promise<Float32Array> {
  const { bar, beat, beatsPerMinute, sections, once, room = 0.5 } = tune;
  const step = 60 / beatsPerMinute / beat;
  const seconds = stepsOf(tune) * step + (once ? 1.5 : 0);
  const mix = new Float32Array(Math.round((seconds * rate) / evenly) * evenly);
  const voices = new Map<string, Note[]>();
  let from = 0;
  for (const [index, section] of sections.entries()) {
    for (const part of section.parts) {
      const notes = humanize(read(part, section, bar), tune, from, index + 1);
      const name = `${part.plays} ${part.level}`;
      voices.set(name, [...(voices.get(name) ?? []), ...notes]);
    }
    from += words(section.chords).length * bar;
  }
  const begin = once ? 0 : -Math.round(lead * rate); // a loop has its own end to begin in
  for (const [name, notes] of voices) {
    const [plays, level] = name.split(' ') as [InstrumentName, string];
    const voice = await perform(instruments[plays], notes);
    mixIn(mix, voice, fromDecibels(-20 + Number(level) - loudnessOf(voice)), begin, !once);
  }
  return addRoom(mix, room, !once);
}
