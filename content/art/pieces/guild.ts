// A guild's flag, and the places where its crews meet: the hall, the harbour, the yard.
import { at, type Drawing, type Drawings, inFolder, repeat, round, sign, vertical, within } from '../drawing';
import { items } from '../icons/items';
import { beams, cloud, crest, type DyeName, dyes, farIsland, glints, halo, ship, underSail } from './fleet';

// ---- flags

const cuts = {
  point: 'M14 16H106V104L60 134L14 104Z',
  tails: 'M14 16H106V132L60 106L14 132Z',
  round: 'M14 16H106V92Q104 130 60 132Q16 130 14 92Z',
};

const patterns = {
  plain: '',
  stripes: repeat(3, index => `<rect x="${20 + index * 32}" y="10" width="16" height="130"/>`),
  bars: repeat(3, index => `<rect y="${32 + index * 36}" width="120" height="17"/>`),
  halves: '<rect x="60" width="60" height="140"/>',
  slant: '<path d="M-10 96L130 6V54L-10 144Z"/>',
  rays: repeat(6, index => `<path d="M0 0L-13 -110H13Z" transform="translate(60 68) rotate(${index * 60})"/>`),
};

/** Hangs from a golden rod; a badge is put on it. */
const flag = (cloth: DyeName, cut: keyof typeof cuts, pattern: keyof typeof patterns, second = '#fff6dc'): Drawing => ({
  width: 120,
  height: 140,
  body: `<path d="${cuts[cut]}" fill="#2b1407" fill-opacity=".4" transform="translate(0 5)"/><clipPath id="cloth"><path d="${cuts[cut]}"/></clipPath>
    <g clip-path="url(#cloth)"><rect width="120" height="140" fill="url(#dye)"/><g fill="${second}" fill-opacity=".85">${patterns[pattern]}</g><rect width="120" height="140" fill="url(#folds)"/></g>
    <path d="${cuts[cut]}" fill="none" stroke="#7a3d06" stroke-width="8" stroke-linejoin="round"/><path d="${cuts[cut]}" fill="none" stroke="#ffce45" stroke-width="4.500" stroke-linejoin="round"/>
    <rect x="3" y="7" width="114" height="15" rx="7.500" fill="#7a3d06"/><rect x="5.500" y="9" width="109" height="9.500" rx="4.750" fill="url(#gold)"/>
    ${[9, 111].map(x => `<circle cx="${x}" cy="14" r="9" fill="#7a3d06"/><circle cx="${x}" cy="13.500" r="6.500" fill="url(#gold)"/>`).join('')}`,
  defs:
    vertical('dye', ...dyes[cloth]) +
    '<linearGradient id="folds" x1="0" x2=".333" y1="0" y2="0" spreadMethod="reflect"><stop offset="0" stop-color="#fff" stop-opacity=".22"/><stop offset="1" stop-color="#1d0d24" stop-opacity=".2"/></linearGradient>',
});

const badge = (name: string): Drawing => ({
  width: 80,
  height: 80,
  body: `<circle cx="40" cy="42" r="37" fill="#2b1407" fill-opacity=".35"/><circle cx="40" cy="40" r="37" fill="#7a3d06"/><circle cx="40" cy="40" r="34.500" fill="url(#gold)"/><circle cx="40" cy="40" r="29.500" fill="#7a3d06"/><circle cx="40" cy="40" r="28" fill="url(#cream)"/>${sign(name, 17, 17, 46)}`,
  defs: vertical('cream', '#fffdf2', '#f6dfb0'),
});

/** Nobody is there: a still sea under the moon. */
const asleep: Drawing = {
  width: 200,
  height: 200,
  body: `<circle cx="100" cy="100" r="92" fill="#fff6dc" fill-opacity=".9"/><circle cx="100" cy="100" r="84" fill="url(#night)"/><clipPath id="in"><circle cx="100" cy="100" r="84"/></clipPath>
    <g clip-path="url(#in)">${sign('🌙', 112, 26, 50)}${sign('🐙', 54, 62, 92)}<path d="M0 128q16 -12 34 0t34 0t34 0t34 0t34 0t34 0V200H0Z" fill="#3f86d4"/><path d="M0 150q16 -12 34 0t34 0t34 0t34 0t34 0t34 0V200H0Z" fill="#2a62ae"/></g>${sign('💤', 128, 58, 44)}`,
  defs: vertical('night', '#3a3f9e', '#8a6fd0'),
};

