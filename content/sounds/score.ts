import { type InstrumentName, instruments } from './instruments';
import type { Note } from './orchestra';
import { noiseSource } from './samples';

/** What one instrument plays in a section of a tune. */
export interface Part {
  plays: InstrumentName;
  /** How loud it is beside the leading voice, in decibels. */
  level: number;
  /**
   * A melody from the section's start to its end, one note a step: "." holds the one before, "-" is a rest, "|" is only
   * for the eye.
   */
  notes?: string;
  /** With `notes`: plays the nearest note of the chord below them instead. */
  below?: boolean;
  /** In half notes, for a melody that another instrument plays higher or lower. */
  shift?: number;
  /**
   * Follows the chords and begins anew whenever it is through: "x" strikes the chord (or the drum), "X" hard, "o" softly;
   * a digit is one note of the chord from below; "b" is the bass, "f" its fifth, "u" its octave, and "a" leads to the next
   * bass.
   */
  pattern?: string;
  /** Around which note the chords lie; the hand moves no further than it must. */
  near?: string;
}

export interface Section {
  /** One to a bar, like "D Em7 A/C# G"; "D,A" share a bar. */
  chords: string;
  parts: Part[];
}

export interface Tune {
  /** Steps in a bar, and in a beat. */
  bar: number;
  beat: number;
  beatsPerMinute: number;
  /** How much later than written the light steps come: the lilt of a jig, or swing. In shares of a step. */
  lilt?: number;
  /** Played once, at the end of something; all others go round for ever. */
  once?: boolean;
  /** How much of the room one hears, from 0 to 1. */
  room?: number;
  sections: Section[];
}

const tones: Record<string, number> = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 };
/** Notes over the root, in half notes. */
const kinds: Record<string, number[]> = {
  '': [0, 4, 7],
  m: [0, 3, 7],
  7: [0, 4, 7, 10],
  m7: [0, 3, 7, 10],
};

const toneOf = (letter: string, sign: string) => tones[letter] + (sign === '#' ? 1 : sign === 'b' ? -1 : 0);

