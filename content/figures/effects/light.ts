// The pictures of which all effects are made: light, smoke, sparks and small signs. They lie in two atlases.

import { clay, disc, line, shape } from '../figure/clay';
import { colours } from '../figure/colours';
import type { PartSheet } from '../figure/Figure';
import { emojiShape, type Part } from '../figure/Part';
import { quavers } from '../person/tools';

const centred = (width: number, height: number, shapes: string, defs = ''): Part => ({
  box: [-width / 2, -height / 2, width, height],
  shapes,
  defs,
});

const blurred = (strength: number) =>
  `<filter id="soft" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="${strength}"/></filter>`;

const glow = (core: string, colour: string): Part => ({
  box: [-64, -64, 128, 128],
  soft: true,
  shapes: disc(0, 0, 62, 'url(#glow)'),
  defs: `<radialGradient id="glow"><stop offset="0" stop-color="${core}"/><stop offset=".35" stop-color="${colour}" stop-opacity=".65"/><stop offset="1" stop-color="${colour}" stop-opacity="0"/></radialGradient>`,
});

const ring = (colour: string) =>
  centred(
    150,
    150,
    `<circle r="60" fill="none" stroke="${colour}" stroke-width="13" filter="url(#soft)"/><circle r="60" fill="none" stroke="#fff" stroke-width="4"/>`,
    blurred(3),
  );

/** Stands on (0, 0) and reaches up. */
const pillar = (colour: string): Part => ({
  box: [-56, -300, 112, 306],
  shapes: `<path d="M-40 0Q0 14 40 0L30 -300H-30Z" fill="url(#side)" mask="url(#fade)"/>`,
  defs: `<linearGradient id="side"><stop offset="0" stop-color="${colour}" stop-opacity="0"/><stop offset=".3" stop-color="${colour}"/><stop offset=".5" stop-color="#fff"/><stop offset=".7" stop-color="${colour}"/><stop offset="1" stop-color="${colour}" stop-opacity="0"/></linearGradient>
    <linearGradient id="up" x1="0" y1="1" x2="0" y2="0"><stop offset="0" stop-color="#fff"/><stop offset="1" stop-color="#000"/></linearGradient><mask id="fade" maskUnits="userSpaceOnUse" x="-60" y="-300" width="120" height="320"><rect x="-60" y="-300" width="120" height="320" fill="url(#up)"/></mask>`,
});

const arrowUp = (colour: string) =>
  centred(
    44,
    52,
    clay(2, shape('M0 -22L19 0H9V21H-9V0H-19Z', colour, 'stroke="#fff" stroke-width="2.5" stroke-linejoin="round"')),
  );

const emoji = async (sign: string, size: number, angle = 0) =>
  centred(size + 8, size + 8, await emojiShape(sign, size, 0, 0, angle));

/** Soft pictures, kept coarse. */
export const glowSheet: PartSheet = {
  path: 'glow',
  resolution: 0.75,
  parts: {
    gold: glow('#fffbe0', '#ffc93a'),
    white: glow('#ffffff', '#ffffff'),
    blue: glow('#f0fcff', '#3fb4ff'),
    purple: glow('#fbefff', '#a45cff'),
    red: glow('#fff0e0', '#ff5a36'),
    green: glow('#f5ffe6', '#58d84a'),
    'ring-gold': ring('#ffc93a'),
    'ring-blue': ring('#46c0ff'),
    'ring-red': ring('#ff6a3d'),
    'ring-green': ring('#6be05a'),
    'ring-purple': ring('#b06bff'),
    'pillar-gold': pillar('#ffce4a'),
    'pillar-blue': pillar('#54c4ff'),
    'pillar-purple': pillar('#b578ff'),
    'pillar-red': pillar('#ff7a5c'),
  },
};

