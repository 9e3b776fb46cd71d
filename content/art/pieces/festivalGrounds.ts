// Where the festivals take place, as high as a screen. The places of `festival.ts` stand on their ground, below y = 330.
import { clay, disc, shape } from '../../figures/figure/clay';
import { at, blur, type Drawing, repeat, round, sign, vertical } from '../drawing';
import { bunting, type Cloth, cloths, fairDefs, lampCord, ship } from './fair';
import { cloud, glints } from './fleet';

const [width, height] = [720, 1280];

/** A mast at each side, with two cords of pennants between them. */
const decked = (colours: Cloth[]) =>
  `${[18, 702].map(x => `<path d="M${x} 560V104" stroke="#4a2308" stroke-width="15" stroke-linecap="round"/><path d="M${x - 1} 560V104" stroke="#c98345" stroke-width="9" stroke-linecap="round"/><circle cx="${x}" cy="102" r="11" fill="url(#gold)" stroke="#7a3d06" stroke-width="3"/>`).join('')}
  ${bunting([18, 118], [702, 118], 46, colours)}`;

const scattered = (things: [string, number, number, number][]) =>
  things.map(([name, x, y, size]) => sign(name, x, y, size)).join('');

/** Sand or grass that hides where a trunk ends. */
const mound = (x: number, y: number, fill: string) =>
  `<path d="M${x - 92} ${y}Q${x - 60} ${y - 26} ${x} ${y - 28}T${x + 92} ${y}Q${x} ${y + 24} ${x - 92} ${y}Z" fill="${fill}"/>`;

const grains = (top: number, fill: string) =>
  repeat(
    70,
    index =>
      `<circle cx="${(index * 277) % width}" cy="${top + ((index * 191) % (height - top))}" r="${1.5 + (index % 3)}" fill="${fill}" fill-opacity=".45"/>`,
  );

/** Boards, laid from place to place. */
const boards = (line: string) =>
  `<path d="${line}" fill="none" stroke="#7a4a20" stroke-opacity=".35" stroke-width="104" transform="translate(0 8)"/><path d="${line}" fill="none" stroke="#8a5526" stroke-width="96"/><path d="${line}" fill="none" stroke="#d6a066" stroke-width="94" stroke-dasharray="24 4"/><path d="${line}" fill="none" stroke="#e6b87e" stroke-width="70" stroke-dasharray="24 4"/>`;

/** A trodden path, soft at its edges. */
const trodden = (line: string, fill: string, edge: string) =>
  `<path d="${line}" fill="none" stroke="${edge}" stroke-width="104" stroke-linejoin="round" filter="url(#trodden)"/><path d="${line}" fill="none" stroke="${fill}" stroke-width="78" stroke-linejoin="round" filter="url(#trodden)"/>`;

const way = 'M360 600C350 690 250 650 240 740S520 800 500 890S340 960 360 1120V1400';

const beach: Drawing = {
  width,
  height,
  body: `<rect width="${width}" height="${height}" fill="url(#sky)"/><circle cx="360" cy="270" r="360" fill="url(#halo)"/>${cloud(-60, 150, 0.62)}${cloud(500, 196, 0.6)}
    <path d="M0 372Q60 330 120 338Q170 300 220 352L240 372ZM520 372Q570 330 620 336Q670 310 720 346V372Z" fill="#7cc0e0"/>
    <rect y="368" width="${width}" height="240" fill="url(#sea)"/>${glints(384, 504, 18)}
    ${ship(96, 330, 0.25)}
    <path d="M0 556Q150 486 330 512T720 478V${height}H0Z" fill="#e9fbff" fill-opacity=".9"/><path d="M0 572Q150 502 330 528T720 494V${height}H0Z" fill="#bfeef0"/><path d="M0 584Q150 514 330 540T720 506V${height}H0Z" fill="url(#sand)"/>
    ${boards(way)}${grains(600, '#c99a55')}
    ${scattered([
      ['🌴', -96, 380, 250],
      ['🌴', 566, 360, 250],
      ['🐚', 30, 1010, 50],
      ['🥥', 650, 742, 46],
      ['🏐', 322, 850, 52],
      ['🛟', 618, 1060, 76],
      ['🐢', 60, 1130, 70],
    ])}${mound(28, 634, '#f3cf93')}${mound(692, 614, '#f4d298')}${decked([cloths.orange, cloths.blue, cloths.red, cloths.green])}`,
  defs:
    fairDefs +
    vertical('sky', '#2f97e6', '#7fd0f6', '#e2f8ff', '#e2f8ff', '#e2f8ff', '#e2f8ff') +
    vertical('sea', '#2fb2dd', '#6fe0da') +
    vertical('sand', '#ffe8b6', '#f6d193', '#e6b26a') +
    round('halo', ['#ffffff/.95', '#fff8e0/.5', '#e8f8ff/0'], 0.5, 0.5),
};