export const guild: Drawings = inFolder('ui/guild', {
  'flag-orange': flag('orange', 'point', 'plain'),
  'flag-blue': flag('blue', 'point', 'stripes'),
  'flag-red': flag('red', 'tails', 'plain'),
  'flag-green': flag('green', 'round', 'halves'),
  'flag-purple': flag('purple', 'tails', 'rays'),
  'flag-teal': flag('teal', 'round', 'bars'),
  'flag-sunrise': flag('red', 'point', 'rays', '#ffd23f'),
  'flag-storm': flag('blue', 'tails', 'slant'),
  ...Object.fromEntries(
    Object.entries({
      anchor: '⚓',
      skull: '💀',
      parrot: '🦜',
      octopus: '🐙',
      whale: '🐳',
      compass: '🧭',
      trident: '🔱',
      crab: '🦀',
      shark: '🦈',
      turtle: '🐢',
      crown: '👑',
      dragon: '🐲',
    }).map(([name, each]) => [`badge-${name}`, badge(each)]),
  ),
  asleep,
});

// ---- places

const gear = (name: string, x: number, y: number, scale: number, angle = 0) =>
  within(items['icon/item-gear']?.[`icon/item/${name}`] ?? items['icon/item'][`icon/item/${name}`], x, y, scale, angle);

const window = (x: number, y: number, width: number, height: number) => {
  const arch = (edge: number) =>
    `M${x - width / 2 - edge} ${y + height + edge}V${y + width / 2}a${width / 2 + edge} ${width / 2 + edge} 0 0 1 ${width + 2 * edge} 0V${y + height + edge}Z`;
  return `<path d="${arch(13)}" fill="#4a2308"/><path d="${arch(10)}" fill="url(#beam)"/><path d="${arch(3)}" fill="url(#gold)"/><path d="${arch(0)}" fill="url(#day)"/>
    <path d="M${x - width / 2} ${y + height * 0.68}H${x + width / 2}V${y + height}H${x - width / 2}Z" fill="url(#sea)"/>
    <path d="M${x} ${y}V${y + height}M${x - width / 2} ${y + width / 2}H${x + width / 2}M${x - width / 2} ${y + height * 0.68}H${x + width / 2}" stroke="#8a4f24" stroke-width="6"/>`;
};

const lamp = (x: number, y: number) =>
  `<circle cx="${x}" cy="${y + 30}" r="110" fill="url(#lamp)"/><path d="M${x} -10V${y}" stroke="#4a2308" stroke-width="5"/>${sign('🏮', x - 30, y - 2, 60)}`;

/** Long dyes between the windows. */
const drape = (x: number, cloth: DyeName) =>
  at(
    x,
    52,
    `<path d="M-27 0H27V236L0 212L-27 236Z" fill="#2b1407" fill-opacity=".4" transform="translate(0 7)"/><path d="M-27 0H27V236L0 212L-27 236Z" fill="url(#${cloth})" stroke="#7a3d06" stroke-width="7" stroke-linejoin="round"/><path d="M-27 0H27V236L0 212L-27 236Z" fill="none" stroke="#ffce45" stroke-width="3.500" stroke-linejoin="round"/>
    <circle cy="92" r="18" fill="#ffce45"/><circle cy="92" r="14.500" fill="#fff6dc"/>${sign('⚓', -11, 81, 22)}`,
  );

