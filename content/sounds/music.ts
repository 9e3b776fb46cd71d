import type { Part, Section, Tune } from './score';

// All tunes stand on D, in major or minor, so that one can follow another at any moment, and the tuned effects (which
// keep to D, A and E) fit every one of them.

// ---- The song of the Orange Sail. Every island sings it in its own way.

const song =
  'F#5 . A5 F#5 . D5 | E5 . F#5 D5 . B4 | A4 . D5 E5 . F#5 | E5 . . . . A4 | F#5 . A5 F#5 . D5 | E5 . F#5 G5 . B5 | A5 . F#5 E5 . C#5 | D5 . . . . -';
const songChords = 'D Bm D/F# A | D G A7 D';
const verse =
  'F#5 G5 A5 F#5 . D5 | E5 . F#5 D5 . B4 | A4 . D5 E5 F#5 G5 | A5 . . . . F#5 | B5 . A5 F#5 . D5 | E5 . F#5 D5 . B4 | A4 . D5 F#5 . E5 | D5 . . . . -';
const verseChords = 'D Bm D/F# A | G Em7 D/A,A7 D';

// The middle: one calls, the crew answers, and at last they sing together.
const call =
  'F#5 . . D5 . B4 | D5 . . B4 . . | - - - - - - | - - - - - - | G5 . . F#5 . E5 | F#5 . . D5 . . | - - - - - - | - - - - - -';
const crew =
  '- - - - - - | - - - - - - | E5 . E5 F#5 . E5 | D5 . . A4 . . | - - - - - - | - - - - - - | E5 . E5 G5 . F#5 | E5 . . . . .';
const together =
  'F#5 . . D5 . B4 | D5 . . G5 . . | F#5 . F#5 A5 . F#5 | E5 . . C#5 . . | B5 . . A5 . G5 | A5 . . F#5 . D5 | G5 . F#5 E5 . D5 | E5 . . A5 . .';
const callChords = 'Bm G A D | G D/F# Em A';
const togetherChords = 'Bm G D A | G D/F# Em7 A7';

// A second voice under the song: it moves while the song rests.
const songUnder =
  'D4 . . F#4 . . | F#4 . . . . . | A4 . . F#4 . . | C#4 E4 F#4 G4 A4 . | A4 . . F#4 . . | G4 . . B4 . . | C#5 . . G4 . . | F#4 . . A4 B4 C#5';
const verseUnder =
  'D5 . . A4 . . | B4 . . F#4 . . | F#4 . . A4 . . | E4 F#4 G4 A4 B4 C#5 | D5 . . B4 . . | G4 . . . . . | F#4 . . E4 . . | F#4 . . . . .';

const part = (plays: Part['plays'], level: number, more: Omit<Part, 'plays' | 'level'>): Part => ({
  plays,
  level,
  ...more,
});
const sing = (plays: Part['plays'], level: number, notes: string, more: Omit<Part, 'plays' | 'level' | 'notes'> = {}) =>
  part(plays, level, { notes, ...more });
const keep = (plays: Part['plays'], level: number, pattern: string, near?: string) =>
  part(plays, level, { pattern, near });

