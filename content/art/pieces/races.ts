// Where captains are measured: the regatta of the rank races, the mast of the levels, and the post that asks for opinions.
import { at, type Drawing, type Drawings, inFolder, repeat, round, sign, vertical } from '../drawing';
import { bunting, type Cloth, cloths, fairDefs, pennant, ship, timber } from './fair';
import { cloud, glints } from './fleet';
import { lettering } from './lettering';

const [width, height] = [720, 420];
/** The ship in other colours. */
const racer = (x: number, y: number, scale: number, hue: number) =>
  `<g filter="url(#hue${hue})">${ship(x, y, scale)}</g>`;
const hueFilter = (hue: number) => `<filter id="hue${hue}"><feColorMatrix type="hueRotate" values="${hue}"/></filter>`;

const buoy = (x: number, y: number, place: number, colour: string) =>
  at(
    x,
    y,
    `<ellipse cy="4" rx="34" ry="9" fill="#fff" fill-opacity=".7"/><path d="M-26 0Q-24 -38 0 -62Q24 -38 26 0Q0 14 -26 0Z" fill="${colour}" stroke="#4a2308" stroke-width="3.500"/><path d="M-22 -20Q0 -8 22 -20" stroke="#fff" stroke-width="9" fill="none"/><path fill="#fff" stroke="#4a2308" stroke-width="4" paint-order="stroke" letters="${place}" size="30"/>`,
  );

const regatta = (sky: string[], water: string[], cloth: Cloth): Drawing => ({
  width,
  height,
  body: `<rect width="${width}" height="${height}" fill="url(#sky)"/><circle cx="360" cy="190" r="300" fill="url(#halo)"/>${cloud(-60, 70, 0.55)}${cloud(540, 50, 0.5)}<rect y="206" width="${width}" height="220" fill="url(#water)"/>
    ${glints(220, 400, 18)}
    ${timber(86, 70, 22, 190, 8)}${timber(612, 70, 22, 190, 8)}${bunting([96, 82], [624, 82], 26, [cloth, cloths.orange])}
    ${racer(96, 152, 0.27, 140)}${racer(492, 146, 0.29, 220)}${racer(262, 158, 0.4, 0)}${buoy(76, 334, 3, '#e09a5c')}${buoy(648, 330, 2, '#aebdd0')}${buoy(506, 344, 1, '#ffc83d')}`,
  defs:
    fairDefs +
    [0, 140, 220].map(hueFilter).join('') +
    vertical('sky', ...sky) +
    vertical('water', ...water) +
    round('halo', ['#ffffff/.95', '#fffbe8/.5', '#e8f8ff/0'], 0.5, 0.5),
});

export const regattas: Record<string, Drawing> = {
  power: regatta(['#3fa5ea', '#8fd8f8', '#e2f8ff'], ['#4fc8e0', '#1f8cc8'], cloths.red),
  recruit: regatta(['#6a8ae8', '#f0c0e0', '#ffe8dc'], ['#8fb4ea', '#4a70c0'], cloths.violet),
  tower: regatta(['#4a70d8', '#ffb890', '#ffe0a8'], ['#f0a884', '#3f80c0'], cloths.green),
};

