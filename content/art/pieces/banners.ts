// Wide pictures at the head of pages about offers and events, 720 by 420. Their middle is free for a figure or a thing,
// and their lowest 60 may be covered.

import { allWords, bannerOf, letters } from '../../balance/words';
import { at, type Drawing, repeat, round, sign, vertical, within, words } from '../drawing';
import { barrel, bunting, canopy, cloths, coins, counter, fairDefs, lampCord, ship, thing, timber } from './fair';
import { cloud, glints } from './fleet';
import { frames } from './frames';

const [width, height] = [720, 420];

const things = (list: [string, number, number, number][]) =>
  list.map(([name, x, y, size]) => sign(name, x, y, size)).join('');

const sky =
  vertical('sky', '#3fa5ea', '#8fd8f8', '#e2f8ff') +
  round('halo', ['#ffffff/.95', '#fffbe8/.5', '#e8f8ff/0'], 0.5, 0.5);
const day = `<rect width="${width}" height="${height}" fill="url(#sky)"/><circle cx="360" cy="200" r="300" fill="url(#halo)"/>`;
const water = vertical('water', '#2fb2dd', '#6fe0da');

/** A wall of boards in the light of a lamp. */
const wall = (paint: string) =>
  `${repeat(6, index => within(frames['ui/jgg/planks'], (index % 3) * 256, Math.floor(index / 3) * 256))}<rect width="${width}" height="${height}" fill="${paint}" fill-opacity=".5"/><circle cx="360" cy="190" r="400" fill="url(#lamp-light)"/>`;

const shelf = (x: number, y: number, length: number) =>
  `<rect x="${x}" y="${y + 12}" width="${length}" height="16" fill="#1d0d04" fill-opacity=".35"/>${timber(x, y, length, 16, 5)}`;

/** A pier on piles, from edge to edge. */
const pier = (y: number) =>
  `${repeat(7, index => timber(20 + index * 112, y + 14, 22, 120, 6))}<rect y="${y}" width="${width}" height="34" fill="#4a2308"/><rect y="${y + 3}" width="${width}" height="26" fill="url(#timber)"/>${repeat(18, index => `<path d="M${index * 42} ${y + 3}v26" stroke="#5a2f10" stroke-width="3"/>`)}`;

const stall: Drawing = {
  width,
  height,
  body: `${wall('#7a4a20')}${shelf(20, 150, 200)}${shelf(500, 150, 200)}${shelf(20, 262, 200)}${shelf(500, 262, 200)}
    ${things([
      ['🏺', 34, 82, 70],
      ['🧭', 104, 90, 60],
      ['🔮', 156, 88, 62],
      ['📯', 516, 88, 62],
      ['🔱', 576, 78, 72],
      ['🪔', 640, 92, 56],
      ['🫙', 36, 198, 62],
      ['🎁', 98, 194, 68],
      ['📚', 160, 202, 58],
      ['👑', 512, 202, 58],
      ['🪆', 574, 196, 66],
      ['🧸', 634, 196, 64],
    ])}${at(360, 0, canopy(cloths.red, 760, 800, 46, 13))}${at(360, 420, counter(620, 96, 9))}`,
  defs: fairDefs,
};

