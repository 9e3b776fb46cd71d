// Scenes of their own for offers that are more than a row of goods: the first charge, gifts that won't wait, cards by month.

import { letters } from '../../balance/words';
import { clay, shape } from '../../figures/figure/clay';
import { at, type Drawing, type Drawings, inFolder, repeat, round, sign, vertical, within, words } from '../drawing';
import { bunting, type Cloth, cloths, coins, fairDefs, lamp, ship, thing, timber } from './fair';
import { beams, cloud, glints } from './fleet';
import { type Lettering, lettering } from './lettering';

const sparkle = (x: number, y: number, size: number) =>
  at(x, y, `<path d="M0 -20Q2 -2 20 0Q2 2 0 20Q-2 2 -20 0Q-2 -2 0 -20Z" fill="#fffbd6"/>`, size);

/** A great chest that stands open, its gold heaped up; (0, 0) is the middle of its foot, it is 300 wide. */
const openChest = (wood: string, metal = '#ffc83d') =>
  `<ellipse cy="4" rx="176" ry="22" fill="#2b0a14" fill-opacity=".4"/>${clay(8, shape('M-150 -118Q-152 -232 -96 -240H96Q152 -232 150 -118Z', wood))}<path d="M-128 -120Q-128 -204 -88 -212H88Q128 -204 128 -120Z" fill="#4a1408"/>${clay(4, shape('M-108 -118Q-112 -232 -74 -240H-46Q-76 -226 -76 -118ZM108 -118Q112 -232 74 -240H46Q76 -226 76 -118Z', metal))}
  ${at(0, -84, coins(270, 84))}<circle cy="-150" r="150" fill="url(#lamp-light)"/>
  ${clay(8, shape('M-150 -110H150V-22Q150 0 128 0H-128Q-150 0 -150 -22Z', wood))}<path d="M-146 -70H146M-146 -34H146" stroke="#2b0a14" stroke-opacity=".3" stroke-width="4"/>${clay(4, shape('M-156 -122H156V-92H-156ZM-112 -112H-76V0H-112ZM76 -112H112V0H76Z', metal))}
  ${clay(4, shape('M-32 -126H32V-68Q32 -50 0 -50Q-32 -50 -32 -68Z', '#ffe07a'))}<circle cy="-90" r="10" fill="#5d3212"/><path d="M-5 -90H5L8 -64H-8Z" fill="#5d3212"/>`;

/** The first charge: red velvet, gold rays, and a chest that can't be closed any more. */
const firstCharge: Drawing = {
  width: 700,
  height: 560,
  body: `<rect width="700" height="560" fill="url(#velvet)"/>${beams(350, 350, '#ffd968', 0.3, 18)}<circle cx="350" cy="340" r="330" fill="url(#halo)"/>
    ${at(350, 540, openChest('#c0392b'), 1.08)}${sign('👑', 218, 236, 116)}${thing('gift-orange', 384, 224, 118)}${sign('💎', 300, 186, 104)}
    ${sparkle(120, 250, 1.5)}${sparkle(596, 220, 1.8)}${sparkle(560, 380, 1.1)}${sparkle(154, 400, 1)}${at(60, 548, coins(180, 66))}${at(644, 548, coins(170, 54))}
    ${within(lettering('首充好礼', { size: 98 }), 118, 4)}`,
  defs:
    fairDefs +
    vertical('velvet', '#7a1030', '#c23048', '#e8684a') +
    round('halo', ['#fff8d0/.95', '#ffe08a/.5', '#ffd95a/0'], 0.5, 0.5),
};

/** A gift whose time runs out. */
const urgent: Drawing = {
  width: 700,
  height: 440,
  body: `<rect width="700" height="440" fill="url(#dusk)"/>${beams(350, 260, '#fff', 0.09, 16)}<circle cx="350" cy="260" r="270" fill="url(#halo)"/>${cloud(-70, 250, 0.55)}${cloud(530, 210, 0.55)}
    ${thing('gift-red', 226, 130, 250)}${sign('⏰', 430, 90, 160)}${sign('🧨', 110, 220, 120)}${sparkle(146, 196, 1.6)}${sparkle(586, 300, 1.3)}${sparkle(250, 130, 1)}${at(350, 436, coins(420, 62))}`,
  defs:
    fairDefs +
    vertical('dusk', '#2f3fa0', '#7a5ad0', '#e07ab0') +
    round('halo', ['#fff0c8/.95', '#ffd8a0/.5', '#ffd0b0/0'], 0.5, 0.5),
};