/** The crow's nest high above the sea; the mast has a flag for every ten levels. */
const mast: Drawing = {
  width,
  height,
  body: `<rect width="${width}" height="${height}" fill="url(#sky)"/><circle cx="360" cy="180" r="330" fill="url(#halo)"/>${cloud(-50, 30, 0.7)}${cloud(500, 90, 0.75)}${cloud(-90, 250, 0.9)}${cloud(430, 270, 0.95)}
    ${timber(344, -10, 32, 440, 10)}<path d="M360 40L90 420M360 40L630 420" stroke="#5a3418" stroke-width="5"/>${repeat(7, index => `<path d="M${332 - index * 38} ${80 + index * 53}H${388 + index * 38}" stroke="#5a3418" stroke-width="4"/>`)}
    <path d="M240 232H480L456 322H264Z" fill="#4a2308"/><path d="M248 238H472L450 316H270Z" fill="url(#timber)"/>${repeat(6, index => `<path d="M${280 + index * 32} 240V314" stroke="#5a2f10" stroke-width="3"/>`)}${timber(226, 222, 268, 22, 9)}
    ${(
      [
        [150, 330, '10', cloths.green],
        [196, 262, '20', cloths.blue],
        [526, 262, '30', cloths.violet],
        [572, 330, '40', cloths.orange],
      ] as const
    )
      .map(
        ([x, y, level, cloth]) =>
          `${at(x, y, pennant(cloth), 1.9)}${at(x + 28, y - 42, `<path fill="#fff" stroke="${cloth.rim}" stroke-width="4" paint-order="stroke" letters="${level}" size="20"/>`)}`,
      )
      .join('')}`,
  defs:
    fairDefs +
    vertical('sky', '#2f8fe0', '#7fd0f6', '#e2f8ff') +
    round('halo', ['#ffffff/.95', '#fffbe8/.5', '#e8f8ff/0'], 0.5, 0.5),
};

/** A letter in a bottle has come ashore. */
const bottle: Drawing = {
  width,
  height,
  body: `<rect width="${width}" height="${height}" fill="url(#sky)"/><circle cx="360" cy="180" r="330" fill="url(#halo)"/>${cloud(-50, 40, 0.6)}${cloud(530, 60, 0.55)}<rect y="220" width="${width}" height="110" fill="url(#water)"/><path d="M0 318Q180 282 360 300T720 288V420H0Z" fill="#f6d193"/><path d="M0 318Q180 282 360 300T720 288" stroke="#fff" stroke-width="8" fill="none"/>
    <ellipse cx="360" cy="366" rx="220" ry="20" fill="#7a5530" fill-opacity=".3"/><g transform="translate(360 262) rotate(-12)"><path d="M-190 -56H70Q112 -56 124 -30H176V30H124Q112 56 70 56H-190Q-220 56 -220 26V-26Q-220 -56 -190 -56Z" fill="#bff0e4" fill-opacity=".62" stroke="#2f8a78" stroke-width="6"/>
    <rect x="172" y="-26" width="44" height="52" rx="10" fill="#c98345" stroke="#4a2308" stroke-width="5"/><rect x="-160" y="-34" width="220" height="68" rx="12" fill="#fff3d0" stroke="#c99a55" stroke-width="4"/><path d="M-134 -14H30M-134 4H10M-134 20H-30" stroke="#c99a55" stroke-width="6" stroke-linecap="round"/><rect x="-60" y="-40" width="24" height="80" fill="#e0403c"/><path d="M-194 -36H66" stroke="#fff" stroke-opacity=".8" stroke-width="10" stroke-linecap="round"/></g>
    ${sign('🦜', 540, 190, 120)}${sign('🐚', 90, 336, 58)}${sign('🦀', 176, 352, 54)}${sign('✏️', 520, 300, 70)}`,
  defs:
    fairDefs +
    vertical('sky', '#3fa5ea', '#8fd8f8', '#e2f8ff') +
    vertical('water', '#2fb2dd', '#6fe0da') +
    round('halo', ['#ffffff/.95', '#fffbe8/.5', '#e8f8ff/0'], 0.5, 0.5),
};

export const raceScenes: Record<string, Drawing> = { mast, bottle };

export const raceTitles: Drawings = inFolder('ui/busterRank', {
  power: lettering('战力冲榜', { size: 74 }),
  recruit: lettering('招募冲榜', { size: 74, colours: ['#fbf0ff', '#cfa0f8', '#7d3fc8'], rim: '#42197a' }),
  tower: lettering('高塔冲榜', { size: 74, colours: ['#f4ffe4', '#a6e06a', '#3f8f24'], rim: '#1c4a0c' }),
});
