// Frames for goods, heads and heroes, in seven qualities. A cell is drawn in three layers: frame, shade, thing.
import { cellSize, type Quality, qualities, quality } from '../../theme/tokens';
import { blur, box, type Drawing, type Drawings, inFolder, round, stops, vertical } from '../drawing';

interface Paint {
  rim: string;
  ground: string;
  dark: string;
  defs: string;
  sparkles: boolean;
}

/** The highest quality is no colour but all of them. */
function paintOf(name: Quality): Paint {
  const { light, middle, dark } = quality[name];
  if (name !== 'rainbow')
    return {
      rim: 'url(#rim)',
      ground: 'url(#ground)',
      dark,
      defs: vertical('rim', light, middle, middle) + round('ground', [light, light, middle, dark], 0.42, 0.95),
      sparkles: false,
    };
  const bow = ['#ff6b6b', '#ffb13d', '#fff06a', '#6ff08a', '#56c8ff', '#a983ff', '#ff7fd8'];
  return {
    rim: 'url(#rim)',
    ground: 'url(#ground)',
    dark: '#4b2c9a',
    defs: `<linearGradient id="rim" x1="0" y1="0" x2="1" y2="1">${stops(bow)}</linearGradient>${round('ground', ['#fff6d0', '#ffa8e2', '#8f7bff', '#4fb4f5'], 0.45, 0.85)}`,
    sparkles: true,
  };
}

export const sparkle = (x: number, y: number, reach: number, fill = '#fff') => {
  const waist = reach * 0.15;
  return `<path d="M${x} ${y - reach}Q${x + waist} ${y - waist} ${x + reach} ${y}Q${x + waist} ${y + waist} ${x} ${y + reach}Q${x - waist} ${y + waist} ${x - reach} ${y}Q${x - waist} ${y - waist} ${x} ${y - reach}Z" fill="${fill}"/>`;
};

const cell = (name: Quality): Drawing => {
  const size = cellSize;
  const { rim, ground, dark, defs, sparkles } = paintOf(name);
  const rect = (x: number, y: number, width: number, height: number, corner: number, fill: string) =>
    `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${corner}" fill="${fill}"/>`;
  return {
    width: size,
    height: size,
    body: `${rect(1, 3, size - 2, size - 3, 21, '#2b140773')}${rect(1, 1, size - 2, size - 4, 21, dark)}${rect(3, 3, size - 6, size - 8, 19, rim)}
      ${rect(9, 9, size - 18, size - 20, 14, dark)}${rect(10.5, 10.5, size - 21, size - 23, 12.5, ground)}
      ${sparkles ? sparkle(24, 34, 8) + sparkle(86, 30, 6) + sparkle(84, 72, 8) + sparkle(22, 76, 5) : ''}
      <path d="M13 26Q13 13 26 13H${size - 26}Q${size - 13} 13 ${size - 13} 26Q${size / 2} 36 13 26Z" fill="#fff" fill-opacity=".26"/>`,
    defs,
  };
};

/** Only the frame, to lie over a head or a picture that fills the cell. */
const rim = (name: Quality): Drawing => {
  const { rim: fill, dark, defs } = paintOf(name);
  const ring = (inset: number, corner: number, width: number, colour: string) =>
    `<rect x="${inset}" y="${inset}" width="${cellSize - 2 * inset}" height="${cellSize - 2 * inset}" rx="${corner}" fill="none" stroke="${colour}" stroke-width="${width}"/>`;
  return { width: cellSize, height: cellSize, body: ring(5.5, 19, 9, dark) + ring(5.5, 19, 5.5, fill), defs };
};