const giftBoat: Drawing = {
  width,
  height,
  body: `${day}${cloud(-40, 40, 0.6)}${cloud(520, 70, 0.55)}<rect y="236" width="${width}" height="190" fill="url(#water)"/>
    ${glints(250, 380, 14)}
    ${thing('gift-green', 196, 172, 110)}${thing('gift-orange', 392, 160, 120)}${thing('gift-purple', 276, 118, 130)}${thing('gift-red', 330, 196, 104)}${thing('gift-blue', 244, 214, 92)}${thing('gift-orange', 440, 222, 82)}
    <path d="M136 262Q360 320 584 262Q566 372 470 380H250Q154 372 136 262Z" fill="#4a2308"/><path d="M146 272Q360 328 574 272Q556 364 466 372H254Q164 364 146 272Z" fill="url(#timber)"/><path d="M136 262Q360 320 584 262L580 282Q360 340 140 282Z" fill="url(#gold)" stroke="#7a3d06" stroke-width="3"/>
    <path d="M168 322Q360 366 552 322M196 350Q360 378 524 350" stroke="#5a2f10" stroke-opacity=".6" stroke-width="3" fill="none"/><path d="M110 376Q180 352 250 372T400 372T560 368T620 380Q620 404 580 404H150Q110 404 110 376Z" fill="#f2fdff" fill-opacity=".9"/>${bunting([150, 74], [570, 74], 30, [cloths.orange, cloths.blue, cloths.red, cloths.green])}<path d="M150 268V70M570 268V70" stroke="#4a2308" stroke-width="11" stroke-linecap="round"/><path d="M149 268V70M569 268V70" stroke="#c98345" stroke-width="6" stroke-linecap="round"/>`,
  defs: fairDefs + sky + water,
};

const quay: Drawing = {
  width,
  height,
  body: `${day}${cloud(-50, 60, 0.55)}${cloud(540, 30, 0.5)}<rect y="230" width="${width}" height="190" fill="url(#water)"/>${ship(470, 64, 0.42)}
    ${pier(330)}${timber(70, 150, 14, 184)}${timber(214, 150, 14, 184)}${timber(50, 136, 198, 126, 10)}<rect x="66" y="152" width="166" height="94" rx="6" fill="#fff6dc"/>
    ${repeat(8, index => `<rect x="${78 + (index % 4) * 37}" y="${162 + Math.floor(index / 4) * 40}" width="30" height="32" rx="6" fill="${index < 5 ? '#a6e06a' : '#ffe2a0'}" stroke="#b98442" stroke-width="2"/>${index < 5 ? `<path d="M${86 + (index % 4) * 37} ${178 + Math.floor(index / 4) * 40}l6 6l9 -12" stroke="#2c6a12" stroke-width="4" fill="none" stroke-linecap="round" stroke-linejoin="round"/>` : ''}`)}
    ${at(149, 132, canopy(cloths.blue, 180, 226, 16, 9))}${at(300, 340, barrel())}`,
  defs: fairDefs + sky + water,
};

/** A shelf in the cabin; the money pig stands on it. */
const savings: Drawing = {
  width,
  height,
  body: `${wall('#a8622c')}<circle cx="150" cy="140" r="74" fill="#4a2308"/><circle cx="150" cy="140" r="68" fill="url(#gold)"/><circle cx="150" cy="140" r="55" fill="#0f3f73"/><circle cx="150" cy="140" r="52" fill="url(#sky)"/><path d="M100 156Q125 144 150 156T200 156Q196 192 150 192T100 156Z" fill="#2fa6dc"/>
    ${things([
      ['🐷', 240, 84, 240],
      ['🧭', 560, 76, 84],
      ['⚓', 620, 120, 66],
    ])}${shelf(40, 322, 640)}${at(120, 326, coins(150, 46))}${at(590, 326, coins(170, 64))}${sign('🪙', 338, 30, 58, 'transform="rotate(14 367 59)"')}`,
  defs: fairDefs + vertical('sky', '#8fd8f8', '#fff0c8'),
};

/** A heap of gold in a cave by the sea. */
const hoard: Drawing = {
  width,
  height,
  body: `<rect width="${width}" height="${height}" fill="url(#rock)"/><path d="M250 260Q240 90 360 70Q500 80 486 260Z" fill="url(#sky)"/><path d="M250 260Q340 236 486 260Z" fill="#2fb2dd"/><circle cx="366" cy="170" r="300" fill="url(#lamp-light)" fill-opacity=".8"/>
    ${repeat(9, index => `<path d="M${index * 92 - 30} 0h90l-${36 + (index % 3) * 8} ${60 + (index % 4) * 28}Z" fill="#4a3a78"/>`)}
    ${at(360, 420, coins(700, 150))}${thing('chest-gold', 60, 216, 150)}${thing('chest-purple', 520, 222, 140)}${things(
      [
        ['👑', 300, 196, 116],
        ['💎', 222, 262, 70],
        ['💎', 452, 270, 62],
        ['🔱', 400, 190, 96],
      ],
    )}`,
  defs: fairDefs + vertical('rock', '#5a4a92', '#7a5aa0', '#6a4470') + vertical('sky', '#8fd8f8', '#fff0c8'),
};

