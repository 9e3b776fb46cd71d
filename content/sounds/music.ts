import { drum, flute, type Instrument, pluck, reeds, shaker } from './instruments';
import { Track } from './Track';

interface Voice {
  plays: Instrument;
  loudness: number;
  /** Notes with a blank between them; "." holds the one before, "-" is a rest, "|" is only for the eye. */
  notes: string;
  /** Length of each note in beats. */
  beat?: number;
}

interface Tune {
  beatsPerMinute: number;
  beats: number;
  /** Played once, at the end of something; all others go round for ever. */
  once?: boolean;
  voices: Voice[];
}

// The phrases of the islands' jig: 48 beats each.
const jig =
  'D5 F5 A5 D6 A5 F5 | E5 G5 C6 G5 E5 C5 | F5 A5 D6 F6 D6 A5 | G5 E5 C5 D5 . . | D5 F5 A5 D6 A5 F5 | E5 G5 C6 E6 C6 G5 | F5 E5 D5 C5 E5 A4 | D5 . D5 A4 F4 A4';
const answer =
  'A5 . F5 A5 . F5 | G5 . E5 G5 . E5 | F5 E5 D5 F5 A5 D6 | C6 . A5 G5 . . | Bb5 . G5 Bb5 . G5 | A5 . F5 D5 E5 F5 | G5 F5 E5 D5 C#5 E5 | D5 . . D5 . .';
const bridge =
  'F5 . A5 C6 . A5 | Bb5 . D6 C6 . Bb5 | A5 . F5 G5 A5 Bb5 | C6 . . G5 . . | D6 . C6 Bb5 A5 G5 | A5 . F5 D5 F5 A5 | G5 . E5 C#5 E5 G5 | A5 . . A4 . .';
const jigRoots = 'D3 C3 F3 C3 D3 C3 A2 D3';
const answerRoots = 'F3 C3 D3 A2 G2 D3 A2 D3';
const bridgeRoots = 'F3 Bb2 F3 C3 G2 D3 A2 A2';

// The phrases of a fight: 32 beats each.
const attack =
  'D5 D5 F5 D5 A5 G5 F5 E5 | D5 D5 F5 D5 Bb5 A5 G5 F5 | G5 G5 Bb5 G5 D6 C6 Bb5 A5 | A5 G5 F5 E5 C#5 E5 A4 C#5';
const defence =
  'D6 C6 Bb5 A5 Bb5 G5 A5 F5 | G5 F5 E5 D5 E5 F5 G5 E5 | F5 A5 D6 F6 E6 D6 C6 A5 | Bb5 A5 G5 F5 E5 C#5 D5 .';
const attackChords = 'D4 F4 D4 G4 G4 Bb4 A4 C#4';
const defenceChords = 'D4 Bb3 C4 C4 F4 D4 G4 A3';

const line = (...phrases: string[]) => phrases.join(' ');
const rest = (notes: number) => Array(notes).fill('-').join(' ');
const again = (notes: string, times: number) => Array(times).fill(notes).join(' ');

/** A bass in six: the root on the first beat and on the fourth. */
const sixBass = (...roots: string[]) =>
  line(...roots)
    .split(' ')
    .map(root => `${root} - - ${root} - -`)
    .join(' ');

