import type { InstrumentName } from './instruments';

/** What all layers share. */
interface Placed {
  /** Seconds after the effect's start. */
  at?: number;
  /** In decibels, beside the other layers. */
  level?: number;
}

/** Notes of an instrument, so many seconds one after another; each rings on. */
export interface Struck extends Placed {
  plays: InstrumentName;
  notes: string;
  every?: number;
  length?: number;
}

/** A tone that slides between two pitches, or air that rushes between them (in Hz), and dies away. */
export interface Made extends Placed {
  makes: 'tone' | 'air';
  from: number;
  to: number;
  seconds: number;
  /** Until it is loudest. */
  attack?: number;
}

export interface Effect {
  /** How loud the loudest tenth of a second is, in LUFS. The music keeps to -18 on the whole. */
  loudness: number;
  /** Longest time; the end is faded. */
  seconds: number;
  layers: (Struck | Made)[];
}

const play = (plays: Struck['plays'], notes: string, more: Omit<Struck, 'plays' | 'notes'> = {}): Struck => ({
  plays,
  notes,
  ...more,
});
const make =
  (makes: Made['makes']) =>
  (from: number, to: number, seconds: number, more: Placed & { attack?: number } = {}): Made => ({
    makes,
    from,
    to,
    seconds,
    ...more,
  });
const tone = make('tone');
const air = make('air');

// The hand on the screen touches wood, what one gets rings, and the fight has weight. Tuned notes keep to D, A and E:
// they fit every tune. The more often something is heard, the softer it is. In an hour of play there are some 3,400 light
// blows, 1,000 coins, 600 shots and 200 critical blows, but only 60 rewards.
const family =
  (loudness: number) =>
  (seconds: number, ...layers: Effect['layers']): Effect => ({ loudness, seconds, layers });
const often = family(-19);
const usual = family(-17);
const seldom = family(-14);
const rare = family(-13);
const far = family(-22);

