// Where the daily instances lie: the ground of their cards, 688 by 276. Whoever waits there stands in the middle, his feet
// at 176; what lies below may be covered.
import { at, type Drawing, repeat, round, sign, vertical, within } from '../drawing';
import { items } from '../icons/items';
import { coins, fairDefs, thing, timber } from './fair';
import { beams, cloud, halo } from './fleet';

export const dungeonCard = { width: 688, height: 276, feet: 176 };
const { width, height } = dungeonCard;

/** Framed like a picture on a ship's wall. `edge` darkens its upper corners, where words stand. */
const framed = (scene: string, defs: string): Drawing => ({
  width,
  height,
  body: `<clipPath id="page"><rect x="7" y="6" width="${width - 14}" height="${height - 18}" rx="20"/></clipPath>
    <rect y="4" width="${width}" height="${height - 4}" rx="28" fill="#2b1407" fill-opacity=".45"/><rect width="${width}" height="${height - 5}" rx="27" fill="#7a3d06"/><rect x="2.500" y="2.500" width="${width - 5}" height="${height - 10}" rx="24.500" fill="url(#gold)"/><rect x="5.500" y="4.500" width="${width - 11}" height="${height - 15}" rx="21.500" fill="#5a2e0e"/>
    <g clip-path="url(#page)">${scene}<rect width="300" height="${height}" fill="url(#left)"/></g>`,
  defs: `${defs}<linearGradient id="left"><stop offset="0" stop-color="#12233a" stop-opacity=".5"/><stop offset="1" stop-color="#12233a" stop-opacity="0"/></linearGradient>`,
});

const all = (fill: string) => `<rect width="${width}" height="${height}" fill="url(#${fill})"/>`;
const signs = (list: [string, number, number, number][]) =>
  list.map(([name, x, y, size]) => sign(name, x, y, size)).join('');
const gem = (name: string, x: number, y: number, scale: number, turn = 0) =>
  within(items['icon/item-gear'][`icon/item/gem-${name}`], x, y, scale, turn);

const bush = (x: number, y: number, scale: number, fill: string) =>
  at(
    x,
    y,
    `<path d="M-90 40Q-96 0 -60 -4Q-52 -40 -14 -34Q14 -62 42 -32Q80 -36 80 0Q106 8 96 40Z" fill="${fill}"/>`,
    scale,
  );

/** A clearing among palms: apes play ball with coconuts. */
const clearing = framed(
  `${all('sky')}${beams(344, 40, '#ffffff', 0.2, 16)}<circle cx="344" cy="90" r="230" fill="url(#halo)"/>${cloud(70, 10, 0.3)}${cloud(500, 24, 0.34)}
    ${bush(60, 120, 1.5, '#4f9e3a')}${bush(640, 118, 1.5, '#4f9e3a')}${bush(210, 132, 0.9, '#63b545')}${bush(490, 134, 0.9, '#63b545')}
    <path d="M0 140Q170 116 344 128T688 138V276H0Z" fill="url(#grass)"/><path d="M120 196Q230 150 344 152T580 196T688 276H20Z" fill="#f6d193" fill-opacity=".85"/>
    ${signs([
      ['🌴', -46, -8, 190],
      ['🌴', 556, -14, 196],
      ['🥥', 196, 146, 34],
      ['🥥', 478, 150, 30],
      ['🍌', 520, 130, 38],
      ['🌺', 148, 140, 28],
    ])}`,
  vertical('sky', '#3fa5ea', '#a8e6fa', '#f2fdff') +
    vertical('grass', '#a4e070', '#5fae3c', '#3f8a2c') +
    halo('halo', '#fffbe0'),
);

/** The treasury of a town under the earth. */
const treasury = framed(
  `${all('deep')}<circle cx="344" cy="120" r="300" fill="url(#lamp-light)"/>${[54, 176, 512, 634]
    .map(x =>
      at(
        x,
        176,
        '<path d="M-22 0L-18 -170H18L22 0Z" fill="url(#pillar)"/><path d="M-7 0L-6 -170M7 0L6 -170" stroke="#8a4e08" stroke-opacity=".4" stroke-width="4"/><rect x="-30" y="-12" width="60" height="20" rx="5" fill="url(#pillar)"/>',
      ),
    )
    .join('')}
    <path d="M0 160Q170 146 344 150T688 160V276H0Z" fill="url(#floor)"/>${at(110, 196, coins(240, 64))}${at(590, 196, coins(230, 72))}${thing('chest-gold', 186, 108, 70)}${signs(
      [
        ['👑', 68, 86, 54],
        ['💎', 566, 82, 44],
        ['🏺', 440, 104, 56],
      ],
    )}`,
  fairDefs +
    vertical('deep', '#6a2f12', '#b5651a', '#f0a63a') +
    vertical('pillar', '#ffe79a', '#f2b53a', '#b5701a') +
    vertical('floor', '#d98a2c', '#8a4a14'),
);