/** A tree in full bloom; (0, 0) is its foot. */
const blossomTree = (size: number, colours: string[]) => {
  const puffs = [
    [-58, -150, 50],
    [52, -154, 52],
    [-4, -190, 62],
    [-30, -132, 44],
    [36, -124, 42],
  ];
  return `<g transform="scale(${size})">${clay(4, shape('M-16 0Q-8 -60 -12 -110H14Q10 -60 20 0Q2 8 -16 0Z', '#8a5530'))}${clay(4, puffs.map(([x, y, radius], index) => disc(x, y, radius, colours[index % colours.length])).join(''))}
    ${repeat(12, index => `<circle cx="${Math.round(-70 + ((index * 47) % 140))}" cy="${-200 + ((index * 31) % 96)}" r="5" fill="#fff" fill-opacity=".75"/>`)}</g>`;
};

const flowers: Drawing = {
  width,
  height,
  body: `<rect width="${width}" height="${height}" fill="url(#sky)"/><circle cx="360" cy="300" r="380" fill="url(#halo)"/>${cloud(-50, 160, 0.6)}${cloud(490, 140, 0.66)}
    <ellipse cx="130" cy="470" rx="280" ry="130" fill="#c8e6a0"/><ellipse cx="600" cy="480" rx="300" ry="160" fill="#b4dc8c"/>
    <path d="M330 380Q356 420 344 560H410Q396 420 392 372Z" fill="#d8f6ff"/><path d="M346 392Q362 440 356 560M372 384Q382 450 384 560" stroke="#8fdcf6" stroke-width="5" fill="none"/><ellipse cx="376" cy="556" rx="80" ry="16" fill="#fff" fill-opacity=".8"/>
    <path d="M0 520Q180 470 360 540T720 500V${height}H0Z" fill="url(#grass)"/><path d="M0 524Q180 474 360 544T720 504" stroke="#d9f7a0" stroke-width="6" fill="none" stroke-opacity=".7"/>
    ${trodden(way, '#f9ecc8', '#d6d488')}
    ${at(48, 640, blossomTree(1.25, ['#ff9ec6', '#ffb8d4', '#ff86b6']))}${at(680, 640, blossomTree(1.3, ['#ffb8d4', '#ff8fbc', '#ffc8de']))}
    ${scattered([
      ['🌷', 12, 950, 60],
      ['🌼', 66, 1000, 52],
      ['🌷', 640, 700, 56],
      ['🌼', 592, 738, 46],
      ['🌺', 320, 846, 56],
      ['🌻', 640, 1040, 80],
      ['🌷', 580, 1090, 58],
      ['🌼', 40, 1130, 60],
      ['🌷', 120, 1160, 60],
    ])}
    ${repeat(26, index => `<ellipse cx="${(index * 211) % width}" cy="${150 + ((index * 157) % 900)}" rx="8" ry="5" fill="#ff9ec6" fill-opacity=".8" transform="rotate(${index * 41} ${(index * 211) % width} ${150 + ((index * 157) % 900)})"/>`)}
    ${decked([cloths.pink, cloths.green, cloths.violet, cloths.orange])}`,
  defs:
    fairDefs +
    vertical('sky', '#6fa8f0', '#b8c8fa', '#ffe0ee', '#fff2dc', '#fff2dc', '#fff2dc') +
    blur('trodden', 5) +
    vertical('grass', '#a4e070', '#6fc04a', '#4f9e34') +
    round('halo', ['#ffffff/.95', '#fff4f8/.5', '#fff0f8/0'], 0.5, 0.5),
};

