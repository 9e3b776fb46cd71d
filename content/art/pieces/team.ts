// A few friends and their fire on the beach, the signs they sail under, and the steps on which the best stand.
import { at, type Drawing, type Drawings, inFolder, repeat, round, sign, vertical } from '../drawing';
import { beams, cloud, type DyeName, dyes, farIsland, glints, halo } from './fleet';

const oar = (angle: number, x = 78, y = 104, scale = 1) =>
  at(
    x,
    y,
    '<rect x="-5" y="-86" width="10" height="150" rx="5" fill="#7a3d06"/><rect x="-3" y="-84" width="6" height="146" rx="3" fill="#e0a560"/><path d="M0 92Q-18 88 -16 62Q-14 44 0 40Q14 44 16 62Q18 88 0 92Z" fill="#7a3d06"/><path d="M0 88Q-14 84 -12.500 62Q-11 47 0 44Q11 47 12.500 62Q14 84 0 88Z" fill="#f6c47c"/>',
    scale,
    angle,
  );

const shield = 'M78 34Q106 50 136 48Q142 128 78 166Q14 128 20 48Q50 50 78 34Z';

/** A shield over crossed oars. */
const icon = (cloth: DyeName, name: string): Drawing => {
  return {
    width: 156,
    height: 202,
    body: `${oar(36)}${oar(-36)}<path d="${shield}" fill="#2b1407" fill-opacity=".4" transform="translate(0 6)"/><path d="${shield}" fill="url(#gold)" stroke="#7a3d06" stroke-width="5" stroke-linejoin="round"/>
      <g transform="translate(78 100) scale(.85) translate(-78 -100)"><path d="${shield}" fill="url(#dye)" stroke="#7a3d06" stroke-width="4" stroke-linejoin="round"/><path d="M78 36Q104 51 134 49Q138 90 112 124Q100 70 78 36Z" fill="#fff" fill-opacity=".16"/></g>
      ${sign(name, 37, 56, 82)}`,
    defs: vertical('dye', ...dyes[cloth]),
  };
};

/** Shines round the shield that is chosen. */
const chosen: Drawing = {
  width: 170,
  height: 218,
  body: `<g transform="translate(7 8)" fill="none" stroke-linejoin="round"><path d="${shield}" stroke="#fff3a0" stroke-opacity=".45" stroke-width="17"/><path d="${shield}" stroke="#fffbe0" stroke-width="7"/></g>`,
};

const plate = (light: string, dark: string, rim: string): Drawing => ({
  width: 224,
  height: 190,
  body: `<path d="M6 30H218V190H6Z" fill="${rim}"/><path d="M9 33H215V190H9Z" fill="url(#side)"/><path d="M22 4H202L220 32H4Z" fill="${rim}"/><path d="M24 7H200L214 29H10Z" fill="url(#top)"/><path d="M9 33H215V40H9Z" fill="url(#gold)"/>`,
  defs: vertical('side', light, dark) + vertical('top', '#fff6dc', '#f0c987'),
});

/** A racing boat from above, its bow to the right; a team's name stands on it. */
const boat = (light: string, dark: string): Drawing => {
  const hull = 'M14 12Q4 33 14 54Q120 60 214 54Q258 48 280 33Q258 18 214 12Q120 6 14 12Z';
  const blade = (x: number, y: number) =>
    `<path d="M${x} 33L${x - 12} ${y}" stroke="#7a3d06" stroke-width="5" stroke-linecap="round"/><ellipse cx="${x - 13}" cy="${y}" rx="11" ry="4.500" fill="#f6c47c" stroke="#7a3d06" stroke-width="2"/>`;
  return {
    width: 284,
    height: 66,
    body: `${[70, 130, 190].map(x => blade(x, 5) + blade(x, 61)).join('')}<path d="${hull}" fill="#0b3a63" fill-opacity=".35" transform="translate(0 4)"/><path d="${hull}" fill="url(#hull)" stroke="#5a2e0e" stroke-width="3.500"/>
      <path d="M20 18Q14 33 20 48Q120 53 208 48Q236 44 254 33Q236 22 208 18Q120 13 20 18Z" fill="url(#deck)"/>`,
    defs: vertical('hull', light, dark) + vertical('deck', '#fffdf2', '#fdebc4'),
  };
};

/** The water on which one group rows, with buoys between the lanes. */
const lanes: Drawing = {
  width: 598,
  height: 210,
  body: `<rect x="1" y="1" width="596" height="208" rx="18" fill="#0f4a7c"/><rect x="4" y="4" width="590" height="202" rx="15" fill="url(#water)"/>
    ${glints(16, 200, 20, 560)}${repeat(15, index => `<circle cx="${30 + index * 38.4}" cy="131" r="6" fill="${index % 2 ? '#fff' : '#f2463c'}" stroke="#0f4a7c" stroke-opacity=".5" stroke-width="2"/>`)}`,
  defs: vertical('water', '#7fdcf2', '#3aa5dc'),
};