/** The great cabin of the flagship: the guild's flag hangs in its middle, over a carpet that leads to the door. */
export const hall: Drawing = {
  width: 720,
  height: 500,
  body: `<rect width="720" height="500" fill="url(#wall)"/>${repeat(12, index => `<rect x="${index * 62 - 12}" width="3.500" height="360" fill="#5a2f10" fill-opacity=".55"/><rect x="${index * 62 - 8}" width="2" height="360" fill="#ffd9a0" fill-opacity=".35"/>`)}
    ${window(120, 88, 124, 190)}${window(360, 70, 164, 214)}${window(600, 88, 124, 190)}<circle cx="360" cy="190" r="300" fill="url(#sun)"/>
    ${drape(232, 'blue')}${drape(488, 'red')}
    <path d="M0 0H720V38Q360 66 0 38Z" fill="#4a2308"/><path d="M0 0H720V32Q360 60 0 32Z" fill="url(#beam)"/><path d="M0 30Q360 58 720 30V36Q360 64 0 36Z" fill="url(#gold)"/>
    <path d="M0 344H720V500H0Z" fill="url(#floor)"/>${repeat(13, index => `<path d="M${360 + (index - 6) * 62} 344L${360 + (index - 6) * 104} 500" stroke="#5a2f10" stroke-opacity=".5" stroke-width="3"/>`)}
    <rect y="336" width="720" height="10" fill="#6a3a18"/><rect y="336" width="720" height="3" fill="#f6bf80"/>
    <path d="M262 346H458L560 500H160Z" fill="#7a0f22"/><path d="M268 346H452L548 500H172Z" fill="url(#carpet)"/><path d="M284 346H290L210 500H198ZM436 346H430L510 500H522Z" fill="url(#gold)"/>
    ${lamp(48, 58)}${lamp(672, 58)}
    ${gear('chest-gold', 36, 316, 1.9)}${gear('chest-purple', 590, 330, 1.6)}${sign('🧭', 156, 372, 52)}${sign('🦜', 548, 300, 66)}${sign('🪙', 150, 430, 30)}${sign('🪙', 186, 444, 26)}${sign('🪙', 548, 448, 28)}`,
  defs:
    vertical('wall', '#b9733a', '#d9924e', '#b5713a') +
    vertical('beam', '#d08a4c', '#a9683a', '#7c431b') +
    vertical('day', '#5cbcf5', '#aee6fb', '#f2fdff') +
    vertical('sea', '#3fb6e4', '#6fdce0') +
    vertical('floor', '#a5622c', '#c98446', '#a5622c') +
    vertical('carpet', '#b81d2b', '#e8453f', '#c92a34') +
    vertical('blue', ...dyes.blue) +
    vertical('red', ...dyes.red) +
    round('lamp', ['#fff0b0/.9', '#ffcf70/.4', '#ffc060/0'], 0.5, 0.5) +
    round('sun', ['#fffbe0/.3', '#fff3c0/.15', '#fff3c0/0'], 0.5, 0.5),
};

/** Crews under many colours lie before the harbour: whoever looks for one finds it here. */
export const anchorage: Drawing = {
  width: 720,
  height: 360,
  body: `<rect width="720" height="360" fill="url(#sky)"/>${beams(360, 214, '#fff6c8', 0.16)}<circle cx="360" cy="200" r="250" fill="url(#halo)"/>${cloud(-90, 10, 0.62)}${cloud(560, 24, 0.56)}
    ${farIsland(-30, 218, 0.9)}${farIsland(520, 218, 1)}<rect y="214" width="720" height="146" fill="url(#sea)"/>${glints(220, 340, 26)}
    ${underSail('green', 164, 112, 0.52)}${underSail('purple', 440, 110, 0.52, true)}${underSail('blue', 22, 100, 0.92)}${underSail('red', 480, 96, 0.94, true)}${underSail('orange', 232, 42, 1.1)}
    ${crest(316, 'url(#near)', { height: 60, long: 90, high: 8 })}`,
  defs:
    vertical('sky', '#2f8fe0', '#7fd0f8', '#e8fbff', '#e8fbff') +
    vertical('sea', '#4cc0e8', '#2f97d6') +
    vertical('near', '#3fa6e0', '#1c74ba') +
    halo('halo'),
};