/** A tall card on which a hero, pet or mount stands; it can be stretched. */
const heroCard = (name: Quality): Drawing => {
  const { rim: edge, ground, dark, defs } = paintOf(name);
  const [width, height] = [150, 196];
  return {
    width,
    height,
    body: `<rect x="1" y="4" width="${width - 2}" height="${height - 4}" rx="22" fill="#2b140773"/>
      <rect x="1" y="1" width="${width - 2}" height="${height - 5}" rx="22" fill="${dark}"/><rect x="3.5" y="3.5" width="${width - 7}" height="${height - 10}" rx="20" fill="${edge}"/>
      <rect x="9" y="9" width="${width - 18}" height="${height - 21}" rx="15" fill="${dark}"/><rect x="10.5" y="10.5" width="${width - 21}" height="${height - 24}" rx="13.5" fill="${ground}"/>
      <path d="M10.5 150Q75 136 ${width - 10.5} 150V${height - 27}a13.500 13.500 0 0 1 -13.500 13.500H24a13.500 13.500 0 0 1 -13.500 -13.500Z" fill="${dark}" fill-opacity=".55"/>
      <path d="M14 30Q14 14 30 14H120Q136 14 136 30Q75 44 14 30Z" fill="#fff" fill-opacity=".26"/>`,
    defs,
    slice: [30, 40, 30, 60],
  };
};

const place = (rim: string, ground: string, opacity: string, more = ''): Drawing => ({
  width: 164,
  height: 218,
  body: `${box(3, 164, 212, 20, ground, `fill-opacity="${opacity}"`)}${box(4.5, 164, 213, 19, 'none', `stroke="${rim}" stroke-width="3.5" ${more}`)}`,
});

/** On the ground, where somebody could stand. */
const spot = (rim: string, ground: string, more = ''): Drawing => ({
  width: 116,
  height: 44,
  body: `<ellipse cx="58" cy="22" rx="54" ry="19" fill="${ground}" fill-opacity=".3"/><ellipse cx="58" cy="22" rx="54" ry="19" fill="none" stroke="${rim}" stroke-width="4" stroke-opacity=".8" ${more}/>`,
});

const byQuality = (prefix: string, draw: (name: Quality) => Drawing): Drawings =>
  Object.fromEntries(qualities.map(name => [`${prefix}-${name}`, draw(name)]));

export const cells: Drawings = inFolder('ui/itemBox', {
  ...byQuality('cell', cell),
  ...byQuality('rim', rim),
  ...byQuality('hero', heroCard),
  /** A place in the line-up: free ones invite, closed ones step back. */
  'place-free': place('#7fd0ff', '#0d4f8c', '.55', 'stroke-dasharray="16 10"'),
  'place-locked': place('#3f7fb4', '#0b2f55', '.5'),
  'spot-free': spot('#3fb2f4', '#0d4f8c', 'stroke-dasharray="13 8"'),
  'spot-locked': spot('#a5662f', '#43200a'),
  'cell-empty': {
    width: cellSize,
    height: cellSize,
    body: `${box(1, cellSize, cellSize, 21, '#d0a263')}${box(3, cellSize, cellSize, 19, 'url(#sunk)')}
      <path d="M3 24A19 19 0 0 1 22 3H86A19 19 0 0 1 105 24Q103 11 86 10H22Q5 11 3 24Z" fill="#a86a2c" fill-opacity=".4"/>`,
    defs: vertical('sunk', '#e0bc80', '#ebcf9b'),
  },
  shade: {
    width: 64,
    height: 14,
    body: '<ellipse cx="32" cy="7" rx="31" ry="6.5" fill="#1d0d04" fill-opacity=".24"/>',
  },
  chosen: {
    width: 128,
    height: 128,
    body: `<rect x="9" y="9" width="110" height="108" rx="25" fill="none" stroke="#ffb21c" stroke-width="12" stroke-opacity=".55" filter="url(#soft)"/>
      <rect x="8" y="8" width="112" height="110" rx="25" fill="none" stroke="#8a3d00" stroke-width="9"/><rect x="8" y="8" width="112" height="110" rx="25" fill="none" stroke="#fff3a0" stroke-width="5.5"/>`,
    defs: blur('soft', 3),
  },
  /** Over a cell that is locked, taken or spent. */
  veil: {
    width: cellSize,
    height: cellSize,
    body: box(3, cellSize, cellSize - 2, 19, '#1d0d04', 'fill-opacity=".55"'),
    slice: [24, 24, 24, 24],
  },
});
