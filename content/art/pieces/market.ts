// The swimming market: stalls on rafts, from one to the next, in a harbour by day and in the evening.
import { at, type Drawing, type Drawings, inFolder, repeat, round, sign, vertical, within } from '../drawing';
import { barrel, bunting, canopy, cloths, fairDefs, ship, timber } from './fair';
import { cloud } from './fleet';
import { lettering } from './lettering';

const [width, height] = [720, 1180];

const ripples = (top: number, colour: string) =>
  repeat(
    46,
    index =>
      `<path d="M${(index * 157) % 690} ${top + ((index * 83) % (height - top))}q14 -7 28 0t28 0" stroke="${colour}" stroke-opacity=".4" stroke-width="4" stroke-linecap="round" fill="none"/>`,
  );

const harbour = (sky: string[], water: string[], glint: string): Drawing => ({
  width,
  height,
  body: `<rect width="${width}" height="${height}" fill="url(#sky)"/><circle cx="360" cy="180" r="320" fill="url(#halo)"/>${cloud(-60, 120, 0.55)}${cloud(540, 110, 0.5)}
    <path d="M0 250Q70 200 150 214Q210 170 280 226L300 250ZM440 250Q500 196 580 212Q650 180 720 224V250Z" fill="#6aa6d0" fill-opacity=".8"/><rect y="246" width="${width}" height="${height - 246}" fill="url(#water)"/>${ripples(262, glint)}
    ${ship(284, 134, 0.29)}
    ${timber(70, 60, 26, 250, 9)}${timber(624, 60, 26, 250, 9)}${timber(50, 84, 620, 30, 10)}${bunting([90, 118], [630, 118], 22, [cloths.red, cloths.blue, cloths.orange, cloths.green])}${at(592, 316, barrel(0.9))}${at(128, 318, barrel(0.75))}
    <rect y="292" width="${width}" height="40" fill="#4a2308"/><rect y="295" width="${width}" height="31" fill="url(#timber)"/>${repeat(18, index => `<path d="M${index * 42} 295v31" stroke="#5a2f10" stroke-width="3"/>`)}
    ${[
      ['🐠', 20, 560, 58],
      ['🐢', 640, 700, 66],
      ['🐟', 26, 860, 54],
      ['🦆', 640, 470, 60],
      ['🐙', 20, 1010, 60],
    ]
      .map(([name, x, y, size]) => sign(String(name), Number(x), Number(y), Number(size), 'opacity=".85"'))
      .join('')}${within(lettering('奇货可居', { size: 76 }), 182, 22)}`,
  defs:
    fairDefs +
    vertical('sky', ...sky) +
    vertical('water', ...water) +
    round('halo', ['#ffffff/.9', '#fffbe8/.45', '#fff0d8/0'], 0.5, 0.5),
});

export const marketPages: Record<string, Drawing> = {
  day: harbour(
    ['#3fa5ea', '#b8eafc', '#b8eafc', '#b8eafc', '#b8eafc'],
    ['#5fd8de', '#34b4dc', '#2390cc', '#1c78b4'],
    '#ffffff',
  ),
  evening: harbour(
    ['#5a6ad8', '#ffb48a', '#ffb48a', '#ffb48a', '#ffb48a'],
    ['#f0a884', '#6a94d0', '#3f6ab4', '#2f4f98'],
    '#ffe0b0',
  ),
};

/** A stall on a raft; two goods lie on its counter, the button hangs below. */
const stall = (cloth: (typeof cloths)[keyof typeof cloths]): Drawing => ({
  width: 284,
  height: 196,
  body: `<ellipse cx="142" cy="172" rx="138" ry="20" fill="#0f3f73" fill-opacity=".35"/><rect x="8" y="146" width="268" height="36" rx="14" fill="#4a2308"/><rect x="11" y="149" width="262" height="29" rx="12" fill="url(#timber)"/>${repeat(6, index => `<path d="M${48 + index * 38} 150v27" stroke="#5a2f10" stroke-width="3"/>`)}
    <rect x="34" y="44" width="216" height="106" fill="#5a2f10"/><rect x="34" y="44" width="216" height="34" fill="#2b1407" fill-opacity=".45"/>${timber(26, 30, 14, 122, 6)}${timber(244, 30, 14, 122, 6)}${timber(20, 138, 244, 18, 8)}${at(142, 12, canopy(cloth, 212, 258, 26, 9))}`,
  defs: fairDefs,
});

export const market: Drawings = inFolder('ui/market', {
  stall: stall(cloths.blue),
  arrow: {
    width: 64,
    height: 52,
    body: '<path d="M4 17H32V4L60 26L32 48V35H4Z" fill="#7a3d06"/><path d="M8 21H36V12L54 26L36 40V31H8Z" fill="url(#gold)"/>',
  },
});

const plate = (light: string, dark: string, rim: string): Drawing => ({
  width: 168,
  height: 56,
  body: `<rect x="2" y="6" width="164" height="50" rx="20" fill="#0a1c30" fill-opacity=".4"/><rect x="1" y="1" width="166" height="50" rx="20" fill="${rim}"/><rect x="4" y="4" width="160" height="43" rx="17" fill="url(#face)"/><rect x="12" y="7" width="144" height="15" rx="7.500" fill="#fff" fill-opacity=".3"/>`,
  defs: vertical('face', light, dark),
});

/** The button of a stall: of the one that is open, and of the others. */
export const marketPlates: Drawings = inFolder('single/market', {
  yxzl_02: plate('#c98345', '#7c431b', '#4a2308'),
  yxzl_03: plate('#ffe07a', '#f2951a', '#8f4706'),
});