/** High above the deck: here a new flag is hoisted. */
export const masthead: Drawing = {
  width: 720,
  height: 380,
  body: `<rect width="720" height="380" fill="url(#sky)"/>${beams(360, 190, '#ffffff', 0.2)}<circle cx="360" cy="190" r="270" fill="url(#halo)"/>${cloud(-60, 220, 0.9)}${cloud(470, 236, 0.9)}${cloud(-110, 40, 0.5)}${cloud(590, 30, 0.55)}
    <path d="M351 0H369V380H351Z" fill="#6a3a18"/><path d="M353.500 0H362V380H353.500Z" fill="#c98a4b"/><path d="M180 30H540V46H180Z" fill="#6a3a18"/><path d="M182 31.500H538V38H182Z" fill="#d09555"/>
    <path d="M190 44L60 380M530 44L660 380" stroke="#5a3418" stroke-width="5"/><path d="M206 44L112 380M514 44L608 380" stroke="#5a3418" stroke-width="5"/>${repeat(7, index => `<path d="M${184 - index * 16} ${74 + index * 42}H${200 - index * 11}M${536 + index * 16} ${74 + index * 42}H${520 + index * 11}" stroke="#5a3418" stroke-width="4"/>`)}
    ${sign('🦜', 122, 10, 66)}${sign('🕊️', 560, 96, 54)}
    <path d="M0 340Q360 300 720 340V380H0Z" fill="#ffffff" fill-opacity=".55"/>`,
  defs: vertical('sky', '#2f8fe0', '#6cc3f5', '#c9f0ff') + halo('halo'),
};

const plank = (x: number, y: number, width: number, height: number, angle = 0) =>
  at(
    x,
    y,
    `<rect width="${width}" height="${height}" rx="4" fill="#5a2f10"/><rect x="2.500" y="2.500" width="${width - 5}" height="${height - 7}" rx="3" fill="#d09555"/>`,
    1,
    angle,
  );

/** The guild's next ship on the slip, half in its scaffold. */
export const yard: Drawing = {
  width: 720,
  height: 400,
  body: `<rect width="720" height="400" fill="url(#sky)"/>${beams(360, 190, '#fff6c8', 0.16)}<circle cx="360" cy="180" r="260" fill="url(#halo)"/>${cloud(-80, 20, 0.6)}${cloud(570, 8, 0.6)}
    ${farIsland(-30, 250, 0.9)}${farIsland(540, 250, 0.9)}<rect y="246" width="720" height="60" fill="url(#sea)"/>${glints(250, 290, 16)}
    <path d="M0 300Q360 272 720 300V400H0Z" fill="#c98f4a"/><path d="M0 306Q360 278 720 306V400H0Z" fill="url(#sand)"/>
    ${at(196, 8, within(ship('orange'), 0, 0), 1.36)}
    ${plank(150, 296, 420, 20)}${plank(186, 308, 22, 44)}${plank(350, 308, 22, 44)}${plank(512, 308, 22, 44)}
    ${[146, 558].map(x => `${plank(x, 76, 15, 262)}`).join('')}${plank(96, 148, 118, 14)}${plank(96, 232, 118, 14)}${plank(508, 148, 118, 14)}${plank(508, 232, 118, 14)}${plank(104, 76, 15, 262)}${plank(600, 76, 15, 262)}
    ${sign('🪜', 28, 226, 96)}${sign('🔨', 118, 100, 50)}${sign('🪚', 566, 186, 48)}${sign('🪵', 30, 318, 66)}${sign('🪵', 86, 330, 58)}`,
  defs:
    vertical('sky', '#3fa5ea', '#8fd8f8', '#e8fbff') +
    vertical('sea', '#4cc0e8', '#7fe6df') +
    vertical('sand', '#ffe9ba', '#f0c884') +
    halo('halo'),
};

const rock = (x: number, y: number, scale: number, turned = false) =>
  at(
    x,
    y,
    `<g transform="scale(${turned ? -1 : 1} 1)"><path d="M-40 0Q-30 -150 20 -230Q34 -300 70 -250Q96 -180 120 -150Q160 -90 170 0Z" fill="url(#rock)"/><path d="M70 -250Q96 -180 120 -150Q160 -90 170 0H90Q104 -120 70 -250Z" fill="#2a2a6a" fill-opacity=".45"/><path d="M20 -226Q30 -262 52 -262Q40 -190 16 -140Q8 -180 20 -226Z" fill="#fff" fill-opacity=".25"/></g>`,
    scale,
  );