/** Night and day over one sea, for the cards that last a month. */
const nightAndDay: Drawing = {
  width: 720,
  height: 420,
  body: `<rect width="720" height="420" fill="url(#night)"/><path d="M420 0H720V420H300Z" fill="url(#day)"/>${repeat(30, index => `<circle cx="${(index * 149) % 380}" cy="${(index * 83) % 235}" r="${1.5 + (index % 3)}" fill="#fff" fill-opacity=".8"/>`)}
    <circle cx="150" cy="130" r="110" fill="url(#lamp-light)" fill-opacity=".6"/>${sign('🌙', 84, 62, 136)}<circle cx="570" cy="130" r="150" fill="url(#halo)"/>${sign('☀️', 496, 56, 150)}
    <path d="M0 262H374L352 420H0Z" fill="#274b9a"/><path d="M374 262H720V420H352Z" fill="#39b6de"/>${glints(276, 396, 16)}
    ${ship(262, 100, 0.4)}`,
  defs:
    fairDefs +
    vertical('night', '#182a72', '#3f5ac0') +
    vertical('day', '#3fa5ea', '#c8f0ff') +
    round('halo', ['#fffbe0/.95', '#fff0b0/.5', '#fff0b0/0'], 0.5, 0.5),
};

/** The captain's cabin: a window onto the sea, and three orders on velvet. */
const cabin: Drawing = {
  width: 720,
  height: 420,
  body: `<rect width="720" height="420" fill="url(#wood)"/>${repeat(9, index => `<path d="M${index * 90} 0V420" stroke="#4a2308" stroke-opacity=".5" stroke-width="4"/>`)}
    <path d="M150 300V150Q150 40 360 40T570 150V300Z" fill="#4a2308"/><path d="M162 290V152Q162 52 360 52T558 152V290Z" fill="url(#day)"/><path d="M162 216H558V290H162Z" fill="#39b6de"/>${ship(190, 118, 0.24)}<path d="M360 46V296M160 170H560" stroke="#4a2308" stroke-width="15"/><path d="M360 46V296M160 170H560" stroke="#c98345" stroke-width="8"/>
    ${[70, 650].map(x => at(x, 120, lamp(17))).join('')}${timber(40, 306, 640, 26, 8)}${[
      ['⚓', 200],
      ['👑', 360],
      ['🧭', 520],
    ]
      .map(([name, x]) =>
        at(
          Number(x),
          236,
          `<path d="M-34 -64H34L22 -10H-22Z" fill="#c23048" stroke="#7a1313" stroke-width="3"/><circle r="54" cy="26" fill="#7a3d06"/><circle r="51" cy="25" fill="url(#gold)"/><circle r="39" cy="26" fill="url(#seal)"/>${sign(String(name), -29, -3, 58)}`,
        ),
      )
      .join('')}`,
  defs:
    fairDefs +
    vertical('wood', '#a9683a', '#7a431b') +
    vertical('day', '#5fb8f0', '#d8f4ff') +
    round('seal', ['#fff8e0', '#f2cf90'], 0.4, 0.7),
};

/** Three chests, of which one may fill them oneself. */
const chests: Drawing = {
  width: 720,
  height: 420,
  body: `<rect width="720" height="420" fill="url(#sky)"/><circle cx="360" cy="230" r="330" fill="url(#halo)"/><path d="M0 300Q180 268 360 286T720 270V420H0Z" fill="#f6d193"/><path d="M0 300Q180 268 360 286T720 270" stroke="#fff" stroke-width="7" fill="none"/>${bunting([-10, 30], [730, 30], 40, [cloths.red, cloths.blue, cloths.orange, cloths.green])}
    ${at(138, 372, openChest('#3a8ad0', '#dfe6f2'), 0.66)}${at(582, 372, openChest('#8a55dd'), 0.66)}${at(360, 402, openChest('#c0392b'), 0.84)}${sparkle(96, 150, 1.1)}${sparkle(620, 150, 1.2)}${sparkle(430, 110, 1.4)}`,
  defs:
    fairDefs +
    vertical('sky', '#3fa5ea', '#8fd8f8', '#e2f8ff') +
    round('halo', ['#ffffff/.95', '#fffbe8/.5', '#e8f8ff/0'], 0.5, 0.5),
};