export const effects: Record<string, Effect> = {
  // ---- the hand on the screen
  Click: usual(0.11, play('marimba', 'D5'), tone(1500, 700, 0.03, { level: -6 })),
  tab: usual(0.11, play('marimba', 'A5'), tone(2200, 1300, 0.02, { level: -3 })),
  open: usual(0.24, play('marimba', 'D5 A5', { every: 0.055 }), air(700, 2600, 0.16, { attack: 0.07, level: -8 })),
  close: usual(0.22, play('marimba', 'A5 D5', { every: 0.055 }), air(2400, 600, 0.15, { attack: 0.03, level: -8 })),
  tip: usual(0.3, play('celesta', 'D6'), play('marimba', 'D5', { level: -6 })),
  message: usual(0.45, play('kalimba', 'A5 D6 E6', { every: 0.08 }), play('celesta', 'A6', { at: 0.16, level: -8 })),
  refuse: usual(
    0.26,
    play('marimba', 'A4 E4', { every: 0.1 }),
    play('mutedGuitar', 'A3 E3', { every: 0.1, length: 0.05, level: -7 }),
  ),

  // ---- games of chance
  ratchet: often(0.07, play('woodblock', 'A4'), tone(2600, 1500, 0.02, { level: -8 })),
  crank: usual(
    0.5,
    play('woodblock', 'D4 D4 E4 E4 A4', { every: 0.08 }),
    air(500, 1400, 0.4, { attack: 0.2, level: -8 }),
  ),
  capsule: usual(0.45, tone(900, 240, 0.16), play('marimba', 'D5 A4 D4', { at: 0.1, every: 0.09 })),
  firework: rare(
    3.4,
    tone(500, 2300, 0.4, { level: -14 }),
    ...[0.4, 0.9, 1.3, 1.7, 2.4].map((at, index) =>
      air(2800 - 200 * index, 240, 0.8, { at, level: index % 2 ? -6 : -2 }),
    ),
    play('celesta', 'D6 A6 E6 A5 D6 A6 D7', { at: 0.6, every: 0.32, level: -10 }),
  ),

  // ---- what one gets
  // Five of them fall out of a monster: each rings higher than the last, up to an octave.
  coin: often(
    0.3,
    play('celesta', 'A5 D6', { every: 0.05 }),
    play('glockenspiel', 'A5 D6', { every: 0.05, level: -6 }),
  ),
  item: usual(0.4, tone(480, 960, 0.07, { level: -4 }), play('harp', 'D5 A5 D6', { every: 0.045, at: 0.02 })),
  reward: rare(
    0.9,
    play('harp', 'D5 E5 A5 D6 E6 A6', { every: 0.05 }),
    play('glockenspiel', 'D6 A6', { every: 0.15, at: 0.15, level: -4 }),
    play('sleighBells', 'D2', { at: 0.25, level: -12 }),
  ),
  chest: rare(
    0.95,
    play('clave', 'D2', { level: -5 }),
    tone(300, 160, 0.12, { level: -3 }),
    air(420, 1500, 0.22, { at: 0.05, attack: 0.12, level: -8 }),
    play('harp', 'A4 D5 E5 A5 D6 E6', { every: 0.04, at: 0.2 }),
    play('glockenspiel', 'A6', { at: 0.45, level: -6 }),
  ),
  unlock: rare(
    0.6,
    play('clave', 'D2 D2', { every: 0.07, level: -4 }),
    tone(3400, 3380, 0.1, { at: 0.07, level: -10 }),
    play('celesta', 'A5 D6', { every: 0.08, at: 0.14 }),
    play('glockenspiel', 'A5 D6', { every: 0.08, at: 0.14, level: -8 }),
  ),
  forge: rare(
    0.5,
    play('bells', 'A4'),
    tone(1760, 1755, 0.35, { level: -4 }),
    tone(2637, 2630, 0.25, { level: -8 }),
    air(4000, 2000, 0.04, { level: -2 }),
  ),
  levelUp: rare(
    1.5,
    play('trumpet', 'A4 D5 A5', { every: 0.13, length: 0.12 }),
    play('horns', 'D4 A4 D5', { every: 0.13, length: 0.5, level: -5 }),
    play('harp', 'D5 E5 A5 D6 E6 A6', { every: 0.05, at: 0.26, level: -3 }),
    play('splash', 'D2', { at: 0.26, level: -10 }),
  ),
  // One of these answers each step of growth. The first is heard again and again, a little higher each time.
  grow: usual(
    0.42,
    play('harp', 'D5 A5 D6', { every: 0.035 }),
    play('glockenspiel', 'D6', { at: 0.07, level: -5 }),
    tone(520, 1180, 0.09, { level: -8 }),
  ),
  gear: rare(
    0.45,
    play('clave', 'D2', { level: -6 }),
    play('bells', 'D4', { at: 0.03, level: -3 }),
    tone(1175, 1170, 0.25, { at: 0.03, level: -9 }),
    play('harp', 'A5 D6', { every: 0.05, at: 0.1, level: -4 }),
  ),
  skill: rare(
    1,
    air(500, 5200, 0.34, { attack: 0.26, level: -9 }),
    play('celesta', 'D5 A5 D6 E6 A6', { every: 0.055 }),
    play('horns', 'D4 A4', { every: 0.01, at: 0.26, length: 0.4, level: -4 }),
    play('glockenspiel', 'D6 A6', { every: 0.07, at: 0.28, level: -4 }),
  ),
  star: rare(
    1.35,
    air(600, 5600, 0.2, { attack: 0.16, level: -9 }),
    play('celesta', 'D5', { level: -4 }),
    play('trumpet', 'D5 E5 A5', { every: 0.13, length: 0.12 }),
    play('horns', 'D4 A4 D5', { every: 0.01, at: 0.26, length: 0.5, level: -4 }),
    play('taiko', 'D3', { at: 0.26, level: -6 }),
    play('glockenspiel', 'A5 D6 E6 A6 D7', { every: 0.06, at: 0.28, level: -4 }),
  ),
  hatch: rare(
    1.35,
    play('clave', 'D2 D2 D2', { every: 0.15, level: -5 }),
    play('snare', 'D2', { at: 0.46, level: -10 }),
    play('harp', 'A4 D5 E5 A5 D6 E6 A6', { every: 0.035, at: 0.46 }),
    tone(1900, 2700, 0.09, { at: 0.72, attack: 0.03, level: -3 }),
    tone(2100, 3000, 0.12, { at: 0.86, attack: 0.03, level: -3 }),
    play('glockenspiel', 'D6 A6', { every: 0.1, at: 0.6, level: -5 }),
  ),
  saddle: rare(
    1.25,
    play('woodblock', 'D4 D4 A4', { every: 0.08, level: -4 }),
    play('taiko', 'D3', { at: 0.2, level: -5 }),
    play('horns', 'A4 D5', { every: 0.13, at: 0.2, length: 0.4, level: -3 }),
    play('trumpet', 'D5 A5', { every: 0.13, at: 0.2, length: 0.3, level: -2 }),
    play('harp', 'D5 E5 A5 D6 E6 A6', { every: 0.05, at: 0.36, level: -4 }),
  ),
  place: rare(
    0.6,
    play('taiko', 'D3', { level: -4 }),
    play('marimba', 'D4 A4 D5', { every: 0.05, at: 0.02 }),
    play('glockenspiel', 'A5 D6', { every: 0.07, at: 0.12, level: -5 }),
  ),
  leaf: rare(
    0.5,
    play('kalimba', 'D5 A5', { every: 0.06 }),
    play('celesta', 'D6 A6', { every: 0.06, at: 0.05, level: -4 }),
    air(2600, 6000, 0.16, { attack: 0.08, level: -14 }),
  ),
  newHero: rare(
    2,
    play('snare', 'D2 D2 D2 D2 D2 D2 D2 D2', { every: 0.055, level: -9 }),
    air(500, 4000, 0.46, { attack: 0.42, level: -10 }),
    play('trumpet', 'D5 A5', { every: 0.16, at: 0.46, length: 0.6 }),
    play('choir', 'A4 D5', { every: 0.01, at: 0.46, length: 0.9, level: -4 }),
    play('taiko', 'D3', { at: 0.46, level: -5 }),
    play('crash', 'D2', { at: 0.46, level: -9 }),
    play('glockenspiel', 'D6 E6 A6 D7', { every: 0.07, at: 0.66, level: -6 }),
  ),

  // ---- the fight
  slash: often(0.2, air(1300, 5200, 0.16, { attack: 0.03 }), tone(3600, 3300, 0.09, { at: 0.03, level: -14 })),
  arrow: usual(0.2, air(4800, 1800, 0.1, { attack: 0.02 }), play('woodblock', 'D5', { at: 0.09, level: -4 })),
  shot: usual(0.32, air(3200, 350, 0.22), tone(420, 90, 0.13, { level: -2 }), play('snare', 'D2', { level: -6 })),
  hit: often(0.16, tone(420, 170, 0.13), air(2200, 700, 0.05, { level: -4 }), play('bongo', 'D2', { level: -4 })),
  hitHeavy: usual(
    0.4,
    tone(620, 130, 0.2),
    air(2600, 420, 0.16, { level: 1 }),
    play('taiko', 'D4', { level: -5 }),
    play('snare', 'D2', { level: -5 }),
  ),
  critical: seldom(
    0.6,
    tone(700, 140, 0.22),
    air(3200, 450, 0.18, { level: 1 }),
    play('taiko', 'D4', { level: -6 }),
    play('bells', 'A5', { level: -4 }),
    tone(4400, 4380, 0.3, { level: -10 }),
  ),
  shield: usual(
    0.45,
    play('bells', 'D4', { level: -2 }),
    tone(1870, 1860, 0.25, { level: -7 }),
    air(1600, 700, 0.05),
    play('woodblock', 'D4', { level: -6 }),
  ),
  freeze: usual(
    0.65,
    play('celesta', 'E7 A6 D7 E6 A6', { every: 0.045 }),
    play('triangle', 'D2', { level: -9 }),
    air(7000, 2600, 0.4, { attack: 0.03, level: -8 }),
  ),
  fire: usual(
    0.65,
    air(350, 1700, 0.55, { attack: 0.09 }),
    air(2600, 900, 0.25, { level: -6 }),
    tone(260, 110, 0.3, { level: -6 }),
  ),
  magic: usual(
    0.6,
    tone(440, 1320, 0.3, { attack: 0.08, level: -7 }),
    play('celesta', 'A5 D6 E6 A6', { every: 0.05 }),
    air(1500, 5000, 0.3, { attack: 0.15, level: -12 }),
  ),
  heal: usual(
    0.95,
    play('harp', 'D5 E5 A5 D6', { every: 0.07 }),
    play('voices', 'A4 D5', { every: 0.01, length: 0.5, level: -3 }),
    play('celesta', 'A6', { at: 0.28, level: -8 }),
  ),
  boom: seldom(0.95, tone(480, 60, 0.5), air(2600, 260, 0.8, { level: 3 }), play('taiko', 'D3', { level: -5 })),
  dead: seldom(
    0.6,
    tone(520, 260, 0.08, { level: -4 }),
    play('clarinet', 'A4 E4 D4', { every: 0.11, length: 0.09 }),
    tone(420, 140, 0.3, { at: 0.22, level: -4 }),
  ),
  monsterDead: usual(
    0.36,
    tone(620, 110, 0.22),
    air(1100, 350, 0.25, { attack: 0.02, level: -3 }),
    play('bongo', 'D2', { at: 0.16, level: -8 }),
  ),

  // ---- the islands
  step: far(0.07, air(1000, 550, 0.045), tone(260, 170, 0.03, { level: -4 })),
  teleport: rare(
    0.75,
    tone(300, 1500, 0.45, { attack: 0.25, level: -6 }),
    play('harp', 'D4 A4 D5 E5 A5 D6 E6 A6', { every: 0.045 }),
    air(800, 5000, 0.5, { attack: 0.35, level: -9 }),
  ),
  wave: far(1.5, air(420, 1500, 1.4, { attack: 0.55 }), air(2600, 1200, 1, { at: 0.4, attack: 0.3, level: -8 })),
};