/** A crane lifts treasure into a ship. */
const loading: Drawing = {
  width,
  height,
  body: `${day}${cloud(-60, 90, 0.5)}${cloud(300, 20, 0.45)}<rect y="250" width="${width}" height="170" fill="url(#water)"/>${ship(26, 10, 0.66)}
    ${at(0, 0, timber(560, 60, 24, 290, 7))}<path d="M572 66L420 104" stroke="#4a2308" stroke-width="20" stroke-linecap="round"/><path d="M572 66L420 104" stroke="#c98345" stroke-width="12" stroke-linecap="round"/><path d="M576 110L490 86" stroke="#7c431b" stroke-width="9"/>
    <path d="M424 106V166" stroke="#4a2308" stroke-width="5"/><path d="M424 166L388 196M424 166L460 196" stroke="#4a2308" stroke-width="4"/>${thing('chest-gold', 372, 178, 104)}
    <g transform="translate(420 0)">${timber(60, 340, 260, 90, 8)}</g>${thing('chest-silver', 600, 262, 92)}${at(530, 350, barrel())}${thing('pouch-gold', 650, 300, 66)}`,
  defs: fairDefs + sky + water,
};

/** An evening under lanterns. */
const lanterns: Drawing = {
  width,
  height,
  body: `<rect width="${width}" height="${height}" fill="url(#dusk)"/><circle cx="360" cy="250" r="260" fill="url(#halo)"/><circle cx="360" cy="246" r="86" fill="url(#sun)"/><rect y="262" width="${width}" height="160" fill="url(#water)"/>
    ${repeat(7, index => `<rect x="${288 + index * 6 - (index % 2) * 20}" y="${270 + index * 11}" width="${150 - index * 12}" height="6" rx="3" fill="#fff3c0" fill-opacity="${(0.9 - index * 0.1).toFixed(2)}"/>`)}${pier(350)}${lampCord([-10, 40], [730, 40], 60, 12)}${things(
      [
        ['🏮', 40, 96, 100],
        ['🏮', 580, 96, 100],
        ['🏮', 150, 130, 72],
        ['🏮', 498, 130, 72],
      ],
    )}`,
  defs:
    fairDefs +
    vertical('dusk', '#3a5ac8', '#8f8ae8', '#ffc0b0', '#ffb478') +
    vertical('water', '#f8a878', '#5a84c8') +
    round('sun', ['#fffdf0', '#fff3b8', '#ffd968'], 0.4, 0.62) +
    round('halo', ['#fff0c8/.95', '#ffe0b0/.5', '#ffd0b0/0'], 0.5, 0.5),
};

/** Boxes come down on parachutes. */
const supplies: Drawing = {
  width,
  height,
  body: `${day}${cloud(-40, 150, 0.6)}${cloud(500, 20, 0.6)}${cloud(250, 230, 0.5)}<path d="M0 360Q180 320 360 344T720 336V420H0Z" fill="#f6d193"/><path d="M0 360Q180 320 360 344T720 336" stroke="#fff" stroke-width="7" fill="none"/>${(
    [
      [130, 96, 0.9, 'orange', 'chest-wood'],
      [590, 66, 0.8, 'blue', 'gift-red'],
      [360, 30, 1.25, 'red', 'chest-silver'],
    ] as const
  )
    .map(([x, y, scale, cloth, load]) =>
      at(
        x,
        y,
        `<path d="M-80 62L-26 140M80 62L26 140M-28 66L-10 140M28 66L10 140" stroke="#7a4a20" stroke-width="3"/><path d="M-84 66Q-84 -10 0 -10Q84 -10 84 66Q70 50 56 66Q42 50 28 66Q14 50 0 66Q-14 50 -28 66Q-42 50 -56 66Q-70 50 -84 66Z" fill="url(#cloth-${cloth})" stroke="#5a2a10" stroke-opacity=".5" stroke-width="3"/><path d="M-28 66Q-26 6 0 -10Q26 6 28 66Q14 50 0 66Q-14 50 -28 66Z" fill="url(#cloth-cream)"/>${thing(load, -42, 128, 84)}`,
        scale,
      ),
    )
    .join('')}${things([
    ['🌴', -60, 230, 160],
    ['🌴', 640, 220, 150],
  ])}`,
  defs: fairDefs + sky,
};