/** What all teams row for. */
const cup: Drawing = {
  width: 380,
  height: 320,
  body: `<g transform="translate(40 0)"><ellipse cx="150" cy="298" rx="104" ry="18" fill="#2b1407" fill-opacity=".35"/>${oar(34, 70, 150, 1.5)}${oar(-34, 230, 150, 1.5)}
    ${sign('🏆', 38, 40, 224)}${sign('⚓', 116, 92, 68)}</g>`,
};

export const team: Drawings = inFolder('ui/team', {
  ...Object.fromEntries(
    (
      [
        ['wolf', 'blue', '🐺'],
        ['tiger', 'teal', '🐯'],
        ['lion', 'red', '🦁'],
        ['bear', 'green', '🐻'],
        ['eagle', 'purple', '🦅'],
        ['shark', 'orange', '🦈'],
        ['penguin', 'teal', '🐧'],
        ['flamingo', 'blue', '🦩'],
        ['scorpion', 'green', '🦂'],
      ] as const
    ).map(([name, cloth, each]) => [`icon-${name}`, icon(cloth, each)]),
  ),
  zd_03: chosen,
  cup,
  lanes,
  zd_14: boat('#ffd964', '#ee8a14'),
  zd_14_1: boat('#d9985a', '#8a5024'),
  'step-1': plate('#ffd23f', '#d0780f', '#7a3d06'),
  'step-2': plate('#dde7f0', '#8ea3ba', '#4d6178'),
  'step-3': plate('#f0b884', '#a85f28', '#5f2f0e'),
});

const log = (x: number, y: number, width: number, angle: number) =>
  at(
    x,
    y,
    `<rect width="${width}" height="38" rx="19" fill="#4a2308"/><rect x="3" y="3" width="${width - 6}" height="31" rx="15.500" fill="url(#bark)"/><ellipse cx="${width - 16}" cy="18.500" rx="12" ry="15.500" fill="#f0c987" stroke="#7a4620" stroke-width="3"/><ellipse cx="${width - 16}" cy="18.500" rx="5" ry="7" fill="none" stroke="#b07a40" stroke-width="2.500"/>`,
    1,
    angle,
  );

const dusk =
  vertical('sky', '#4a5fc8', '#a884dc', '#ffb0a0', '#ffd9a0') +
  vertical('sea', '#d890b8', '#7a8fdc') +
  vertical('sand', '#ffdca0', '#e8ae6c', '#c98a50') +
  vertical('bark', '#b87438', '#7a4620') +
  round('fire', ['#fff3b0/.95', '#ffc860/.5', '#ffa040/0'], 0.5, 0.5);

/** Evening on the beach, with room round the fire. */
export const campfire: Drawing = {
  width: 720,
  height: 620,
  body: `<rect width="720" height="620" fill="url(#sky)"/>${repeat(24, index => `<circle cx="${(index * 193) % 720}" cy="${96 + ((index * 67) % 150)}" r="${1.4 + (index % 3) * 0.8}" fill="#fff" fill-opacity=".75"/>`)}
    <circle cx="360" cy="352" r="96" fill="#fff0c0"/><circle cx="360" cy="352" r="220" fill="url(#fire)"/>${farIsland(-40, 356, 1, '#b79ad6', '#9079c4')}${farIsland(520, 356, 1, '#c9a3d4', '#a585c8')}
    <rect y="352" width="720" height="90" fill="url(#sea)"/>${glints(358, 420, 18)}<path d="M0 420Q360 386 720 420V620H0Z" fill="#fff" fill-opacity=".8"/><path d="M0 430Q360 396 720 430V620H0Z" fill="url(#sand)"/>
    ${sign('🌴', -80, 196, 250)}${sign('🌴', 572, 214, 220)}${sign('⛺', 60, 344, 136)}${sign('🪵', 596, 420, 62)}
    <circle cx="360" cy="500" r="230" fill="url(#fire)"/>${log(196, 520, 120, 8)}${log(408, 536, 120, -8)}
    ${log(306, 522, 112, 18)}${log(312, 556, 112, -18)}${sign('🔥', 304, 424, 112)}`,
  defs: dusk,
};

/** A clear day for the teams' great match; its sand may be covered. */
export const regatta: Drawing = {
  width: 720,
  height: 1280,
  body: `<rect width="720" height="1280" fill="url(#sky)"/>${beams(360, 380, '#ffffff', 0.2, 16)}<circle cx="360" cy="380" r="380" fill="url(#halo)"/>${cloud(-100, 190, 0.8)}${cloud(540, 160, 0.8)}
    ${farIsland(-60, 500, 1.1)}${farIsland(510, 500, 1.1)}<rect y="496" width="720" height="784" fill="url(#sea)"/>${glints(510, 1240, 60)}
    ${repeat(13, index => `<circle cx="${index * 60}" cy="${604 + Math.round(12 * Math.sin(index * 1.3))}" r="13" fill="${index % 2 ? '#fff6dc' : '#f0523f'}" stroke="#7a1313" stroke-opacity=".5" stroke-width="2.500"/>`)}
    ${sign('🚣', 18, 506, 130)}${sign('🚣', 574, 512, 124)}
    <path d="M0 830Q360 770 720 830V1280H0Z" fill="#fff" fill-opacity=".85"/><path d="M0 844Q360 784 720 844V1280H0Z" fill="url(#sand)"/>
    ${repeat(44, index => `<circle cx="${(index * 137) % 720}" cy="${880 + ((index * 53) % 380)}" r="${1.5 + (index % 3)}" fill="#b98442" fill-opacity=".45"/>`)}`,
  defs:
    vertical('sky', '#2a86dc', '#7fd0f8', '#d6f4ff', '#e8fbff', '#e8fbff') +
    vertical('sea', '#4cc0e8', '#7fe6df', '#7fe6df') +
    vertical('sand', '#ffe9ba', '#f0c884', '#dcab64') +
    halo('halo'),
};

