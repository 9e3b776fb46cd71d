// Big pictures that fill a screen. They are painted behind everything, so they have no gaps and no fine lines.
import { qualities } from '../theme/tokens';
import { at, type Drawing, repeat, round, sign, vertical, within } from './drawing';
import { eventSingles } from './events';
import { arenaStands } from './pieces/arena';
import { abyss, archipelago, openSea, siege, volcano } from './pieces/battles';
import { cave } from './pieces/cave';
import { shore, smithy } from './pieces/displays';
import { frames } from './pieces/frames';
import { canyon, clearing, meadow, track } from './pieces/grounds';
import { anchorage, hall, hoard, logbook, market, masthead, reef, workshop, yard } from './pieces/guild';
import { loginScreen } from './pieces/loginScreen';
import { petBanner } from './pieces/petBanner';
import { campBanners } from './pieces/posters';
import { stage } from './pieces/recruit';
import { fragments, hold, paddock } from './pieces/stable';
import { treeCrown } from './pieces/talents';
import { campfire, celebration, constellation, regatta, supper } from './pieces/team';
import { towerSky } from './pieces/tower';
import { alcove, chamber, cushion, shine, treasures } from './pieces/treasury';
import { wardrobes } from './pieces/wardrobe';

const island = (x: number, y: number, scale: number, light: string, dark: string) =>
  at(
    x,
    y,
    `<path d="M0 0Q20 -34 60 -38Q84 -90 116 -78Q140 -100 168 -62Q200 -50 220 -26Q246 -20 262 0Z" fill="${light}"/><path d="M0 0Q40 -14 90 -18Q130 -60 150 -58Q150 -30 190 -22Q230 -18 262 0Z" fill="${dark}"/>`,
    scale,
  );

const evening =
  vertical('sky', '#2465d2', '#5b9cf0', '#b9b8f2', '#ffc9b8', '#ffb067', '#ffb067', '#ffb067') +
  vertical('sea', '#ffb98a', '#8f9fdc', '#2f97d6', '#125a9c', '#0d3f78');
const eveningSky = (width: number) => `<rect width="${width}" height="1280" fill="url(#sky)"/>`;
const eveningSea = (width: number) => `<rect y="660" width="${width}" height="620" fill="url(#sea)"/>`;

/** Evening over the sea. `width` is larger for screens that are wider than a phone's. */
function sunset(width: number): Drawing {
  const middle = width / 2;
  return {
    width,
    height: 1280,
    body: `${eveningSky(width)}<circle cx="${middle}" cy="560" r="470" fill="url(#halo)"/><circle cx="${middle}" cy="560" r="212" fill="url(#sun)"/>
      ${island(middle - 430, 664, 1.2, '#b79ad6', '#9079c4')}${island(middle + 160, 664, 1, '#c9a3d4', '#a585c8')}${eveningSea(width)}
      ${repeat(12, index => `<rect x="${middle - 110 + index * 7 + (index % 2) * 26}" y="${670 + index * 12}" width="${230 - index * 16}" height="6" rx="3" fill="#fff3c0" fill-opacity="${(0.9 - index * 0.07).toFixed(2)}"/>`)}`,
    defs:
      evening +
      round('sun', ['#fffdf0', '#fff3b8', '#ffd968'], 0.4, 0.62) +
      round('halo', ['#fff0c8/.95', '#ffe0b0/.5', '#ffd0b0/0'], 0.5, 0.5),
  };
}

/** The same evening far from the sun: it goes on at both sides of the wide picture, as far as a screen reaches. */
const horizon: Drawing = { width: 16, height: 1280, body: eveningSky(16) + eveningSea(16), defs: evening };

/** A bright day on the beach, behind heroes; its lower half is sand and may be covered. */
const harbour: Drawing = {
  width: 720,
  height: 700,
  body: `<rect width="720" height="700" fill="url(#sky)"/><circle cx="360" cy="330" r="330" fill="url(#halo)"/>${island(-40, 402, 0.95, '#8fc6e6', '#6fb0d8')}${island(500, 402, 1.05, '#8fc6e6', '#6fb0d8')}
    <rect y="400" width="720" height="150" fill="url(#sea)"/>${repeat(16, index => `<rect x="${(index * 173) % 700}" y="${412 + ((index * 31) % 84)}" width="${30 + ((index * 7) % 30)}" height="4" rx="2" fill="#fff" fill-opacity=".55"/>`)}
    <path d="M0 500Q180 472 360 486T720 494V700H0Z" fill="#fff" fill-opacity=".85"/><path d="M0 510Q180 482 360 496T720 504V700H0Z" fill="url(#sand)"/>
    ${repeat(40, index => `<circle cx="${(index * 137) % 720}" cy="${530 + ((index * 53) % 150)}" r="${1.5 + (index % 3)}" fill="#c99a55" fill-opacity=".5"/>`)}
    ${sign('🌴', -90, 230, 230)}${sign('🌴', 590, 262, 200)}`,
  defs:
    vertical('sky', '#3fa5ea', '#8fd8f8', '#e2f8ff', '#e2f8ff') +
    vertical('sea', '#4fc4e6', '#7fe6df') +
    vertical('sand', '#fbe3ad', '#e9bf78') +
    round('halo', ['#ffffff/.95', '#f4fbff/.5', '#e8f8ff/0'], 0.5, 0.5),
};