const harbour: Section[] = [
  {
    chords: songChords,
    parts: [
      sing('recorder', 0, song),
      sing('mandolin', -9, song, { below: true }),
      keep('guitar', -4, 'b x o f x o', 'A3'),
      keep('shaker', -17, 'x - o x - o'),
    ],
  },
  {
    chords: verseChords,
    parts: [
      sing('accordion', 0, verse),
      sing('recorder', -8, verse, { shift: 12 }),
      keep('guitar', -4, 'b x o f x o', 'A3'),
      keep('bass', -6, 'b . . f . -'),
      keep('shaker', -16, 'x - o x - o'),
      keep('tambourine', -18, '- - - x - -'),
    ],
  },
  {
    chords: callChords,
    parts: [
      sing('fiddle', 0, call),
      sing('voices', -1, crew, { shift: -12 }),
      sing('accordion', -3, crew),
      keep('guitar', -4, '1 2 3 4 3 2', 'B3'),
      keep('bass', -6, 'b . . . . a'),
      keep('shaker', -18, 'x - - x - o'),
    ],
  },
  {
    chords: togetherChords,
    parts: [
      sing('fiddle', 0, together),
      sing('accordion', -2, together),
      sing('voices', -7, together, { below: true }),
      keep('strings', -9, 'x . . . . .', 'F#4'),
      keep('guitar', -4, '1 2 3 4 3 2', 'B3'),
      keep('bass', -6, 'b . . f . a'),
      keep('shaker', -17, 'x - o x - o'),
      keep('tambourine', -17, '- - - x - -'),
    ],
  },
  {
    chords: songChords,
    parts: [
      sing('accordion', 0, song),
      sing('recorder', -8, song, { shift: 12 }),
      sing('strings', -6, songUnder),
      keep('guitar', -5, 'b x o f x o', 'A3'),
      keep('bass', -5, 'b . . f . a'),
      keep('tom', -13, 'X - - o - o'),
      keep('tambourine', -15, '- - - x - o'),
    ],
  },
  {
    chords: verseChords,
    parts: [
      sing('accordion', 0, verse),
      sing('recorder', -8, verse, { shift: 12 }),
      sing('fiddle', -6, verse, { below: true }),
      sing('strings', -7, verseUnder),
      keep('guitar', -5, 'b x o f x o', 'A3'),
      keep('bass', -5, 'b . . f . a'),
      keep('tom', -12, 'X - - o - o'),
      keep('clap', -16, '- - - x - -'),
      keep('tambourine', -15, 'o - o x - o'),
    ],
  },
  {
    // The ship rocks at its rope, until someone begins anew.
    chords: 'D C G D | Bm G Em7 A7',
    parts: [
      sing(
        'recorder',
        -2,
        'F#5 . A5 F#5 . D5 | E5 . . . . . | D5 . B4 G4 . B4 | A4 . . . . . | F#5 . A5 F#5 . D5 | E5 . D5 B4 . . | G4 . B4 D5 . E5 | E5 . . C#5 . -',
      ),
      keep('guitar', -3, '1 2 3 4 3 2', 'B3'),
      keep('marimba', -9, '- 3 - - 2 -', 'D5'),
      keep('bass', -7, 'b . . . . .'),
      keep('shaker', -18, 'x - - o - o'),
    ],
  },
];

// The harbour at sunset: someone on the quay has an ocarina.
const sunset: Section[] = [
  {
    chords: 'D Bm7 D/F# A | D G A7 D',
    parts: [
      sing('ocarina', 0, song),
      keep('guitar', -1, 'b 1 2 3 2 1', 'B3'),
      keep('strings', -10, 'x . . . . .', 'A4'),
    ],
  },
];

// ---- The other islands

const ashore =
  'B5 . . A5 . . G5 . | A5 . F#5 . D5 . . - | G5 . . F#5 . . E5 . | E5 . C#5 . A4 . . - | B4 D5 . G5 . . F#5 E5 | F#5 . D5 . A4 . . - | B4 . D5 . C#5 . E5 . | D5 . . - - - - -';

// The beach: the song in four, lying in the sun.
const beach: Section[] = [
  {
    chords: 'D Bm D/F# A | D G A7 D',
    parts: [
      sing(
        'marimba',
        0,
        'F#5 . A5 . F#5 D5 . . | E5 . F#5 D5 . B4 . - | A4 . D5 . E5 F#5 . . | E5 . . - A4 B4 C#5 E5 | F#5 . A5 . F#5 D5 . . | E5 . F#5 G5 . B5 . - | A5 . F#5 . E5 C#5 . . | D5 . . - - A4 B4 D5',
      ),
      keep('ukulele', -5, 'x - o x - x o x', 'B4'),
      keep('bass', -5, 'b . . f . . b a'),
      keep('shaker', -16, 'o o x o o o x o'),
      keep('clave', -20, 'x - - x - - x - - - x - x - - -'),
    ],
  },
  {
    chords: 'G D/F# Em7 A | G D G,A7 D',
    parts: [
      sing('steelDrum', 0, ashore),
      sing('ocarina', -3, ashore),
      sing(
        'panFlute',
        -11,
        'D5 . . . . . . . | - - - - - A5 F#5 D5 | B4 . . . . . . . | - - - - - E5 F#5 G5 | B4 . . . . . . . | - - - - - F#5 E5 D5 | G4 . . . A4 . . . | F#4 . . . - A4 B4 C#5',
      ),
      keep('ukulele', -5, 'x - o x - x o x', 'B4'),
      keep('bass', -5, `${'b . . f . . b a '.repeat(6)} b . . . b . b a b . . f . . b a`),
      keep('shaker', -16, 'o o x o o o x o'),
      keep('bongo', -17, '- - x - - x x -'),
    ],
  },
];

