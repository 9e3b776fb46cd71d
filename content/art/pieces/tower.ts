// The tower of floors: a lighthouse of sandstone. The floor to fight on stands open, all others have their sail down.
import {
  at,
  type Drawing,
  type Drawings,
  horizontal,
  inFolder,
  repeat,
  round,
  sign,
  vertical,
  within,
} from '../drawing';

const stone = horizontal('stone', '#b57f45', '#ecca8f', '#fff0cc', '#fff6de', '#fbe3b2', '#dcb274', '#a06c38');

/** One storey's wall; it can be made taller. */
const wall: Drawing = {
  width: 600,
  height: 240,
  body: `<rect width="600" height="240" fill="url(#stone)"/>${repeat(6, row =>
    repeat(7, column => {
      const x = column * 100 - (row % 2) * 50;
      return (row * 5 + column * 3) % 4 || (column > 1 && column < 5)
        ? ''
        : `<rect x="${x + 6}" y="${row * 40 + 6}" width="88" height="28" rx="8" fill="#a86a2c" fill-opacity=".13"/>`;
    }),
  )}<rect width="7" height="240" fill="#5a3012"/><rect x="593" width="7" height="240" fill="#5a3012"/>`,
  defs: stone,
};

const posts = [14, 143, 272, 400, 529, 658];
const rope = `M14 6${posts
  .slice(1)
  .map(x => `Q${x - 64} 28 ${x} 6`)
  .join('')}`;

/** The gallery between two storeys, with a railing of rope. */
const deck: Drawing = {
  width: 672,
  height: 62,
  body: `<rect x="22" y="46" width="628" height="14" fill="#3c1f0b" fill-opacity=".35"/>
    <path d="${rope}" fill="none" stroke="#6b3c14" stroke-width="8"/><path d="${rope}" fill="none" stroke="#f0c987" stroke-width="4.5"/>
    ${posts.map(x => `<rect x="${x - 8}" y="0" width="16" height="30" rx="5" fill="#5a3012"/><rect x="${x - 5.5}" y="2" width="11" height="28" rx="4" fill="#d08a4c"/>`).join('')}
    <rect x="1" y="22" width="670" height="30" rx="9" fill="#43200a"/><rect x="3.500" y="24" width="665" height="24" rx="7.500" fill="url(#beam)"/><rect x="6" y="25.500" width="660" height="3" rx="1.500" fill="#f6bf80"/>
    <rect x="3.500" y="39" width="665" height="5" fill="url(#gold)"/>`,
  defs: vertical('beam', '#d08a4c', '#a9683a', '#7c431b'),
};

const opening = 'M12 190V74Q12 12 74 12H486Q548 12 548 74V190Z';

/** The room behind the wall, lit by two lamps. */
const room: Drawing = {
  width: 560,
  height: 196,
  body: `<path d="M2 194V72Q2 2 72 2H488Q558 2 558 72V194Z" fill="#7a3d06"/><path d="M4.500 192V73Q4.500 4.500 73 4.500H487Q555.500 4.500 555.500 73V192Z" fill="url(#gold)"/>
    <path d="${opening}" fill="#3a1a08"/><clipPath id="in"><path d="M14.500 190V75Q14.500 14.500 75 14.500H485Q545.500 14.500 545.500 75V190Z"/></clipPath>
    <g clip-path="url(#in)"><rect width="560" height="196" fill="url(#dusk)"/>
    ${repeat(5, index => `<rect x="${58 + index * 100}" y="34" width="44" height="70" rx="22" fill="#2a1450" fill-opacity=".35"/>`)}
    <circle cx="92" cy="66" r="110" fill="url(#lamp)"/><circle cx="468" cy="66" r="110" fill="url(#lamp)"/>
    <path d="M0 142H560V196H0Z" fill="url(#boards)"/>${[60, 150, 235, 325, 410, 500].map(x => `<path d="M${280 + (x - 280) * 0.86} 142L${x} 196" stroke="#4a230c" stroke-opacity=".55" stroke-width="2.500"/>`).join('')}
    <rect y="142" width="560" height="3" fill="#e3a763" fill-opacity=".6"/></g>${sign('🏮', 70, 26, 44)}${sign('🏮', 446, 26, 44)}`,
  defs:
    vertical('dusk', '#4d3596', '#7a4fb8', '#b06cc0') +
    vertical('boards', '#a5662f', '#7c431b') +
    round('lamp', ['#ffe9a0/.85', '#ffb85a/.35', '#ffb85a/0'], 0.5, 0.5),
};