export const light = async (): Promise<PartSheet> => ({
  path: 'light',
  parts: {
    spark: centred(48, 48, shape('M0 -23Q2 -2 23 0Q2 2 0 23Q-2 2 -23 0Q-2 -2 0 -23Z', '#fffbe0')),
    star: centred(
      56,
      56,
      clay(
        2,
        shape(
          'M0 -25L7.500 -9L25 -7L12 5L15 22L0 13.500L-15 22L-12 5L-25 -7L-7.500 -9Z',
          colours.gold,
          'stroke="#fff3b0" stroke-width="2" stroke-linejoin="round"',
        ),
      ),
    ),
    smoke: centred(
      76,
      72,
      clay(4, disc(-13, 7, 21, '#f3ece4') + disc(13, 9, 19, '#f3ece4') + disc(2, -10, 23, '#f3ece4')),
    ),
    soot: centred(
      76,
      72,
      clay(4, disc(-13, 7, 21, '#7d7385') + disc(13, 9, 19, '#7d7385') + disc(2, -10, 23, '#7d7385')),
    ),
    flame: centred(
      64,
      84,
      shape('M0 -40Q26 -12 26 12Q26 38 0 38Q-26 38 -26 12Q-26 0 -16 -10Q-12 0 -6 0Q-10 -20 0 -40Z', 'url(#fire)') +
        shape('M1 -6Q14 8 13 20Q12 34 0 34Q-13 34 -13 20Q-12 10 1 -6Z', '#fff3a8'),
      '<linearGradient id="fire" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#ff5a2b"/><stop offset="1" stop-color="#ffc03a"/></linearGradient>',
    ),
    shard: centred(
      40,
      76,
      clay(2, shape('M0 -36L15 -6L7 34H-7L-15 -6Z', '#a9e8ff')) + shape('M-3 -26L-9 -6L-4 20Z', '#fff', 'opacity=".8"'),
    ),
    bolt: centred(
      80,
      190,
      shape(
        'M10 -92L-30 4H-4L-20 92L34 -20H6L30 -92Z',
        '#fff6b0',
        'stroke="#ffc93a" stroke-width="5" stroke-linejoin="round"',
      ),
    ),
    bubble: centred(
      44,
      44,
      disc(0, 0, 19, '#a8f060', 'fill-opacity=".55" stroke="#d8ff9a" stroke-width="3"') +
        disc(-6, -7, 5, '#fff', 'opacity=".9"'),
    ),
    drop: centred(36, 48, clay(2, shape('M0 -21Q16 0 15 8A15 15 0 0 1 -15 8Q-16 0 0 -21Z', '#5cc9f7'))),
    plus: centred(
      40,
      40,
      clay(
        2,
        shape(
          'M-6 -17H6V-6H17V6H6V17H-6V6H-17V-6H-6Z',
          '#5fdc4c',
          'stroke="#eaffd8" stroke-width="2.5" stroke-linejoin="round"',
        ),
      ),
    ),
    up: arrowUp('#ffb52e'),
    'up-blue': arrowUp('#46b3f2'),
    down: arrowUp('#9b5cf0'),
    slash: {
      box: [-64, -64, 128, 128],
      shapes: `<g filter="url(#soft)" opacity=".9">${shape('M26 -52Q-30 -50 -44 0Q-50 34 -26 54Q-34 26 -22 0Q-8 -34 26 -52Z', '#8fdcff')}</g>${shape('M26 -52Q-30 -50 -44 0Q-50 34 -26 54Q-34 26 -22 0Q-8 -34 26 -52Z', '#fff')}`,
      defs: blurred(4),
    },
    wind: centred(120, 40, line('M-54 8Q-20 -14 20 0T54 -6M-30 16Q0 4 40 12', '#ffffff', 4, 'opacity=".85"')),
    leaf: centred(34, 30, clay(1, shape('M-14 10Q-14 -12 14 -12Q12 12 -14 10Z', '#7fd352'))),
    feather: centred(30, 56, clay(1, shape('M0 -26Q14 -6 6 20L0 26L-4 20Q-14 -4 0 -26Z', '#ffffff'))),
    note: centred(52, 56, quavers('#ff7fb0')),
    halo: centred(
      110,
      44,
      `<ellipse rx="46" ry="14" fill="none" stroke="#ffd95a" stroke-width="8"/><ellipse cy="-1.500" rx="46" ry="14" fill="none" stroke="#fff6c8" stroke-width="2.5"/>`,
    ),
    shield: centred(
      200,
      200,
      disc(0, 0, 92, 'url(#dome)', 'stroke="#c8f2ff" stroke-width="4"') +
        line('M-58 -44Q-40 -70 -8 -76', '#fff', 9, 'opacity=".85"'),
      '<radialGradient id="dome"><stop offset=".5" stop-color="#8fdcff" stop-opacity=".08"/><stop offset="1" stop-color="#4fbcf5" stop-opacity=".6"/></radialGradient>',
    ),
    ice: {
      box: [-70, -150, 140, 160],
      shapes:
        clay(
          4,
          shape('M-58 -2L-62 -60L-40 -112L-6 -142L34 -118L60 -66L56 -2Q0 12 -58 -2Z', '#9fe4ff', 'fill-opacity=".62"'),
        ) +
        shape('M-44 -20L-46 -62L-28 -100L-22 -60Z', '#fff', 'opacity=".6"') +
        shape('M36 -98L46 -64L40 -30Z', '#fff', 'opacity=".4"'),
    },
    puddle: centred(
      200,
      96,
      clay(
        2,
        shape(
          'M-90 6Q-96 -18 -60 -24Q-40 -44 -4 -38Q40 -46 62 -26Q98 -20 90 8Q92 34 50 34Q20 46 -14 38Q-70 42 -90 6Z',
          '#7b4fc0',
          'fill-opacity=".8"',
        ),
      ),
    ),
    skull: await emoji('💀', 44),
    coin: await emoji('🪙', 44),
    zzz: await emoji('💤', 56),
    anger: await emoji('💢', 56),
    mute: await emoji('🤐', 52),
    sword: await emoji('⚔️', 56),
    snow: await emoji('❄️', 44),
  },
});
