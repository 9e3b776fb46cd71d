// Where many fight: two fleets before the islands or the volcano, and the open sea out of which great beasts rise.
import { at, type Drawing, type Drawings, inFolder, repeat, round, sign, vertical } from '../drawing';
import { beams, cloud, crest, type DyeName, farIsland, glints, halo, underSail } from './fleet';

const smoke = (x: number, y: number, scale: number) =>
  at(
    x,
    y,
    '<g fill="#fff"><circle r="30" fill-opacity=".9"/><circle cx="30" cy="-14" r="24" fill-opacity=".8"/><circle cx="-28" cy="-10" r="20" fill-opacity=".75"/><circle cx="8" cy="-32" r="19" fill-opacity=".65"/></g><circle r="13" fill="#ffd23f"/><circle r="7" fill="#fff6dc"/>',
    scale,
  );

/** A ball on its way, with the way behind it. */
const shot = (from: [number, number], over: [number, number], to: [number, number]) =>
  `<path d="M${from.join(' ')}Q${over.join(' ')} ${to.join(' ')}" fill="none" stroke="#fff" stroke-opacity=".7" stroke-width="6" stroke-dasharray="2 16" stroke-linecap="round"/><circle cx="${to[0]}" cy="${to[1]}" r="13" fill="#221a3a"/><circle cx="${to[0] - 4}" cy="${to[1] - 5}" r="4" fill="#fff" fill-opacity=".7"/>`;

const splash = (x: number, y: number, scale = 1) =>
  at(
    x,
    y,
    '<path d="M-26 6Q-30 -22 -18 -40Q-14 -16 -6 -12Q-6 -44 4 -62Q10 -34 10 -14Q18 -20 24 -36Q30 -12 24 6Q0 18 -26 6Z" fill="#f2fdff" stroke="#8fd8f0" stroke-width="2.500"/>',
    scale,
  );

/** The upper part of a screen is theirs, from 280 to 560; below it may lie what one will. */
const fleets = `${underSail('blue', -34, 292, 0.56)}${underSail('red', 620, 292, 0.56, true)}${underSail('blue', 40, 296, 1.14)}${underSail('red', 406, 296, 1.14, true)}
  ${smoke(346, 502, 0.8)}${smoke(378, 474, 0.55)}${smoke(290, 486, 0.4)}${shot([190, 380], [340, 210], [452, 336])}${shot([540, 370], [390, 180], [276, 318])}`;

/** Blue against red, and the islands between them that both want. The lower half may be covered. */
export const archipelago: Drawing = {
  width: 720,
  height: 1280,
  body: `<rect width="720" height="1280" fill="url(#sky)"/>${beams(360, 300, '#ffffff', 0.17, 16)}<circle cx="360" cy="300" r="340" fill="url(#halo)"/>
    ${cloud(-120, 130, 0.75)}${cloud(560, 150, 0.7)}${farIsland(-70, 384, 1)}${farIsland(520, 384, 1)}<rect y="380" width="720" height="900" fill="url(#sea)"/>${glints(390, 1180, 70)}
    ${sign('🏝️', 268, 214, 184)}<path d="M358 214V284" stroke="#6a3a18" stroke-width="7"/><path d="M361 216Q384 204 406 218T446 216L434 232L446 250Q426 260 406 250T361 250Z" fill="#ffb92e" stroke="#7a3d06" stroke-width="3"/>
    ${fleets}${splash(332, 560, 0.7)}${splash(600, 590, 0.8)}
    ${crest(596, 'url(#near)', { height: 700, long: 120, high: 11 })}${crest(660, 'url(#front)', { height: 700, long: 150, high: 13 })}`,
  defs:
    vertical('sky', '#2a86dc', '#6cc3f5', '#c9f0ff', '#e8fbff', '#e8fbff', '#e8fbff') +
    vertical('sea', '#5ccbea', '#2f9fdc', '#1c74ba', '#17609c') +
    vertical('near', '#3fa6e0/.9', '#1c74ba', '#165c9c') +
    vertical('front', '#2f8fd0/.95', '#165c9c', '#0f4278') +
    halo('halo'),
};