const emblem =
  '<g transform="translate(0 2) scale(1.700)"><path d="M-13 8L13 17M13 8L-13 17" stroke="#fff" stroke-width="3.500" stroke-linecap="round"/><path d="M-9 0A9 9 0 1 1 9 0Q9 4.500 5.500 6.500V10H-5.500V6.500Q-9 4.500 -9 0Z" fill="#fff"/><circle cx="-3.600" cy="-.500" r="2.700" fill="#7a1313"/><circle cx="3.600" cy="-.500" r="2.700" fill="#7a1313"/></g>';

/** A striped sail that closes a storey. */
const sail: Drawing = {
  width: 560,
  height: 150,
  body: `<rect x="4" y="10" width="552" height="138" rx="12" fill="#3c1f0b" fill-opacity=".4"/>
    <clipPath id="cloth"><path d="M10 12H550V128${repeat(9, index => `Q${520 - index * 60} 148 ${490 - index * 60} 128`)}Z"/></clipPath>
    <path d="M10 12H550V128${repeat(9, index => `Q${520 - index * 60} 148 ${490 - index * 60} 128`)}Z" fill="#7a1313" stroke="#7a1313" stroke-width="5" stroke-linejoin="round"/>
    <g clip-path="url(#cloth)">${repeat(9, index => `<rect x="${10 + index * 60}" y="10" width="60" height="140" fill="url(#${index % 2 ? 'white' : 'red'})"/>`)}
    <rect y="12" width="560" height="18" fill="#3c1f0b" fill-opacity=".25"/></g>
    ${at(280, 78, `<circle r="44" fill="#7a1313"/><circle r="40" fill="url(#gold)"/><circle r="33" fill="#b51f2c"/>${emblem}`)}
    <rect x="2" y="2" width="556" height="20" rx="10" fill="#43200a"/><rect x="4.500" y="4" width="551" height="14" rx="7" fill="url(#yard)"/>
    ${[70, 490].map(x => `<rect x="${x - 9}" y="0" width="18" height="24" rx="5" fill="#f0c987" stroke="#6b3c14" stroke-width="2.500"/>`).join('')}`,
  defs:
    vertical('red', '#ff7a5e', '#e0403c', '#b3202c') +
    vertical('white', '#ffffff', '#fdf0d8', '#e4cda4') +
    vertical('yard', '#d08a4c', '#8a4f24'),
};

/** A rope ladder that hangs beside the tower. */
const ladder: Drawing = {
  width: 64,
  height: 240,
  body: `${[12, 52].map(x => `<path d="M${x} 0V240" stroke="#6b3c14" stroke-width="9"/><path d="M${x} 0V240" stroke="#f0c987" stroke-width="5"/><path d="M${x} 0V240" stroke="#b98442" stroke-width="5" stroke-dasharray="3 7"/>`).join('')}
    ${repeat(6, index => `<rect x="2" y="${14 + index * 40}" width="60" height="13" rx="6.500" fill="#43200a"/><rect x="4" y="${15.5 + index * 40}" width="56" height="8.500" rx="4" fill="#d08a4c"/>`)}`,
};