/** The evening after it: paper in the air, and room for the steps. */
export const celebration: Drawing = {
  width: 720,
  height: 1280,
  body: `<rect width="720" height="1280" fill="url(#sky)"/>${beams(360, 420, '#fff3a0', 0.28, 16)}<circle cx="360" cy="420" r="420" fill="url(#halo)"/>${cloud(-100, 190, 0.8)}${cloud(540, 160, 0.8)}
    ${farIsland(-60, 560, 1.1, '#b79ad6', '#9079c4')}${farIsland(510, 560, 1.1, '#c9a3d4', '#a585c8')}<rect y="556" width="720" height="724" fill="url(#sea)"/>${glints(570, 1240, 60)}
    ${repeat(54, index => `<rect x="${(index * 131) % 720}" y="${100 + ((index * 83) % 640)}" width="${9 + (index % 3) * 3}" height="${14 + (index % 4) * 3}" rx="3" fill="${['#ffd23f', '#ee4a44', '#5fbf3a', '#3f9df0', '#ff9ec6', '#fff6dc'][index % 6]}" transform="rotate(${(index * 37) % 180} ${(index * 131) % 720} ${100 + ((index * 83) % 640)})"/>`)}
    <path d="M0 900Q360 850 720 900V1280H0Z" fill="#fff" fill-opacity=".85"/><path d="M0 914Q360 864 720 914V1280H0Z" fill="url(#sand)"/>`,
  defs:
    vertical('sky', '#4a5fc8', '#a884dc', '#ffb0a0', '#ffe0a8', '#ffe0a8') +
    vertical('sea', '#e89ab8', '#8fa0e8', '#7a8fdc') +
    vertical('sand', '#ffe4b0', '#f0bc80', '#d49c60') +
    halo('halo', '#fff3c0'),
};

const anchorStars = [
  [360, 52],
  [360, 96],
  [300, 104],
  [420, 104],
  [360, 168],
  [360, 236],
  [282, 214],
  [246, 164],
  [438, 214],
  [474, 164],
];

/** Friends who know their way by the same stars. */
export const constellation: Drawing = {
  width: 720,
  height: 280,
  body: `<rect width="720" height="280" fill="url(#night)"/><circle cx="360" cy="150" r="210" fill="url(#halo)"/>
    ${repeat(60, index => `<circle cx="${(index * 193) % 720}" cy="${(index * 67) % 250}" r="${1.2 + (index % 3) * 0.9}" fill="#fff" fill-opacity="${0.35 + (index % 4) * 0.15}"/>`)}
    <path d="M360 52V236M300 104H420M246 164L282 214L360 236L438 214L474 164" fill="none" stroke="#bfe0ff" stroke-opacity=".8" stroke-width="3.500"/>
    ${anchorStars.map(([x, y], index) => sign('⭐', x - 16 - (index % 2) * 3, y - 16 - (index % 2) * 3, 32 + (index % 2) * 6)).join('')}
    ${farIsland(-40, 280, 0.8, '#3a4a96', '#2c3a7e')}${farIsland(540, 280, 0.9, '#3a4a96', '#2c3a7e')}`,
  defs:
    vertical('night', '#1f2f7a', '#3f5fb8', '#7f8fe0') +
    round('halo', ['#a8d0ff/.5', '#88b0ff/.2', '#88b0ff/0'], 0.5, 0.5),
};

/** What everybody brings for the pot. */
export const supper: Drawing = {
  width: 720,
  height: 280,
  body: `<rect width="720" height="280" fill="url(#sky)"/><circle cx="360" cy="170" r="250" fill="url(#fire)"/>${farIsland(-40, 150, 0.8, '#b79ad6', '#9079c4')}${farIsland(560, 150, 0.8, '#c9a3d4', '#a585c8')}<rect y="148" width="720" height="40" fill="url(#sea)"/>
    <path d="M0 184Q360 158 720 184V280H0Z" fill="url(#sand)"/>${sign('🔥', 296, 146, 128)}${sign('🍲', 268, 42, 184)}
    ${sign('🐟', 66, 160, 92)}${sign('🍖', 168, 176, 76)}${sign('🥥', 26, 214, 56)}${sign('🪵', 486, 164, 82)}${sign('🍍', 572, 146, 96)}${sign('🧀', 648, 206, 60)}`,
  defs: dusk,
};