/** A chest from which the gifts of the day fly up; they float above, the chest stands at (465, 600). */
const fountain: Drawing = {
  width: 720,
  height: 760,
  body: `<rect width="720" height="760" fill="url(#sea)"/>${beams(465, 560, '#fff', 0.14, 20)}<circle cx="400" cy="400" r="420" fill="url(#halo)"/>${cloud(-80, 60, 0.6)}${cloud(540, 100, 0.55)}
    <path d="M0 640Q180 606 360 626T720 610V760H0Z" fill="#f6d193"/><path d="M0 640Q180 606 360 626T720 610" stroke="#fff" stroke-width="7" fill="none"/>${at(465, 700, openChest('#c0392b'), 0.9)}${sign('🌴', -70, 470, 200)}${sign('🦜', 250, 590, 96)}${at(150, 730, coins(200, 56))}${sparkle(300, 500, 1.4)}${sparkle(640, 470, 1.6)}`,
  defs:
    fairDefs +
    vertical('sea', '#2f8fe0', '#6cc3f5', '#d9f6ff') +
    round('halo', ['#fffbe0/.95', '#fff3b8/.5', '#fff3b8/0'], 0.5, 0.5),
};

export const offerScenes: Record<string, Drawing> = {
  'first-charge': firstCharge,
  urgent,
  'night-and-day': nightAndDay,
  cabin,
  chests,
  fountain,
};

/** A card's name beside the order that it brings. */
const order = (name: string, emblem: string, look: Lettering): Drawing => ({
  width: 360,
  height: 92,
  body: `<path d="M26 2H70L62 34H34Z" fill="#c23048" stroke="#7a1313" stroke-width="2.500"/><circle cx="48" cy="54" r="37" fill="#7a3d06"/><circle cx="48" cy="53" r="34" fill="url(#gold)"/><circle cx="48" cy="54" r="26" fill="#fff3d8"/>${sign(emblem, 28, 34, 40)}${within(lettering(name, { size: 46, ...look }), 92, 14)}`,
});

/** A letter on a wooden tile, as monsters drop them. */
const letterTile = (letter: string, cloth: Cloth): Drawing => ({
  width: 80,
  height: 80,
  body: `${clay(4, shape('M14 8H66Q74 8 74 16V64Q74 72 66 72H14Q6 72 6 64V16Q6 8 14 8Z', cloth.one[1]) + shape('M18 13H62Q68 13 68 19V56Q68 62 62 62H18Q12 62 12 56V19Q12 13 18 13Z', '#fff6dc'))}${at(40, 55, words(letter, 46, `fill="${cloth.rim}"`))}`,
});

/** Those of a word follow each other, in four colours. */
const tileCloths = [cloths.orange, cloths.blue, cloths.red, cloths.green];
export const letterTiles: Drawings = inFolder(
  'icon/letter',
  Object.fromEntries(
    Object.entries(letters).map(([name, letter], index) => [name, letterTile(letter, tileCloths[index % 4])]),
  ),
);

const silver = ['#ffffff', '#d5e2f2', '#8ea3ba'];

/** Bubbles that carry gifts, and the names of the cards. */
export const offerTitles: Drawings = {
  'ui/offers/bubble': {
    width: 200,
    height: 200,
    body: `<circle cx="100" cy="100" r="96" fill="url(#film)" stroke="#fff" stroke-opacity=".8" stroke-width="4"/><path d="M30 78A76 76 0 0 1 78 30" stroke="#fff" stroke-width="13" stroke-linecap="round" fill="none" stroke-opacity=".9"/><circle cx="150" cy="148" r="9" fill="#fff" fill-opacity=".75"/>`,
    defs: round('film', ['#fff/.25', '#dff6ff/.3', '#8fd8ff/.55', '#ffd0f0/.75'], 0.5, 0.52),
  },
  ...inFolder('ui/monthlyCard', {
    'title-1': lettering('白银月卡', { size: 50, colours: silver, rim: '#2c3f58' }),
    'title-2': lettering('黄金月卡', { size: 50 }),
  }),
  ...inFolder('ui/privilege', {
    tqk_04_01: order('水手特权卡', '⚓', { colours: ['#f0fcff', '#6ad0fa', '#1f78d0'], rim: '#0c2f60' }),
    tqk_04_02: order('舵手特权卡', '🧭', { colours: ['#f8ecff', '#c58bff', '#7d3fc8'], rim: '#42197a' }),
    tqk_04_03: order('船长特权卡', '👑', {}),
  }),
};