const mountain = `<path d="M40 470Q200 400 266 190Q276 164 300 176Q330 190 360 180Q392 170 420 178Q446 164 456 190Q520 400 680 470Z" fill="url(#rock)"/>
  <path d="M420 178Q446 164 456 190Q520 400 680 470H470Q470 300 420 178Z" fill="#2a1448" fill-opacity=".4"/>
  <path d="M266 190Q276 164 300 176Q330 190 360 180Q392 170 420 178Q446 164 456 190Q440 212 424 214Q420 300 436 340Q440 372 420 370Q404 366 404 320Q400 250 384 226Q366 222 352 236Q346 290 352 350Q354 404 334 402Q314 400 318 340Q322 268 308 226Q280 216 266 190Z" fill="url(#lava)" stroke="#7a1a10" stroke-width="4"/>`;

/** The same under a mountain that spits fire. */
export const volcano: Drawing = {
  width: 720,
  height: 1280,
  body: `<rect width="720" height="1280" fill="url(#sky)"/>${beams(360, 190, '#ffe07a', 0.2, 16)}<circle cx="360" cy="180" r="330" fill="url(#halo)"/>
    ${at(360, 148, `<g fill="url(#ash)"><circle cx="-70" cy="-6" r="50"/><circle cx="74" cy="-12" r="54"/><circle cy="-46" r="66"/><circle cx="-22" cy="16" r="46"/><circle cx="34" cy="12" r="44"/></g>`)}
    ${repeat(10, index => `<circle cx="${216 + ((index * 61) % 290)}" cy="${120 + ((index * 47) % 120)}" r="${4 + (index % 3) * 3}" fill="${index % 2 ? '#ffd23f' : '#ff7a3c'}"/>`)}
    ${at(0, 50, mountain, 1)}<rect y="400" width="720" height="880" fill="url(#sea)"/>${glints(410, 1180, 70)}
    ${fleets}${splash(332, 560, 0.7)}${splash(600, 590, 0.8)}
    ${crest(596, 'url(#near)', { height: 700, long: 120, high: 11 })}${crest(660, 'url(#front)', { height: 700, long: 150, high: 13 })}`,
  defs:
    vertical('sky', '#5a3fb0', '#c2609a', '#ff9a6a', '#ffd08a', '#ffd08a', '#ffd08a') +
    vertical('rock', '#a06a9a', '#6a3f86', '#44296a') +
    vertical('lava', '#fff3a0', '#ffb02e', '#f2561e', '#d2302f') +
    vertical('ash', '#ffe6dc', '#e0b0c0') +
    vertical('sea', '#c98ab0', '#5a78c8', '#2f5fae', '#244a8e') +
    vertical('near', '#5a7fd0/.9', '#2f5fae', '#234a8e') +
    vertical('front', '#3f68ba/.95', '#234a8e', '#183468') +
    halo('halo', '#fff0b8'),
};

/** Far from all land. What rises here stands behind the front waves, which are a picture of their own. */
export const openSea: Drawing = {
  width: 720,
  height: 760,
  body: `<rect width="720" height="760" fill="url(#sky)"/>${beams(360, 330, '#ffffff', 0.2, 16)}<circle cx="360" cy="340" r="350" fill="url(#halo)"/>
    ${cloud(-110, 130, 0.85)}${cloud(530, 100, 0.85)}${cloud(-60, 330, 0.5)}${cloud(600, 340, 0.45)}<rect y="440" width="720" height="320" fill="url(#sea)"/>${glints(448, 740, 30)}
    ${underSail('orange', 20, 366, 0.4)}
    ${crest(500, 'url(#far)', { height: 260, long: 100, high: 10 })}`,
  defs:
    vertical('sky', '#2a86dc', '#6cc3f5', '#d6f4ff', '#e8fbff') +
    vertical('sea', '#5ccbea', '#2f9fdc') +
    vertical('far', '#48b4e4', '#1f7fc4') +
    halo('halo'),
};