// The jungle: the song with a raised sixth, between drops and drums.
const jungle: Section[] = [
  {
    chords: 'Dm G Dm C | Dm G C Dm',
    parts: [
      sing(
        'panFlute',
        0,
        'F5 . A5 . F5 D5 . . | E5 . F5 D5 . B4 . - | A4 . D5 . E5 F5 . . | E5 . . - G4 . C5 . | F5 . A5 . F5 D5 . . | G5 . . F5 D5 . B4 . | C5 . E5 . G5 E5 . C5 | D5 . . . - - - -',
      ),
      keep('kalimba', -4, '1 3 2 4 1 3 4 2', 'D4'),
      keep('plucked', -7, 'b - - f - - u -'),
      keep('lowBongo', -14, 'x - - x - - x -'),
      keep('bongo', -16, '- - x - o x - x'),
      keep('shaker', -18, 'o x o x'),
    ],
  },
  {
    chords: 'F C G Dm | F C G Dm',
    parts: [
      sing(
        'marimba',
        0,
        'A4 . . . G4 . F4 . | G4 . . E4 . . - - | - - - - - - - - | - - - - - - - - | A4 . C5 . A4 F4 . . | G4 . A4 G4 . E4 . - | - - - - - - - - | - - - - - - - -',
      ),
      sing(
        'panFlute',
        0,
        '- - - - - - - - | - - - - - - - - | F5 . D5 . B4 . D5 . | A5 . . F5 . D5 . . | - - - - - - - - | - - - - - - - - | B4 . D5 . F5 D5 . B4 | D5 . . . - - - -',
      ),
      keep('kalimba', -4, '1 3 2 4 1 3 4 2', 'D4'),
      keep('voices', -10, 'x . . . . . . .', 'A3'),
      keep('plucked', -7, 'b - - f - - u -'),
      keep('lowBongo', -14, 'x - - x - - x -'),
      keep('bongo', -16, '- - x - o x - x'),
      keep('woodblock', -20, '- - - - x - x -'),
      keep('shaker', -18, 'o x o x'),
    ],
  },
];

// Wreck Bay: a music box that still turns below deck.
const wrecks: Section[] = [
  {
    chords: 'Dm Bb Dm/F A | Dm Gm A7 Dm',
    parts: [
      sing(
        'musicBox',
        0,
        'F5 . A5 F5 . D5 | D5 . F5 D5 . Bb4 | A4 . D5 E5 . F5 | E5 . . C#5 . . | F5 . A5 F5 . D5 | G5 . A5 Bb5 . G5 | A5 . G5 E5 . C#5 | D5 . . . . .',
      ),
      keep('harp', -3, 'b 1 2 3 2 1', 'F4'),
      keep('strings', -9, 'x . . . . .', 'A3'),
    ],
  },
  {
    chords: 'Bb F/A Gm A | Bb F/A Gm,A7 Dm',
    parts: [
      sing(
        'cello',
        0,
        'D4 . . F4 . . | C4 . . A3 . . | Bb3 . D4 G4 . F4 | E4 . . . . . | F4 . . D4 . Bb3 | C4 . . F4 . . | G4 . F4 E4 . C#4 | D4 . . . . .',
      ),
      sing(
        'musicBox',
        -4,
        '- - - - - - | - - - F5 E5 C5 | - - - - - - | - - - A5 G5 E5 | - - - - - - | - - - C5 F5 A5 | - - - - - - | - - - A5 F5 D5',
      ),
      sing(
        'voices',
        -7,
        'F4 . . . . . | F4 . . . . . | D4 . . G4 . . | E4 . . C#4 . . | D4 . . F4 . . | F4 . . C4 . . | D4 . . C#4 . . | D4 . . . . .',
      ),
      keep('harp', -3, 'b 1 2 3 2 1', 'F4'),
    ],
  },
];