/** The tunes by the names that the game asks for. */
export const tunes: Record<string, Tune> = {
  // The islands by day: a jig for plucked strings, answered by a flute.
  dh: {
    beatsPerMinute: 300,
    beats: 288,
    voices: [
      { plays: pluck, loudness: 0.5, notes: line(jig, jig, again('D5 - A4 F4 - A4', 8), bridge, answer, jig) },
      { plays: flute, loudness: 0.34, notes: line(rest(48), jig, answer, rest(48), answer, jig) },
      { plays: reeds, loudness: 0.2, beat: 6, notes: line(rest(24), 'F4 Bb4 F4 E4 G4 F4 E4 C#4', rest(16)) },
      {
        plays: pluck,
        loudness: 0.6,
        notes: sixBass(jigRoots, jigRoots, answerRoots, bridgeRoots, answerRoots, jigRoots),
      },
      { plays: drum, loudness: 0.5, beat: 6, notes: again('D2', 48) },
      { plays: shaker, loudness: 0.35, notes: again('- - D2 D2 - D2', 48) },
    ],
  },
  // The harbour at sunset: slow, with long breath.
  denglu: {
    beatsPerMinute: 100,
    beats: 96,
    voices: [
      {
        plays: flute,
        loudness: 0.5,
        notes: line(
          'A4 . D5 E5 F5 . E5 D5 | C5 . A4 C5 D5 . . . | F5 . G5 A5 Bb5 . A5 G5 | F5 . E5 C5 D5 . . -',
          'A5 . G5 F5 G5 . E5 C5 | F5 . D5 F5 A5 . . . | Bb5 A5 G5 F5 E5 . C5 E5 | D5 . . . . . - -',
          'D6 . C6 A5 Bb5 . G5 . | A5 . F5 G5 A5 . . . | G5 . F5 E5 F5 . D5 . | E5 . C5 E5 D5 . . -',
        ),
      },
      {
        plays: pluck,
        loudness: 0.42,
        beat: 0.5,
        notes: again(
          line(
            again('D3 A3 D4 F4 A4 F4 D4 A3', 2),
            'C3 G3 C4 E4 G4 E4 C4 G3',
            'D3 A3 D4 F4 A4 F4 D4 A3',
            again('Bb2 F3 Bb3 D4 F4 D4 Bb3 F3', 2),
            'C3 G3 C4 E4 G4 E4 C4 G3',
            'D3 A3 D4 F4 A4 F4 D4 A3',
          ),
          3,
        ),
      },
      { plays: reeds, loudness: 0.16, beat: 4, notes: again('F4 F4 E4 F4 D4 D4 E4 F4', 3) },
      { plays: shaker, loudness: 0.3, beat: 4, notes: again('D2', 24) },
    ],
  },
  // Blades out.
  zhandou: {
    beatsPerMinute: 336,
    beats: 256,
    voices: [
      {
        plays: pluck,
        loudness: 0.5,
        notes: line(attack, attack, defence, attack, defence, defence, attack, attack),
      },
      { plays: flute, loudness: 0.26, notes: line(rest(64), defence, rest(32), defence, defence, rest(64)) },
      {
        plays: reeds,
        loudness: 0.3,
        beat: 4,
        notes: line(
          again(attackChords, 2),
          defenceChords,
          attackChords,
          again(defenceChords, 2),
          again(attackChords, 2),
        ),
      },
      {
        plays: pluck,
        loudness: 0.65,
        beat: 2,
        notes: again('D3 D3 D3 D3 D3 D3 Bb2 Bb2 G2 G2 G2 G2 A2 A2 A2 A2', 8),
      },
      { plays: drum, loudness: 0.8, beat: 2, notes: again('D2 - D2 D2', 32) },
      { plays: shaker, loudness: 0.45, notes: again('- D2', 128) },
    ],
  },
  // Something big comes out of the sea.
  boss: {
    beatsPerMinute: 264,
    beats: 192,
    voices: [
      { plays: reeds, loudness: 0.42, beat: 3, notes: again('D4 Eb4 D4 C#4 D4 F4 Eb4 D4', 8) },
      { plays: pluck, loudness: 0.7, notes: again('D3 D3 - D3 Eb3 - D3 D3 - C3 C#3 -', 16) },
      {
        plays: flute,
        loudness: 0.3,
        beat: 6,
        notes: '- - A5 Bb5 - - G5 A5 - - D6 C#6 - - Bb5 A5 | D6 - C6 Bb5 A5 - G5 F5 Eb5 - F5 G5 A5 - C#6 D6',
      },
      { plays: drum, loudness: 1, beat: 3, notes: line(again('D2 D2 D2 -', 8), again('D2 D2', 16)) },
      { plays: drum, loudness: 0.5, notes: again('- - - - D2 D2', 32) },
    ],
  },
  shengli: {
    beatsPerMinute: 360,
    beats: 30,
    once: true,
    voices: [
      { plays: pluck, loudness: 0.5, notes: 'D5 F#5 A5 D6 - A5 D6 . . F#6 . . E6 D6 E6 F#6 . . A6 . . . . .' },
      { plays: flute, loudness: 0.4, notes: '- - - D5 - F#5 A5 . . D6 . . C6 B5 C6 D6 . . F#6 . . . . .' },
      { plays: drum, loudness: 0.8, beat: 3, notes: 'D2 D2 D2 D2 D2 D2 D2' },
    ],
  },
  shibai: {
    beatsPerMinute: 200,
    beats: 20,
    once: true,
    voices: [
      { plays: flute, loudness: 0.5, notes: 'A4 . G4 F4 . E4 D4 . . . C#4 . D4 . . . .' },
      { plays: pluck, loudness: 0.5, beat: 3, notes: 'D3 Bb2 G2 A2 D3' },
    ],
  },
};

export function play({ beatsPerMinute, beats, once, voices }: Tune): Track {
  const beat = 60 / beatsPerMinute;
  const track = new Track(beats * beat, !once);
  for (const voice of voices) {
    const length = (voice.beat ?? 1) * beat;
    const notes = voice.notes.split(/[\s|]+/).filter(Boolean);
    notes.forEach((note, index) => {
      if (note === '.' || note === '-') return;
      let held = 1;
      while (notes[index + held] === '.') held++;
      if (index * length < track.seconds) voice.plays(track, index * length, held * length, note, voice.loudness);
    });
  }
  return track;
}
