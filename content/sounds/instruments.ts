export interface Instrument {
  /** Its place in the sound font, as General MIDI counts from 0. */
  program: number;
  bank?: number;
  /** A drum: the key that strikes it. */
  key?: number;
  /** Seconds by which a slow one begins before the beat. */
  early?: number;
  /** Its chords are strummed, string after string. */
  strums?: boolean;
  /** Played through a hot amplifier, which adds overtones: by them one hears a bass from a phone's speaker. */
  grit?: number;
  /** Seconds that it rings on after its note. */
  ring?: number;
}

const drum = (key: number, program = 0): Instrument => ({ program, key, ring: 0.5 });

const all = {
  accordion: { program: 21, early: 0.02 },
  guitar: { program: 24, strums: true, ring: 0.5 },
  ukulele: { program: 24, strums: true, bank: 8, ring: 0.2 },
  mutedGuitar: { program: 28, ring: 0.1 },
  mandolin: { program: 25, strums: true, bank: 16, ring: 0.2 },
  bass: { program: 32, grit: 9, ring: 0.05 },
  fiddle: { program: 110, early: 0.02 },
  strings: { program: 49, early: 0.09, ring: 0.1 },
  quickStrings: { program: 48, early: 0.03 },
  plucked: { program: 45, ring: 0.2 },
  cello: { program: 42, early: 0.05 },
  harp: { program: 46, strums: true, ring: 1 },
  recorder: { program: 74, early: 0.02 },
  panFlute: { program: 75, early: 0.03 },
  ocarina: { program: 79, early: 0.03 },
  clarinet: { program: 71, early: 0.03 },
  trumpet: { program: 56, early: 0.01 },
  trombone: { program: 57, early: 0.02 },
  horns: { program: 60, early: 0.04 },
  brass: { program: 61, early: 0.02 },
  tuba: { program: 58, grit: 7, early: 0.02 },
  choir: { program: 52, early: 0.08, ring: 0.1 },
  voices: { program: 53, early: 0.08, ring: 0.1 },
  marimba: { program: 12, ring: 0.5 },
  xylophone: { program: 13, ring: 0.3 },
  kalimba: { program: 108, ring: 0.6 },
  steelDrum: { program: 114, ring: 0.3 },
  glockenspiel: { program: 9, ring: 1 },
  celesta: { program: 8, ring: 1 },
  musicBox: { program: 10, ring: 1 },
  bells: { program: 14, ring: 1.5 },
  timpani: { program: 47, ring: 0.8 },
  taiko: { program: 116, grit: 5, ring: 0.8 },
  woodblock: { program: 115, ring: 0.2 },

  kick: { ...drum(36), grit: 5 },
  snare: drum(38, 40),
  clap: drum(39),
  hat: drum(42),
  tom: { ...drum(45), grit: 5 },
  crash: drum(49),
  tambourine: drum(54),
  splash: drum(55),
  bongo: drum(60),
  lowBongo: drum(61),
  shaker: drum(70),
  clave: drum(75),
  triangle: drum(81),
  sleighBells: drum(83),
} satisfies Record<string, Instrument>;

export type InstrumentName = keyof typeof all;
export const instruments: Record<InstrumentName, Instrument> = all;