const sparks =
  'D5 . F5 A5 . F5 | D5 . . . . A4 | Bb4 . D5 F5 . D5 | Bb4 . . . . . | G4 . Bb4 D5 . G5 | F5 . D5 Bb4 . G4 | A4 . C#5 E5 . G5 | A5 . . . . . | D5 . F5 A5 . F5 | A5 . . F5 . D5 | Eb5 . G5 Bb5 . G5 | Eb5 . . . . . | D5 . G5 Bb5 . A5 | G5 . E5 C#5 . E5 | D5 . . . . . | D5 . . - - -';

// The volcano: the song grown heavy, in brass over drums.
const volcano: Section[] = [
  {
    chords: 'Dm Dm Bb Bb Gm Gm A A | Dm Dm Eb Eb Gm A Dm Dm',
    parts: [
      sing(
        'horns',
        0,
        'F4 . . A4 . . | F4 . . D4 . . | F4 . . D4 . . | Bb3 . . . . . | G4 . . Bb4 . . | A4 . G4 D4 . . | E4 . . . . . | A3 . . C#4 . . | F4 . . A4 . . | F4 . . D4 . . | Eb4 . G4 Bb4 . . | G4 . . Eb4 . . | D4 . G4 Bb4 . G4 | A4 . . E4 . C#4 | D4 . . . . . | - - - - - -',
      ),
      keep('mutedGuitar', -4, '1 - 1 2 - 1', 'E3'),
      keep('tuba', -8, 'b . - b - -'),
      keep('taiko', -9, 'X - - o - o X - o x o o'),
      keep('woodblock', -20, '- - x - - x'),
    ],
  },
  {
    chords: 'Dm Dm Bb Bb Gm Gm A A | Dm Dm Eb Eb Gm A Dm Dm',
    parts: [
      sing('accordion', 0, sparks),
      sing('xylophone', -6, sparks),
      sing(
        'horns',
        -4,
        'D4 . . . . . | - - - - - - | D4 . . . . . | - - - F4 . . | D4 . . . . . | - - - - - - | E4 . . . . . | C#4 . . E4 . . | F4 . . . . . | - - - - - - | G4 . . . . . | - - - Bb4 . . | Bb4 . . . . . | A4 . . . . . | A4 . . F4 . . | D4 . . . . .',
      ),
      keep('mutedGuitar', -4, '1 - 1 2 - 1', 'E3'),
      keep('tuba', -8, 'b . - b - -'),
      keep('taiko', -9, 'X - - o - o X - o x o o'),
      keep('tambourine', -17, '- - o x - o'),
    ],
  },
];

// ---- The fight

// Blades out: it has no beginning, so that it can break in with any of its phrases of four bars.
const fightChords = 'Dm C Bb A | Dm C Gm,A A,Dm';
const fightSong =
  'D5 D5 F5 A5 . F5 D5 . | C5 C5 E5 G5 . E5 C5 . | D5 D5 F5 Bb5 . A5 G5 F5 | E5 . C#5 . A4 . . . | D5 D5 F5 A5 . F5 D5 . | E5 E5 G5 C6 . G5 E5 . | Bb5 . A5 G5 A5 . G5 E5 | E5 . C#5 . D5 . . -';
const fightAnswer =
  '- - - - - - - - | - - - - - - - - | Bb5 . A5 G5 . F5 D5 . | A5 . . . F5 . D5 . | - - - - - - - - | - - - - - - - - | A5 . G5 E5 . C#5 E5 . | A5 . . . A4 B4 C#5 E5';