/** Where the player stands on his way up. */
const pin: Drawing = {
  width: 92,
  height: 84,
  body: `<path d="M70 24L90 42L70 60Z" fill="#7a3d06"/><circle cx="42" cy="43" r="41" fill="#2b1407" fill-opacity=".4"/><circle cx="42" cy="41" r="41" fill="#7a3d06"/><path d="M70 29L85 42L70 54Z" fill="#ffb92e"/><circle cx="42" cy="41" r="38" fill="url(#gold)"/>`,
};

// ---- the same in the size of the game's own floors

const storeySize = { width: 640, height: 620 };
const hallSize = { width: 600, height: 380 };

/** The empty hall behind the wall: an opening with its golden rim, and what is seen through it. */
function hallOf(inside: string, defs: string): Drawing {
  const { width, height } = hallSize;
  const arch = (inset: number) =>
    `M${inset} ${height}V${74}Q${inset} ${inset} ${74} ${inset}H${width - 74}Q${width - inset} ${inset} ${width - inset} 74V${height}Z`;
  return {
    width,
    height,
    body: `<rect x="-20" width="640" height="${height}" fill="url(#stone)"/><path d="${arch(2)}" fill="#7a3d06"/><path d="${arch(5)}" fill="url(#gold)"/><path d="${arch(13)}" fill="#3a1a08"/>
      <clipPath id="in"><path d="${arch(16)}"/></clipPath><g clip-path="url(#in)"><rect width="${width}" height="${height}" fill="url(#dusk)"/>
      ${repeat(5, index => `<rect x="${66 + index * 106}" y="70" width="46" height="120" rx="23" fill="#2a1450" fill-opacity=".35"/>`)}${inside}
      <path d="M0 300H${width}V${height}H0Z" fill="url(#boards)"/>${[40, 130, 215, 300, 385, 470, 560].map(x => `<path d="M${300 + (x - 300) * 0.84} 300L${x} ${height}" stroke="#4a230c" stroke-opacity=".55" stroke-width="2.500"/>`).join('')}
      <rect y="300" width="${width}" height="3" fill="#e3a763" fill-opacity=".6"/></g>`,
    defs: stone + vertical('boards', '#a5662f', '#7c431b') + defs,
  };
}

/** Somebody waits there. */
const hall = hallOf(
  `<circle cx="84" cy="96" r="150" fill="url(#lamp)"/><circle cx="516" cy="96" r="150" fill="url(#lamp)"/>${sign('🏮', 58, 40, 52)}${sign('🏮', 490, 40, 52)}`,
  vertical('dusk', '#4d3596', '#7a4fb8', '#b06cc0') +
    round('lamp', ['#ffe9a0/.85', '#ffb85a/.35', '#ffb85a/0'], 0.5, 0.5),
);

/** A whole floor whose lamps are out. */
const storey: Drawing = {
  ...storeySize,
  body: `<rect width="640" height="620" fill="url(#stone)"/>${repeat(16, row =>
    repeat(8, column => {
      const x = column * 100 - (row % 2) * 50;
      return (row * 5 + column * 3) % 4
        ? ''
        : `<rect x="${x + 6}" y="${row * 40 + 6}" width="88" height="28" rx="8" fill="#a86a2c" fill-opacity=".13"/>`;
    }),
  )}<rect width="7" height="620" fill="#5a3012"/><rect x="633" width="7" height="620" fill="#5a3012"/>
    ${within(hallOf('', vertical('dusk', '#2a1f56', '#43307a', '#5f4488')), 20, 68)}`,
  defs: stone,
};