/** Foam where a rock stands in the water. */
const surf = (x: number, y: number, width: number) =>
  `<path d="M${x} ${y}q${width * 0.25} -22 ${width * 0.5} -6t${width * 0.5} 0q8 18 -24 18H${x + 20}q-30 0 -20 -12Z" fill="#f2fdff" fill-opacity=".85"/>`;

/** Between the teeth of the reef: whoever is hunted by the guild waits here. */
export const reef: Drawing = {
  width: 720,
  height: 760,
  body: `<rect width="720" height="760" fill="url(#sky)"/>${beams(360, 330, '#ffe9a0', 0.2, 14)}<circle cx="360" cy="320" r="330" fill="url(#halo)"/>
    ${cloud(-120, 30, 0.8)}${cloud(540, 60, 0.8)}<rect y="420" width="720" height="340" fill="url(#sea)"/>${glints(430, 740, 40)}
    ${rock(10, 470, 1.25)}${rock(710, 470, 1.35, true)}${rock(150, 450, 0.6)}${rock(590, 446, 0.62, true)}
    <ellipse cx="360" cy="520" rx="250" ry="58" fill="#0c3a68" fill-opacity=".35"/><ellipse cx="360" cy="512" rx="240" ry="52" fill="none" stroke="#fff" stroke-opacity=".75" stroke-width="7" stroke-dasharray="120 26 60 18"/><ellipse cx="360" cy="512" rx="180" ry="37" fill="none" stroke="#fff" stroke-opacity=".45" stroke-width="5" stroke-dasharray="70 22"/>
    ${surf(-20, 470, 270)}${surf(470, 470, 280)}`,
  defs:
    vertical('sky', '#3a3f9e', '#7a5fc8', '#f08a9a', '#ffd08a', '#ffd08a') +
    vertical('sea', '#3f86d4', '#1c4f9e') +
    vertical('rock', '#8f78d0', '#5a4aa8', '#3a3480') +
    halo('halo', '#fff0b8'),
};

/** A stall on the beach with more than one crew can carry. */
export const market: Drawing = {
  width: 720,
  height: 500,
  body: `<rect width="720" height="500" fill="url(#sky)"/>${beams(360, 190, '#fff6c8', 0.2)}<circle cx="360" cy="190" r="270" fill="url(#halo)"/>${farIsland(-40, 236, 0.9)}${farIsland(530, 236, 1)}
    <rect y="232" width="720" height="70" fill="url(#sea)"/>${glints(236, 280, 18)}<path d="M0 286Q360 258 720 286V500H0Z" fill="#fff" fill-opacity=".85"/><path d="M0 296Q360 268 720 296V500H0Z" fill="url(#sand)"/>
    ${sign('🌴', -74, 66, 240)}${sign('🌴', 566, 84, 220)}`,
  defs:
    vertical('sky', '#3fa5ea', '#8fd8f8', '#e8fbff') +
    vertical('sea', '#4cc0e8', '#7fe6df') +
    vertical('sand', '#ffe9ba', '#f0c884') +
    halo('halo'),
};

/** The master's desk, where all that happens is written down. */
export const logbook: Drawing = {
  width: 720,
  height: 300,
  body: `<rect width="720" height="300" fill="url(#wall)"/>${window(360, 10, 300, 168)}<circle cx="130" cy="120" r="210" fill="url(#lamp)"/><circle cx="590" cy="120" r="190" fill="url(#lamp)"/>
    <rect y="186" width="720" height="114" fill="url(#table)"/><rect y="186" width="720" height="7" fill="#f6bf80"/><rect y="193" width="720" height="5" fill="#6a3a18" fill-opacity=".5"/>
    ${sign('📖', 254, 84, 212)}${sign('🪶', 430, 70, 110)}${sign('🕯️', 92, 92, 122)}${sign('🧭', 196, 196, 66)}${sign('🌍', 540, 86, 128)}${sign('🗺️', 16, 186, 92)}${sign('🔭', 640, 180, 82)}`,
  defs:
    vertical('wall', '#a5622c', '#c98446') +
    vertical('beam', '#d08a4c', '#a9683a', '#7c431b') +
    vertical('day', '#3f5fc8', '#a884dc', '#ffc0a8') +
    vertical('sea', '#c890c0', '#6f86dc') +
    vertical('table', '#c07a3c', '#8a4f24') +
    round('lamp', ['#fff0b0/.8', '#ffcf70/.3', '#ffc060/0'], 0.5, 0.5),
};