/** Covers the feet of whoever rises from the sea. */
const swell: Drawing = {
  width: 720,
  height: 150,
  body: `${crest(52, 'url(#back)', { height: 110, long: 144, high: 15 })}<path d="M150 62Q250 22 360 34T570 62Q530 88 360 86T150 62Z" fill="#f2fdff" fill-opacity=".85"/>${crest(92, 'url(#front)', { height: 70, long: 120, high: 11 })}`,
  defs: vertical('back', '#4cbbe8/.92', '#2387cc') + vertical('front', '#2f97d6', '#17609c'),
};

/** Far below: columns of a town that sank, and light from above. */
export const abyss: Drawing = {
  width: 720,
  height: 760,
  body: `<rect width="720" height="760" fill="url(#deep)"/>${repeat(7, index => `<path d="M${40 + index * 104} -20h${46 + (index % 3) * 16}L${index * 120 + 30} 700h-${70 + (index % 2) * 30}Z" fill="#d8fff6" fill-opacity="${0.07 + (index % 3) * 0.04}"/>`)}<circle cx="360" cy="360" r="330" fill="url(#halo)"/>
    ${[30, 130, 560, 650].map((x, index) => column(x, 600 + (index % 2) * 26, 0.9 + (index % 2) * 0.25)).join('')}
    <path d="M0 580Q180 540 360 552T720 578V760H0Z" fill="url(#ground)"/>
    ${sign('🪸', -14, 520, 130)}${sign('🪸', 612, 526, 120)}${sign('🐚', 130, 600, 46)}${sign('🐠', 70, 250, 54)}${sign('🐟', 600, 330, 46)}${sign('🐠', 636, 200, 42)}
    ${repeat(26, index => `<circle cx="${(index * 191) % 720}" cy="${90 + ((index * 83) % 470)}" r="${4 + (index % 4) * 3}" fill="#fff" fill-opacity=".12" stroke="#e0fffa" stroke-opacity=".6" stroke-width="2"/>`)}`,
  defs:
    vertical('deep', '#2fb8c8', '#1c86b4', '#1a5a9c', '#1a3f7e') +
    vertical('ground', '#5a8fd0', '#2f5a9e', '#20407a') +
    vertical('marble', '#bfe4f0', '#7fb4d8', '#4f80b8') +
    round('halo', ['#e0fffa/.75', '#b0fff0/.3', '#90f0ff/0'], 0.5, 0.5),
};

function column(x: number, y: number, scale: number) {
  return at(
    x,
    y,
    `<path d="M-24 0L-20 -250H20L24 0Z" fill="url(#marble)"/><path d="M-9 0L-8 -250M9 0L8 -250" stroke="#2f5a9e" stroke-opacity=".4" stroke-width="4"/><rect x="-34" y="-268" width="68" height="22" rx="6" fill="url(#marble)"/><rect x="-34" y="-10" width="68" height="24" rx="6" fill="url(#marble)"/>`,
    scale,
  );
}

/** Guilds of all colours have come for one beast; it stands in their middle. */
export const siege: Drawing = {
  width: 720,
  height: 760,
  body: `<rect width="720" height="760" fill="url(#sky)"/>${beams(360, 330, '#fff3c0', 0.24, 16)}<circle cx="360" cy="340" r="360" fill="url(#halo)"/>${cloud(-110, 150, 0.85)}${cloud(540, 120, 0.85)}
    <rect y="430" width="720" height="330" fill="url(#sea)"/>${glints(440, 740, 30)}
    ${underSail('green', -30, 300, 0.66)}${underSail('purple', 586, 296, 0.66, true)}${underSail('blue', -74, 400, 1)}${underSail('red', 554, 396, 1, true)}
    ${crest(600, 'url(#far)', { height: 200, long: 100, high: 10 })}`,
  defs:
    vertical('sky', '#2f5fc8', '#8a84e0', '#ffb8a0', '#ffe0a8') +
    vertical('sea', '#e8a8b0', '#7f8fdc', '#4f70c8') +
    vertical('far', '#6a88d8', '#3f62b8') +
    halo('halo', '#fff3c0'),
};

