import type { Effect } from './effect';
import { flash, type Layer, pop, spray } from './layers';

const dust: Layer[] = spray('smoke', 6, { to: 460, reach: 60, arc: [180, 360], scale: 0.5 });

/** Shown once where something happens: `spine/effect/<name>.sk`. Their origin is the body of the one who is hit. */
export const blows = {
  hit: {
    duration: 360,
    layers: [
      flash('gold', 0, 300, 1.1),
      spray('spark', 6, { to: 340, reach: 58, scale: 0.8 }),
      flash('spark', 0, 260, 2.2),
    ],
  },
  slash: {
    duration: 380,
    layers: [
      flash('slash', 0, 340, 1.3, { angle: -14 }),
      flash('slash', 70, 380, 1.2, { angle: 150 }),
      spray('spark', 5, { from: 60, to: 380, reach: 66, scale: 0.6 }),
    ],
  },
  boom: {
    duration: 760,
    layers: [
      spray('soot', 7, { from: 60, to: 760, reach: 74, scale: 0.9, fall: -26 }),
      flash('red', 0, 460, 2.4),
      flash('gold', 0, 320, 1.9),
      flash('ring-red', 40, 480, 1.5),
      spray('flame', 6, { from: 30, to: 520, reach: 66, scale: 0.55 }),
    ],
  },
  fire: {
    duration: 840,
    layers: [
      flash('red', 0, 780, 1.6, { y: 6 }),
      spray('flame', 5, { to: 820, reach: 56, arc: [-150, -30], scale: 0.9, fall: -20 }),
      flash('ring-red', 0, 420, 1),
    ],
  },
  ice: {
    duration: 860,
    layers: [
      flash('blue', 0, 700, 1.7),
      spray('shard', 7, { to: 820, reach: 62, scale: 0.8, turn: 40 }),
      flash('ring-blue', 0, 460, 1.2),
      spray('snow', 4, { from: 120, to: 860, reach: 76, arc: [-160, -20], scale: 0.7 }),
    ],
  },
  thunder: {
    duration: 540,
    layers: [
      flash('blue', 40, 520, 1.9),
      {
        part: 'bolt',
        y: -70,
        steps: [
          [0, { alpha: 0, scaleY: 0.2, y: -60 }, 'linear'],
          [70, { alpha: 1 }, 'hold'],
          [150, { alpha: 0.2 }, 'hold'],
          [200, { alpha: 1, scaleX: -1 }, 'linear'],
          [420, { alpha: 0, scaleX: -1 }],
        ],
      },
      spray('spark', 7, { from: 70, to: 480, reach: 72, scale: 0.8 }),
    ],
  },
  poison: {
    duration: 900,
    layers: [
      flash('green', 0, 760, 1.5),
      spray('bubble', 8, { to: 880, reach: 58, arc: [-170, -10], fall: -20 }),
      spray('skull', 1, { from: 120, to: 860, reach: 50, arc: [-90, -90] }),
    ],
  },
  water: {
    duration: 800,
    layers: [
      flash('blue', 0, 520, 1.5),
      flash('ring-blue', 0, 520, 1.3),
      spray('drop', 9, { to: 780, reach: 84, arc: [-165, -15], fall: 70, scale: 0.8 }),
    ],
  },
  /** Something heavy falls into the sea. */
  splash: {
    duration: 900,
    size: [140, 220],
    layers: [
      spray('smoke', 9, { to: 620, reach: 110, arc: [-172, -8], scale: 0.9, fall: 20 }),
      spray('drop', 12, { from: 30, to: 880, reach: 190, arc: [-150, -30], fall: 170, turn: 40 }),
      spray('drop', 7, { from: 120, to: 860, reach: 120, arc: [-125, -55], fall: 120, scale: 0.7 }),
    ],
  },
  magic: {
    duration: 640,
    layers: [
      flash('purple', 0, 600, 1.8),
      flash('ring-purple', 0, 460, 1.2),
      spray('spark', 8, { to: 620, reach: 72, turn: 90 }),
    ],
  },
  dust: { duration: 460, layers: [dust] },
  heal: {
    duration: 1000,
    layers: [
      flash('green', 0, 900, 1.7),
      flash('ring-green', 0, 600, 1.2, { y: 40, flat: true }),
      spray('plus', 6, { to: 980, reach: 62, arc: [-160, -20], fall: -30 }),
    ],
  },
  buff: {
    duration: 940,
    layers: [
      flash('gold', 0, 860, 1.7),
      flash('ring-gold', 0, 600, 1.2, { y: 40, flat: true }),
      spray('up', 5, { to: 920, reach: 66, arc: [-135, -45], fall: -30 }),
    ],
  },
  coins: {
    duration: 980,
    layers: [
      flash('gold', 0, 700, 1.5),
      spray('coin', 9, { to: 960, reach: 92, arc: [-160, -20], fall: 90, turn: 220 }),
      spray('spark', 5, { to: 600, reach: 60 }),
    ],
  },
  // The next ones stand on the ground.
  levelup: {
    duration: 1500,
    size: [80, 200],
    layers: [
      flash('pillar-gold', 0, 1300, 1.2),
      flash('ring-gold', 0, 700, 1.2, { flat: true }),
      flash('ring-gold', 240, 940, 1.4, { flat: true }),
      spray('up', 3, { from: 120, to: 1400, reach: 150, arc: [-110, -70] }),
      spray('star', 8, { from: 60, to: 1300, reach: 120, arc: [-160, -20], fall: 30, turn: 120, scale: 0.7 }),
    ],
  },
  rebirth: {
    duration: 1500,
    size: [80, 200],
    layers: [
      flash('pillar-blue', 0, 1400, 1.1),
      pop('halo', 200, 1480, { y: -176 }),
      spray('feather', 8, { from: 80, to: 1450, reach: 120, arc: [-165, -15], fall: 60, turn: 160 }),
      flash('ring-blue', 0, 800, 1.3, { flat: true }),
    ],
  },
  puff: {
    duration: 620,
    layers: [
      spray('smoke', 9, { to: 600, reach: 52, scale: 0.85, fall: -16, y: -50 }),
      flash('white', 0, 300, 1.2, { y: -50 }),
    ],
  },
} satisfies Record<string, Effect>;