/** The round stage on which a hero stands. */
const podium: Drawing = {
  width: 360,
  height: 130,
  body: `<ellipse cx="180" cy="88" rx="178" ry="40" fill="#5a3412" fill-opacity=".4"/><path d="M10 50V76A170 42 0 0 0 350 76V50Z" fill="url(#side)"/>
    ${[50, 100, 152, 208, 260, 310].map(x => `<path d="M${x} ${(62 + 34 * Math.sqrt(1 - ((x - 180) / 172) ** 2)).toFixed(1)}v20" stroke="#4c2610" stroke-opacity=".6" stroke-width="2.5"/>`).join('')}
    <ellipse cx="180" cy="50" rx="171" ry="43" fill="#7a3d06"/><ellipse cx="180" cy="49" rx="168" ry="41" fill="url(#gold)"/><ellipse cx="180" cy="49" rx="154" ry="35" fill="#7a3d06"/>
    <ellipse cx="180" cy="50" rx="151" ry="33" fill="url(#top)"/><ellipse cx="180" cy="50" rx="104" ry="21" fill="none" stroke="#ffe9a8" stroke-opacity=".7" stroke-width="3"/>`,
  defs: vertical('side', '#b87438', '#70401a') + round('top', ['#fff3cf', '#e9b870', '#c48a45'], 0.45, 0.7),
};

/** Shown while another map is being loaded: the ship on its way, by day or at dusk. */
function voyage(width: number, back: Drawing, scale: number): Drawing {
  const piece = (name: string) => loginScreen[`ui/login/${name}`];
  const row = (name: string, y: number, shift: number) =>
    repeat(6, index => within(piece(name), index * 240 - shift, y));
  const middle = width / 2;
  return {
    width,
    height: 1280,
    body: `${within(back, 0, 0, scale)}${within(piece('cloud'), middle - 470, 330)}${within(piece('cloud'), middle + 170, 250, 0.9)}${row('waves-far', 730, 60)}
      ${within(piece('ship'), middle - 260, 372, 1, -1.5)}${within(piece('wake'), middle - 256, 782)}${row('waves-middle', 796, 150)}${row('waves-near', 872, 20)}`,
  };
}

const day = (width: number): Drawing => ({
  width,
  height: 1280,
  body: `<rect width="${width}" height="1280" fill="url(#sky)"/><circle cx="${width / 2}" cy="420" r="430" fill="url(#halo)"/>${island(-60, 752, 1.3, '#8fc6e6', '#6fb0d8')}${island(width - 220, 752, 1.1, '#8fc6e6', '#6fb0d8')}`,
  defs:
    vertical('sky', '#2f8fe0', '#6cc3f5', '#c9f0ff', '#c9f0ff') +
    round('halo', ['#ffffff/.9', '#f4fbff/.45', '#e8f8ff/0'], 0.5, 0.5),
});

/** A picture in a file of its own; `fineness` is the image's pixels for one design pixel. */
interface Single extends Drawing {
  fineness: number;
}

/** The wall behind a shop's shelves, each in paint of its own. */
const wall = (light: string, dark: string, strength = 0.55): Single => ({
  width: 720,
  height: 1280,
  body: `${repeat(30, index => within(frames['ui/jgg/planks'], (index % 3) * 256, Math.floor(index / 3) * 128))}
    <rect width="720" height="1280" fill="url(#paint)"/><rect width="720" height="1280" fill="url(#lamp)"/>`,
  defs:
    vertical('paint', `${light}/${strength}`, `${dark}/${strength + 0.15}`) +
    round('lamp', ['#fff0c0/.4', '#fff0c0/.12', '#fff0c0/0'], 0.5, 0.3),
  fineness: 1,
});

/** Phones are narrow; on a wider screen the "pad" form is taken. */
const wide = 960;