/** A gallery with rails; the rock is full of ore. */
const mine = framed(
  `${all('rock')}<circle cx="344" cy="110" r="260" fill="url(#lamp-light)" fill-opacity=".75"/>
    ${repeat(9, index => `<path d="M${index * 84 - 40} 0h90l-${38 + (index % 3) * 8} ${30 + (index % 4) * 16}Z" fill="#3d3468"/>`)}
    ${timber(92, 20, 22, 160)}${timber(576, 20, 22, 160)}${timber(70, 8, 550, 22, 6)}
    <path d="M0 158Q170 144 344 150T688 158V276H0Z" fill="url(#floor)"/>
    <path d="M240 276L316 150M448 276L372 150" stroke="#b9c6db" stroke-width="7"/>${repeat(5, index => `<path d="M${300 - index * 18} ${166 + index * 24}H${388 + index * 18}" stroke="#7c431b" stroke-width="${7 + index * 2}" stroke-linecap="round"/>`)}
    ${gem('dodge-2', 20, 96, 0.95, -12)}${gem('life-2', 120, 112, 0.7, 10)}${gem('critical-2', 606, 92, 0.95, 12)}${gem('hit-2', 520, 118, 0.7, -8)}${signs(
      [
        ['⛏️', 190, 108, 58],
        ['🪨', 452, 118, 54],
        ['🏮', 128, 32, 46],
        ['🏮', 512, 32, 46],
      ],
    )}`,
  fairDefs + vertical('rock', '#352c60', '#5f5192', '#8a74b8') + vertical('floor', '#7a6aa0', '#4a3c70'),
);

const orb = (x: number, y: number, name: string, light: string) =>
  `<circle cx="${x}" cy="${y}" r="46" fill="${light}" fill-opacity=".28"/><circle cx="${x}" cy="${y}" r="33" fill="#fff" fill-opacity=".24" stroke="${light}" stroke-width="4"/>${sign(name, x - 22, y - 22, 44)}`;

/** A ring of stones in the sea, by night, where the elements meet. */
const trial = framed(
  `${all('night')}${repeat(26, index => `<circle cx="${(index * 191) % 688}" cy="${(index * 47) % 100}" r="${1 + (index % 3) * 0.8}" fill="#fff" fill-opacity="${0.4 + (index % 4) * 0.15}"/>`)}<circle cx="344" cy="104" r="210" fill="url(#halo)"/>
    <path d="M0 132H688V276H0Z" fill="url(#sea)"/>${repeat(12, index => `<rect x="${(index * 173) % 640}" y="${140 + ((index * 31) % 30)}" width="${30 + ((index * 7) % 30)}" height="3.500" rx="2" fill="#fff" fill-opacity=".4"/>`)}
    <ellipse cx="344" cy="184" rx="230" ry="36" fill="#2a3f86"/><ellipse cx="344" cy="178" rx="226" ry="34" fill="url(#stone)"/><ellipse cx="344" cy="178" rx="170" ry="24" fill="none" stroke="#e0fffa" stroke-opacity=".7" stroke-width="3"/>
    ${orb(196, 100, '🔥', '#ff9a5a')}${orb(492, 100, '🍃', '#9cf25a')}${orb(104, 140, '💧', '#7fd0ff')}${orb(584, 140, '⚡', '#ffe27a')}`,
  vertical('night', '#1a2a78', '#4a4ab8', '#b088e0') +
    vertical('sea', '#5a78d8', '#2a4a9e') +
    vertical('stone', '#b8c8f0', '#6a80c0') +
    round('halo', ['#e0fffa/.85', '#b0d8ff/.35', '#90b0ff/0'], 0.5, 0.5),
);

/** By the names of their pictures. */
export const dungeonGrounds = { clearing, treasury, mine, trial };