const blueprint = `<g transform="rotate(-3 360 150)"><rect x="214" y="22" width="300" height="232" rx="6" fill="#0f3f78"/><rect x="219" y="27" width="290" height="222" rx="4" fill="url(#paper)"/>
  ${repeat(8, index => `<path d="M${250 + index * 36} 27V249M219 ${52 + index * 26}H509" stroke="#fff" stroke-opacity=".18" stroke-width="1.500"/>`)}<g filter="url(#chalk)">${at(262, 36, within(ship('orange'), 0, 0), 0.86)}</g></g>`;

/** Where the guild's clever heads make everything a little better. */
export const workshop: Drawing = {
  width: 720,
  height: 320,
  body: `<rect width="720" height="320" fill="url(#wall)"/>${repeat(12, index => `<rect x="${index * 62 - 12}" width="3.500" height="250" fill="#5a2f10" fill-opacity=".5"/>`)}<circle cx="110" cy="70" r="190" fill="url(#lamp)"/><circle cx="610" cy="70" r="190" fill="url(#lamp)"/>
    ${sign('🏮', 84, 2, 56)}${sign('🏮', 580, 2, 56)}${sign('⚙️', 26, 88, 78)}${sign('🔧', 116, 100, 62)}${sign('🪝', 176, 74, 46)}${sign('⚙️', 626, 84, 72)}${sign('🔨', 556, 96, 64)}${blueprint}
    <rect y="244" width="720" height="76" fill="url(#table)"/><rect y="244" width="720" height="7" fill="#f6bf80"/>${sign('🧭', 26, 196, 74)}${sign('🔭', 116, 176, 98)}${sign('📐', 508, 190, 80)}${sign('💣', 596, 186, 88)}${sign('🧪', 670, 190, 66)}`,
  defs:
    vertical('wall', '#a5622c', '#c98446') +
    vertical('table', '#c07a3c', '#8a4f24') +
    vertical('paper', '#3f8fe0', '#1f62b4') +
    round('lamp', ['#fff0b0/.8', '#ffcf70/.3', '#ffc060/0'], 0.5, 0.5) +
    '<filter id="chalk"><feColorMatrix values=".2 .2 .2 0 .5 .2 .2 .2 0 .6 .1 .1 .1 0 .85 0 0 0 .85 0"/></filter>',
};

/** What a great victory brings home. */
export const hoard: Drawing = {
  width: 720,
  height: 260,
  body: `<rect width="720" height="260" fill="url(#glow)"/>${beams(360, 170, '#fff3a0', 0.35, 16)}<circle cx="360" cy="170" r="240" fill="url(#halo)"/>
    <path d="M40 260Q120 190 220 214Q300 156 370 190Q470 150 540 206Q620 190 690 260Z" fill="url(#gold)" stroke="#b56a12" stroke-width="4"/>
    ${repeat(26, index => sign('🪙', 70 + ((index * 97) % 560), 206 + ((index * 31) % 40), 30))}
    ${gear('chest-gold', 288, 56, 2)}${gear('chest-purple', 128, 116, 1.3, -8)}${gear('chest-silver', 478, 118, 1.3, 8)}${sign('💎', 262, 182, 52)}${sign('👑', 426, 164, 70)}${sign('💎', 92, 206, 40)}${sign('💎', 604, 200, 44)}${sign('🏆', 590, 110, 76)}${sign('🔱', 52, 96, 80)}`,
  defs: vertical('glow', '#e0701c', '#ffb43c', '#ffd870') + halo('halo', '#fffbe0'),
};