/** A surfboard that stands in the sand; (0, 0) is its foot. */
const surfboard = (one: string, other: string, turn: number) =>
  `<g transform="rotate(${turn})"><ellipse cy="4" rx="34" ry="9" fill="#2b1407" fill-opacity=".3"/>${clay(
    4,
    `${shape('M0 -210Q34 -170 30 -90Q28 -20 14 6H-14Q-28 -20 -30 -90Q-34 -170 0 -210Z', one)}${shape('M-31 -120L31 -104V-70L-30 -86Z', other)}${shape('M-29 -66L29 -50V-38L-28 -54Z', '#fffdf2')}`,
  )}</g>`;

const surf: Drawing = {
  width,
  height,
  body: `<rect width="${width}" height="${height}" fill="url(#sky)"/><circle cx="230" cy="330" r="330" fill="url(#halo)"/><circle cx="230" cy="350" r="74" fill="url(#sun)"/>${cloud(440, 120, 0.5)}
    <rect y="404" width="${width}" height="240" fill="url(#sea)"/>${repeat(9, index => `<rect x="${176 - (index % 2) * 24 + index * 4}" y="${412 + index * 13}" width="${130 - index * 10}" height="6" rx="3" fill="#fff3c0" fill-opacity="${(0.85 - index * 0.08).toFixed(2)}"/>`)}
    <path d="M250 590Q420 590 470 430Q500 300 620 250Q700 222 740 240V640H250Z" fill="url(#wave)"/>
    <path d="M620 250Q520 282 508 362Q552 322 596 336Q560 360 556 400Q620 340 740 350V240Q690 224 620 250Z" fill="url(#curl)"/>
    <path d="M620 250Q500 288 506 372Q518 350 540 344Q534 366 548 380Q556 352 582 342Q580 364 596 372Q606 344 636 338Q636 360 654 364Q668 340 740 336V306Q640 296 580 316Q590 276 660 256Q640 246 620 250Z" fill="#f6fdff"/>
    <path d="M300 584Q430 570 486 430M350 590Q500 580 540 450M430 594Q560 580 610 430" stroke="#d6f6ff" stroke-opacity=".6" stroke-width="6" fill="none" stroke-linecap="round"/>${sign('🏄', 396, 396, 128)}
    <path d="M0 588Q150 548 330 572T720 552V${height}H0Z" fill="#f2fdff"/><path d="M0 602Q150 562 330 586T720 566V${height}H0Z" fill="url(#sand)"/>
    ${boards(way)}${grains(620, '#b9794a')}
    ${at(32, 700, surfboard('#ff6a4d', '#ffd23f', -7))}${at(92, 690, surfboard('#2f9be8', '#fff6dc', 5))}${at(678, 760, surfboard('#ffc83d', '#e5334b', 6))}
    ${scattered([
      ['🐚', 30, 1010, 50],
      ['🥥', 322, 850, 50],
      ['🩴', 610, 1070, 70],
      ['🦀', 60, 1130, 64],
    ])}${lampCord([18, 118], [702, 118], 52, 13)}${[18, 702].map(x => `<path d="M${x} 560V104" stroke="#4a2308" stroke-width="15" stroke-linecap="round"/><path d="M${x - 1} 560V104" stroke="#c98345" stroke-width="9" stroke-linecap="round"/>`).join('')}`,
  defs:
    fairDefs +
    vertical('sky', '#3f7fe0', '#8fb4f6', '#ffd0b0', '#ffc48a', '#ffc48a', '#ffc48a') +
    vertical('sea', '#4a9fe0', '#2b7cc8', '#49c0dc') +
    vertical('wave', '#7fe3ee', '#2fa6dc', '#1a72b8') +
    vertical('curl', '#3fb6e4', '#1b70b6') +
    vertical('sand', '#ffdda8', '#f4c084', '#dc9a5c') +
    round('sun', ['#fffdf0', '#fff3b8', '#ffd968'], 0.4, 0.62) +
    round('halo', ['#fff6d8/.95', '#ffe0b0/.5', '#ffd0b0/0'], 0.5, 0.5),
};

export const festivalGrounds: Record<string, Drawing> = { beach, flowers, surf };