const chase =
  'F5 . . . D5 . F5 . | G5 . . . E5 . C5 . | A5 . . . E5 . C5 . | F5 . . E5 D5 . . . | Bb5 . . . F5 . D5 . | G5 . . . E5 . G5 . | A5 . . . . . E5 . | C#5 . E5 . A5 . . -';
const riff = 'D4 D4 F4 D4 A4 . F4 . | D4 D4 F4 D4 Bb4 . A4 . | D4 D4 F4 D4 Bb4 A4 F4 D4 | E4 . C#4 . A4 B4 C#5 .';
const beat = [keep('kick', -9, 'X - - x X - - -'), keep('snare', -11, '- - X - - - X o'), keep('hat', -19, 'x o x o')];
const fight: Section[] = [
  {
    chords: fightChords,
    parts: [
      sing('accordion', 0, fightSong),
      sing('mandolin', -3, fightSong),
      sing('fiddle', -8, fightSong, { below: true }),
      keep('guitar', -5, 'x - x o x - x x', 'D4'),
      keep('bass', -4, 'b b - b b - f a'),
      sing('crash', -14, `D2 ${'- '.repeat(63)}`),
      ...beat,
    ],
  },
  {
    chords: 'F C Gm Dm | F C A A7',
    parts: [
      sing(
        'trumpet',
        0,
        'A4 . . F4 . . C5 . | G4 . . E4 . . . - | - - - - - - - - | - - - - - - - - | A4 . . C5 . . A4 . | G4 . . E4 . . . - | - - - - - - - - | A4 . . . . . . .',
      ),
      sing('accordion', 0, fightAnswer),
      sing('mandolin', -4, fightAnswer),
      keep('quickStrings', -9, 'x . . x . . x .', 'A4'),
      keep('guitar', -5, 'x - x o x - x x', 'D4'),
      keep('bass', -4, 'b b - b b - f a'),
      ...beat,
    ],
  },
  {
    chords: 'Dm Dm Bb A',
    parts: [
      sing('accordion', 0, riff),
      sing('trombone', -1, riff),
      keep('bass', -4, 'b b - b b - f a'),
      keep('clap', -13, '- - x - - - x -'),
      keep('kick', -8, 'X - - x X - - -'),
      keep('tom', -13, '- - - - - o x X'),
    ],
  },
  {
    // Long notes over running ones: a breath, though nobody stands still.
    chords: 'Bb C Am Dm | Bb C A A7',
    parts: [
      sing('fiddle', 0, chase),
      sing('recorder', -6, chase, { shift: 12 }),
      sing(
        'horns',
        -4,
        'D4 . . . F4 . . . | E4 . . . G4 . . . | E4 . . . A4 . . . | A4 . . . F4 . A4 . | D4 . . . F4 . Bb4 . | E4 . . . G4 . C5 . | C#5 . . . A4 . . . | G4 . . . E4 . C#4 .',
      ),
      keep('mandolin', -8, '1 2 3 2 4 3 2 3', 'A4'),
      keep('guitar', -6, 'x - x o x - x x', 'D4'),
      keep('bass', -4, 'b b - b b - f a'),
      keep('kick', -9, 'X - - - X - - -'),
      keep('snare', -13, '- - - - X - - o'),
      keep('hat', -19, 'x o x o'),
    ],
  },
];