/** By their whole path, since these names are asked for as they stand. */
export const singles: Record<string, Single> = {
  'single/bg/dl_bg_02.jpg': { ...sunset(720), fineness: 1 },
  'single/bg/dl_bg_02_pad.jpg': { ...sunset(wide), fineness: 1 },
  'single/bg/login.jpg': { ...horizon, fineness: 1 },
  'single/bg/loading_1.jpg': { ...voyage(720, day(720), 1), fineness: 1 },
  'single/bg/loading_1_pad.jpg': { ...voyage(wide, day(wide), 1), fineness: 1 },
  'single/bg/loading_2.jpg': { ...voyage(720, sunset(720), 1), fineness: 1 },
  'single/bg/loading_2_pad.jpg': { ...voyage(wide, sunset(wide), 1), fineness: 1 },
  'single/bg/zd_bg_05_01.jpg': wall('#c98a4e', '#6a3a18'),
  'single/bg/zd_bg_05_02.jpg': wall('#46b4dc', '#1c5f9c', 0.8),
  'single/bg/zd_bg_05_03.jpg': wall('#e0705a', '#8a2a30', 0.7),
  'single/bg/harbour.jpg': { ...harbour, fineness: 2 },
  'single/bg/stage.jpg': { ...stage, fineness: 1.5 },
  'single/bg/meadow.jpg': { ...meadow, fineness: 2 },
  'single/bg/track.jpg': { ...track, fineness: 2 },
  'single/rare/cj_bg_01.jpg': { ...clearing, fineness: 1.5 },
  'single/rare/cj_bg_02.jpg': { ...canyon, fineness: 1.5 },
  'single/bg/tower.jpg': { ...towerSky, fineness: 1.5 },
  'single/bg/talents.jpg': { ...treeCrown, fineness: 1 },
  'single/bg/arena.jpg': { ...arenaStands, fineness: 1.5 },
  'single/bg/cave.jpg': { ...cave, fineness: 1.5 },
  ...Object.fromEntries(
    campBanners.map((banner, index) => [`single/bg/camp-${index + 1}.jpg`, { ...banner, fineness: 1.5 }]),
  ),
  'single/guild/hall.jpg': { ...hall, fineness: 1.5 },
  'single/guild/workshop.jpg': { ...workshop, fineness: 1.5 },
  'single/guild/hoard.jpg': { ...hoard, fineness: 1.5 },
  'single/guild/log.jpg': { ...logbook, fineness: 1.5 },
  'single/guild/anchorage.jpg': { ...anchorage, fineness: 1.5 },
  'single/guild/masthead.jpg': { ...masthead, fineness: 1.5 },
  'single/guild/reef.jpg': { ...reef, fineness: 1.5 },
  'single/guild/market.jpg': { ...market, fineness: 1.5 },
  'single/bg/dct_03.png': { ...yard, fineness: 1.5 },
  'single/team/campfire.jpg': { ...campfire, fineness: 1.5 },
  'single/team/stars.jpg': { ...constellation, fineness: 1.5 },
  'single/team/supper.jpg': { ...supper, fineness: 1.5 },
  'single/team/zd_bg_03.jpg': { ...regatta, fineness: 1.5 },
  'single/team/zd_bg_04.jpg': { ...celebration, fineness: 1.5 },
  'single/worldBoss/sea.jpg': { ...openSea, fineness: 1.5 },
  'single/guildChallenge/siege.jpg': { ...siege, fineness: 1.5 },
  'single/worldBoss/abyss.jpg': { ...abyss, fineness: 1.5 },
  'single/varazizazu/archipelago.jpg': { ...archipelago, fineness: 1.5 },
  'single/varazizazu/szg_bg_01.jpg': { ...volcano, fineness: 1.5 },
  'single/bg/podium.png': { ...podium, fineness: 2 },
  'single/goods/shore.jpg': { ...shore, fineness: 1.5 },
  'single/goods/hold.jpg': { ...hold, fineness: 1.5 },
  'single/mount/paddock.jpg': { ...paddock, fineness: 1 },
  'single/rare/fragments.jpg': { ...fragments, fineness: 1.5 },
  'single/equip/smithy.jpg': { ...smithy, fineness: 1 },
  ...Object.fromEntries(
    Object.entries(wardrobes).map(([name, drawing]) => [`single/suit/${name}.jpg`, { ...drawing, fineness: 1 }]),
  ),
  'single/treasure/bw_bg_01.jpg': { ...chamber, fineness: 1 },
  'single/treasure/bw_bg_02.jpg': { ...alcove, fineness: 1.5 },
  'single/treasure/bw_01.png': { ...cushion, fineness: 2 },
  'single/treasure/bw_02.png': { ...shine, fineness: 1 },
  ...Object.fromEntries(
    qualities.map((name, index) => [`single/pet/cw_03_0${index + 1}.png`, { ...petBanner(name), fineness: 1 }]),
  ),
  ...Object.fromEntries(
    Object.entries(treasures).map(([name, drawing]) => [`single/treasure/${name}.png`, { ...drawing, fineness: 1 }]),
  ),
  'single/other/loading.png': {
    width: 136,
    height: 136,
    body: `<circle cx="68" cy="68" r="67" fill="#12233a" fill-opacity=".6"/>${within(loginScreen['ui/login/helm'], 20, 20, 0.3)}`,
    fineness: 1,
  },
  'single/other/wx.png': {
    width: 60,
    height: 28,
    body: '<rect width="60" height="28" rx="14" fill="#12233a" fill-opacity=".55"/><circle cx="16" cy="14" r="3.500" fill="#fff"/><circle cx="30" cy="14" r="5" fill="#fff"/><circle cx="44" cy="14" r="3.500" fill="#fff"/>',
    fineness: 1,
  },
  ...eventSingles,
  'single/uncompression/zjm_23.png': { ...frames['ui/jgg/toast'], fineness: 2 },
};