/** Of a note such as "D5", "F#4" or "Bb3", in half notes; the middle C is 60. */
export function pitchOf(note: string): number {
  const [, letter, sign, octave] = /^([A-G])([#b]?)(\d)$/.exec(note) ?? [];
  if (!letter) throw new Error(`"${note}" is no note`);
  return toneOf(letter, sign) + 12 * (Number(octave) + 1);
}

interface Chord {
  /** The root first. */
  tones: number[];
  bass: number;
}

function chordOf(name: string): Chord {
  const [, letter, sign, kind, low, lowSign] = /^([A-G])([#b]?)(\w*?)(?:\/([A-G])([#b]?))?$/.exec(name) ?? [];
  if (!letter || !kinds[kind]) throw new Error(`"${name}" is no chord`);
  const root = toneOf(letter, sign);
  return { tones: kinds[kind].map(tone => (root + tone + 12) % 12), bass: low ? toneOf(low, lowSign) : root };
}

export const words = (text: string) => text.split(/[\s|]+/).filter(Boolean);

/** The chord at each step of a section. */
function chordsOf({ chords }: Section, bar: number): Chord[] {
  return words(chords).flatMap(names => {
    const shared = names.split(',').map(chordOf);
    return Array.from({ length: bar }, (_, step) => shared[Math.floor((step * shared.length) / bar)]);
  });
}

/** The closest way from the last hand to this chord, not far from the middle. */
function lay({ tones }: Chord, last: number[], middle: number): number[] {
  const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);
  let [best, least] = [last, Number.POSITIVE_INFINITY];
  for (let lowest = middle - 9; lowest <= middle + 3; lowest++) {
    if (!tones.includes(lowest % 12)) continue;
    const hand = tones.map(tone => lowest + ((tone - (lowest % 12) + 12) % 12)).sort((one, other) => one - other);
    const moved = last.length ? sum(hand.map((pitch, index) => Math.abs(pitch - (last[index] ?? pitch)))) : 0;
    const cost = moved + Math.abs(sum(hand) / hand.length - middle) * 0.7;
    if (cost < least) [best, least] = [hand, cost];
  }
  return best;
}

const bassAt = (tone: number) => 36 + ((tone - 4 + 12) % 12) + 4; // from E2 up

/** The notes of a part, in steps since the section's start. */
export function read(part: Part, section: Section, bar: number): Note[] {
  const chords = chordsOf(section, bar);
  const { notes, pattern, shift = 0 } = part;
  const written = words(notes ?? pattern ?? '');
  const all = notes ? written : chords.map((_, step) => written[step % written.length]);
  const inScale = new Set(chords.flatMap(chord => chord.tones));
  const middle = pitchOf(part.near ?? 'A3');
  const found: Note[] = [];
  let hand: number[] = [];
  all.forEach((word, step) => {
    const chord = chords[step] ?? chords[0];
    if (chord !== chords[step - 1]) hand = lay(chord, hand, middle);
    if (word === '.' || word === '-') return;
    let length = 1;
    while (all[step + length] === '.') length++;
    const next = chords[step + length] ?? chords[0];
    const strokes = notes ? [melodyNote(word, part, chord)] : strokesOf(word, part, hand, chord, next, inScale, step);
    for (const { pitch, force, late = 0 } of strokes)
      found.push({ start: step + late, length, pitch: pitch + shift, force });
  });
  return found;
}

interface Stroke {
  pitch: number;
  force: number;
  late?: number;
}

function melodyNote(word: string, { below }: Part, { tones: inChord }: Chord): Stroke {
  let pitch = pitchOf(word);
  if (below) {
    pitch -= 3;
    while (!inChord.includes(pitch % 12)) pitch--;
  }
  return { pitch, force: 0.66 };
}

/** What a word of a pattern means. */
function strokesOf(
  word: string,
  { plays }: Part,
  hand: number[],
  chord: Chord,
  next: Chord,
  inScale: Set<number>,
  step: number,
): Stroke[] {
  const bass = bassAt(chord.bass);
  const [root] = chord.tones;
  const fifth = (root + 7) % 12;
  if (word === 'b') return [{ pitch: bass, force: 0.75 }];
  if (word === 'u') return [{ pitch: bass + 12, force: 0.62 }];
  if (word === 'f') return [{ pitch: bassAt(chord.bass === root ? fifth : root), force: 0.65 }];
  if (word === 'a') return [{ pitch: leadTo(bassAt(next.bass), bass, chord, inScale), force: 0.6 }];
  if (/^\d$/.test(word)) {
    const place = Number(word) - 1;
    return [{ pitch: hand[place % hand.length] + 12 * Math.floor(place / hand.length), force: 0.6 }];
  }
  const force = { x: 0.62, X: 0.85, o: 0.42 }[word];
  if (!force) throw new Error(`"${word}" is no way to play`);
  const { key, strums } = instruments[plays];
  if (key) return [{ pitch: key, force }];
  const order = step % 2 ? [...hand].reverse() : hand; // down and up
  return order.map((pitch, index) => ({ pitch, force, late: strums ? index * 0.06 : 0 }));
}

/** A note beside the next bass, on the way from this one. */
function leadTo(next: number, bass: number, { tones: inChord }: Chord, inScale: Set<number>): number {
  const cost = (pitch: number) => Math.abs(pitch - bass) + (inChord.includes(pitch % 12) ? 0 : 5);
  const ways = [next - 1, next - 2, next + 2, next + 1].filter(pitch => inScale.has(pitch % 12));
  return ways.sort((one, other) => cost(one) - cost(other))[0] ?? next;
}

/** As people play: a little before or after the beat, the heavy beats stronger, and each phrase with a rise and a fall. */
export function humanize(
  notes: Note[],
  { bar, beat, beatsPerMinute, lilt = 0 }: Tune,
  from: number,
  seed: number,
): Note[] {
  const step = 60 / beatsPerMinute / beat;
  const chance = noiseSource(seed * 7919 + 11);
  const phrase = 4 * bar;
  return notes.map(({ start, length, pitch, force }) => {
    const place = Math.floor(start);
    const isLight = place % beat !== 0;
    const heavy = place % bar === 0 ? 1.1 : isLight ? 0.9 : 1;
    const arch = 0.92 + 0.14 * Math.sin((Math.PI * (place % phrase)) / phrase);
    const late = isLight ? lilt * (beat === 3 && place % beat === 1 ? 1 : 0.6) : 0;
    return {
      start: (from + start + late) * step + chance() * 0.007,
      length: Math.max(0.05, (length - late) * step * 0.96),
      pitch,
      force: Math.min(1, force * heavy * arch * (1 + chance() * 0.06)),
    };
  });
}

export const stepsOf = ({ sections, bar }: Tune) =>
  sections.reduce((sum, { chords }) => sum + words(chords).length * bar, 0);