/** The bow of one's own ship, from which one sees the others fight. */
const deck: Drawing = {
  width: 720,
  height: 640,
  body: `<path d="M0 70Q360 -10 720 70V640H0Z" fill="#43200a"/><path d="M0 78Q360 -2 720 78V640H0Z" fill="url(#boards)"/>
    ${repeat(13, index => `<path d="M${360 + (index - 6) * 54} ${26 + (index - 6) ** 2 * 1.35}L${360 + (index - 6) * 104} 640" stroke="#5a2f10" stroke-opacity=".45" stroke-width="3.500"/>`)}
    <path d="M0 78Q360 -2 720 78V104Q360 24 0 104Z" fill="#2b1407" fill-opacity=".3"/>
    ${repeat(10, index => {
      const x = 36 + index * 72;
      const y = 26 + ((x - 360) / 360) ** 2 * 46;
      return `<rect x="${x - 11}" y="${y - 20}" width="22" height="62" rx="7" fill="#43200a"/><rect x="${x - 8}" y="${y - 17}" width="16" height="56" rx="5" fill="#d08a4c"/>`;
    })}
    <path d="M-10 50Q360 -34 730 50" fill="none" stroke="#43200a" stroke-width="26"/><path d="M-10 49Q360 -35 730 49" fill="none" stroke="#c98345" stroke-width="19"/><path d="M-10 44Q360 -40 730 44" fill="none" stroke="#ffce45" stroke-width="5"/>`,
  defs: vertical('boards', '#b9733a', '#c98446', '#a5622c', '#8a4f24'),
};

/** Stands on the map where a camp has landed, or nobody yet. */
export const outpost = ([light, middle, dark]: readonly [string, string, string], mark: string): Drawing => ({
  width: 150,
  height: 175,
  body: `<ellipse cx="75" cy="156" rx="52" ry="15" fill="#2b1407" fill-opacity=".35"/><path d="M40 158L54 134H96L110 158Z" fill="#7a4620" stroke="#43200a" stroke-width="4" stroke-linejoin="round"/><path d="M54 134H96L99 140H51Z" fill="#d09555"/>
    <rect x="69" y="8" width="12" height="134" rx="6" fill="#43200a"/><rect x="71.500" y="10" width="7" height="130" rx="3.500" fill="#c98a4b"/><circle cx="75" cy="10" r="9" fill="#7a3d06"/><circle cx="75" cy="9.500" r="6.500" fill="url(#gold)"/>
    <path d="M80 20Q104 8 124 22T146 22L136 52L146 84Q124 94 104 82T80 84Z" fill="url(#dye)" stroke="#43200a" stroke-width="4" stroke-linejoin="round"/><path d="M84 26Q104 14 122 27T139 27" fill="none" stroke="#fff" stroke-opacity=".6" stroke-width="4" stroke-linecap="round"/>${sign(mark, 90, 32, 38)}`,
  defs: vertical('dye', light, middle, dark),
});

const attacker = (cloth: DyeName, turned: boolean): Drawing => ({
  width: 300,
  height: 286,
  body: underSail(cloth, 6, 4, 1.2, turned),
});

export const battles: Drawings = {
  ...inFolder('ui/worldBoss', { swell }),
  ...inFolder('ui/pvp', { deck, 'ship-own': attacker('blue', false), 'ship-other': attacker('red', true) }),
};