/** Covers a hall that nobody may enter yet. */
const curtain: Drawing = {
  width: 600,
  height: 366,
  body: `<clipPath id="cloth"><path d="M8 12H592V342${repeat(8, index => `Q${555.5 - index * 73} 366 ${519 - index * 73} 342`)}Z"/></clipPath>
    <path d="M8 12H592V342${repeat(8, index => `Q${555.5 - index * 73} 366 ${519 - index * 73} 342`)}Z" fill="#7a1313" stroke="#7a1313" stroke-width="5" stroke-linejoin="round"/>
    <g clip-path="url(#cloth)">${repeat(8, index => `<rect x="${8 + index * 73}" y="10" width="73" height="356" fill="url(#${index % 2 ? 'white' : 'red'})"/>`)}
    <rect y="12" width="600" height="22" fill="#3c1f0b" fill-opacity=".25"/></g>
    ${at(300, 180, `<circle r="64" fill="#7a1313"/><circle r="59" fill="url(#gold)"/><circle r="50" fill="#b51f2c"/><g transform="scale(1.500)">${emblem}</g>`)}
    <rect x="2" y="2" width="596" height="22" rx="11" fill="#43200a"/><rect x="4.500" y="4" width="591" height="16" rx="8" fill="url(#yard)"/>
    ${[70, 530].map(x => `<rect x="${x - 9}" y="0" width="18" height="27" rx="5" fill="#f0c987" stroke="#6b3c14" stroke-width="2.500"/>`).join('')}`,
  defs: sail.defs,
};

const porthole = (x: number) =>
  at(
    x,
    66,
    `<circle cy="4" r="53" fill="#5a3012" fill-opacity=".35"/><circle r="52" fill="#7a3d06"/><circle r="49" fill="url(#gold)"/>
    ${repeat(8, index => `<circle cx="${(43 * Math.cos((index * Math.PI) / 4)).toFixed(1)}" cy="${(43 * Math.sin((index * Math.PI) / 4)).toFixed(1)}" r="3.500" fill="#9a5a10"/>`)}
    <circle r="37" fill="#3a1a08"/><circle r="34" fill="url(#glass)"/><path d="M0 -34V34M-34 0H34" stroke="#7a3d06" stroke-width="6"/><path d="M-24 -10Q-18 -26 -4 -28" fill="none" stroke="#fff" stroke-opacity=".75" stroke-width="5" stroke-linecap="round"/>`,
  );

/** Below a closed hall. */
const portholes: Drawing = {
  width: 600,
  height: 132,
  body: [120, 300, 480].map(porthole).join(''),
  defs: round('glass', ['#fff3b0', '#ffc65a', '#d9772a'], 0.5, 0.6),
};

export const tower: Drawings = inFolder('ui/tower', {
  ...{ wall, deck, room, sail, ladder, pin },
  ...{ hall, storey, curtain, portholes },
});

const cloud = (x: number, y: number, scale: number, opacity = 1) =>
  at(
    x,
    y,
    `<g fill-opacity="${opacity}"><path d="M-120 40Q-160 40 -156 8Q-150 -20 -112 -16Q-96 -62 -40 -54Q-8 -92 44 -68Q84 -74 96 -34Q150 -40 154 6Q156 40 118 40Z" fill="url(#cloud)"/></g>`,
    scale,
  );

/** High above the sea, at evening. */
export const towerSky: Drawing = {
  width: 720,
  height: 1280,
  body: `<rect width="720" height="1280" fill="url(#sky)"/><circle cx="360" cy="520" r="520" fill="url(#halo)"/>
    ${repeat(26, index => `<circle cx="${(index * 193) % 720}" cy="${(index * 67) % 300}" r="${1.2 + (index % 3) * 0.8}" fill="#fff" fill-opacity="${0.35 + (index % 4) * 0.15}"/>`)}
    ${cloud(40, 330, 0.9, 0.75)}${cloud(690, 250, 0.8, 0.7)}${cloud(700, 640, 1.1, 0.9)}${cloud(10, 760, 1.2, 0.9)}${cloud(80, 1120, 1.5)}${cloud(640, 1080, 1.6)}${cloud(360, 1240, 2.2)}`,
  defs:
    vertical('sky', '#27489f', '#3f7fd8', '#74b9f5', '#c2e8ff', '#ffe6c4') +
    vertical('cloud', '#ffffff', '#fff2e4', '#ffd6c4') +
    round('halo', ['#fff6d8/.7', '#fff0c8/.25', '#fff0c8/0'], 0.5, 0.5),
};