/** The letters of a word fly as kites. */
const kites = (word: readonly string[]): Drawing => ({
  width,
  height,
  body: `${day}${cloud(-30, 200, 0.6)}${cloud(510, 190, 0.6)}<path d="M0 350Q180 310 360 336T720 326V420H0Z" fill="url(#grass)"/>${(
    [
      [112, 150, -12, 'orange'],
      [270, 96, -4, 'blue'],
      [444, 100, 5, 'red'],
      [604, 154, 12, 'green'],
    ] as const
  )
    .map(
      ([x, y, turn, cloth], place) =>
        `<path d="M${x} ${y + 60}Q${x + 10} 260 360 372" stroke="#7a4a20" stroke-width="2.500" fill="none"/>${at(x, y, `<path d="M0 -76L60 0L0 76L-60 0Z" fill="url(#cloth-${cloth})" stroke="${cloths[cloth].rim}" stroke-width="5" stroke-linejoin="round"/><path d="M0 -60L46 0L0 60L-46 0Z" fill="#fffaea"/>${at(0, 18, words(word[place], 50, `fill="${cloths[cloth].rim}"`))}`, 1, turn)}`,
    )
    .join('')}`,
  defs: fairDefs + sky + vertical('grass', '#a4e070', '#5fae3c'),
});

/** Tasks on a board, on the beach. */
const notices: Drawing = {
  width,
  height,
  body: `${day}${cloud(-50, 60, 0.6)}${cloud(540, 50, 0.55)}<rect y="222" width="${width}" height="90" fill="url(#water)"/><path d="M0 296Q180 270 360 286T720 274V420H0Z" fill="#f6d193"/><path d="M0 296Q180 270 360 286T720 274" stroke="#fff" stroke-width="7" fill="none"/>
    ${timber(176, 110, 18, 270, 7)}${timber(526, 110, 18, 270, 7)}${timber(140, 118, 440, 196, 12)}${repeat(
      6,
      index => {
        const done = index < 3;
        return at(
          208 + index * 61,
          212 + (index % 2) * 12,
          `<rect x="-26" y="-56" width="52" height="98" rx="5" fill="${done ? '#e6f9c9' : '#fff6dc'}" stroke="#b98442" stroke-width="2"/><path d="M-16 -34h32M-16 -20h24M-16 -6h30" stroke="#b98442" stroke-width="4.500" stroke-linecap="round"/>${done ? '<path d="M-12 20l8 8l16 -18" stroke="#2c8a1c" stroke-width="7" fill="none" stroke-linecap="round" stroke-linejoin="round"/>' : ''}<circle cy="-50" r="6" fill="#e0403c"/>`,
          1,
          (index % 3) * 3 - 3,
        );
      },
    )}${at(360, 84, canopy(cloths.orange, 400, 476, 30, 11))}${things([
      ['🦀', 596, 306, 84],
      ['🐚', 60, 330, 54],
      ['🌴', -70, 140, 190],
    ])}`,
  defs: fairDefs + sky + water,
};

export const banners: Record<string, Drawing> = {
  stall,
  'gift-boat': giftBoat,
  quay,
  savings,
  hoard,
  loading,
  lanterns,
  supplies,
  ...Object.fromEntries(allWords.map(word => [bannerOf(word), kites(word.letters.map(each => letters[each]))])),
  notices,
};