// Something big comes out of the sea.
const boss: Section[] = [
  {
    chords: 'Dm Dm Eb Dm | Gm Dm Eb A',
    parts: [
      sing(
        'brass',
        0,
        'D4 . . . F4 . . . | A4 . . . . . F4 . | G4 . . . Bb4 . . . | A4 . . . . . . . | Bb4 . . A4 . . G4 . | A4 . . F4 . . D4 . | Eb4 . . G4 . . Bb4 . | A4 . . . C#5 . . .',
      ),
      keep('mutedGuitar', -4, '1 1 - 1 2 - 1 1', 'E3'),
      keep('tuba', -7, 'b . . b . . b -'),
      keep('taiko', -8, 'X - - x - - x o X - - x - x x x'),
      keep('timpani', -10, 'b - - - - - - - - - - - b - b -'),
    ],
  },
  {
    chords: 'Dm Bb Gm A | Bb Eb A A7',
    parts: [
      sing(
        'choir',
        0,
        'D5 . . . A4 . . . | Bb4 . . . F4 . . . | G4 . . . D5 . . . | C#5 . . . . . . . | D5 . . . F5 . . . | Eb5 . . . Bb4 . . . | A4 . . C#5 . . E5 . | E5 . . . . . C#5 .',
      ),
      sing(
        'brass',
        -3,
        'D4 . . - A3 . . . | D4 . . - Bb3 . . . | D4 . . - G4 . . . | E4 . . . C#4 . . . | F4 . . - D4 . . . | G4 . . - Eb4 . . . | E4 . . . . . . . | A4 . G4 . E4 . C#4 .',
      ),
      keep('mutedGuitar', -4, '1 1 - 1 2 - 1 1', 'E3'),
      keep('tuba', -7, 'b . . b . . b -'),
      keep('taiko', -8, 'X - - x - - x o X - - x - x x x'),
      keep('crash', -16, `x ${'- '.repeat(31)}`),
      keep('bells', -14, 'u . . . . . . .'),
    ],
  },
];

// ---- What is played once

const victory: Section[] = [
  {
    chords: 'D G A D',
    parts: [
      sing('trumpet', 0, 'F#4 . A4 F#4 . A4 | B4 . . D5 . B4 | A4 . B4 C#5 . E5 | D5 . . . . .'),
      sing('accordion', -4, 'F#5 . A5 F#5 . A5 | B5 . . D6 . B5 | A5 . B5 C#6 . E6 | D6 . . . . .', { below: true }),
      sing('glockenspiel', -8, '- - - - - - | - - - - - - | - - - - - - | D6 F#6 A6 D6 . .'),
      keep('quickStrings', -7, 'x . . x . .', 'A4'),
      keep('bass', -5, 'b . . f . .'),
      keep('snare', -13, 'x - o x o o'),
      sing('crash', -12, '- - - - - - | - - - - - - | - - - - - - | D2 . . . . .'),
    ],
  },
];

// No scolding: the song sits down, and its end stays open.
const defeat: Section[] = [
  {
    chords: 'Bm G Em7 D/A,A',
    parts: [
      sing('clarinet', 0, 'F#4 . A4 F#4 . D4 | E4 . D4 B3 . . | G4 . F#4 E4 . D4 | E4 . . . . .', { shift: 12 }),
      keep('guitar', -5, 'b 1 2 3 . .', 'B3'),
      keep('strings', -8, 'x . . x . .', 'A3'),
    ],
  },
];

/** The tunes by the names that the game asks for. */
export const tunes: Record<string, Tune> = {
  dh: { bar: 6, beat: 3, beatsPerMinute: 98, lilt: 0.1, sections: harbour },
  denglu: { bar: 6, beat: 3, beatsPerMinute: 60, room: 0.7, sections: sunset },
  haitan: { bar: 8, beat: 2, beatsPerMinute: 114, lilt: 0.12, sections: beach },
  conglin: { bar: 8, beat: 2, beatsPerMinute: 115, lilt: 0.08, room: 0.7, sections: jungle },
  chenchuan: { bar: 6, beat: 3, beatsPerMinute: 56, room: 1, sections: wrecks },
  huoshan: { bar: 6, beat: 3, beatsPerMinute: 120, room: 0.7, sections: volcano },
  zhandou: { bar: 8, beat: 2, beatsPerMinute: 160, room: 0.35, sections: fight },
  boss: { bar: 8, beat: 2, beatsPerMinute: 132, room: 0.7, sections: boss },
  shengli: { bar: 6, beat: 3, beatsPerMinute: 132, once: true, sections: victory },
  shibai: { bar: 6, beat: 3, beatsPerMinute: 96, once: true, room: 0.7, sections: defeat },
};
