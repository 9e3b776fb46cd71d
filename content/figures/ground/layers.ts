// The kinds of ground, painted over each other. A layer is drawn on tiles whose corners say whether it is there.
import { cells, chance, clamp, ground, mix, slope } from './noise';
import { blend, clear, colour, faded, type Pixel } from './pixels';

export const tileSize = 64;

/** A place on a tile, from 0 to 1 in both directions. */
export interface Place {
  x: number;
  y: number;
  /** How much of the layer is here: 1 inside, 0 outside, the border at 0.5. */
  cover: number;
  /** The same for another place on the tile; outside the tile it is that of the edge. */
  coverAt(x: number, y: number): number;
  /** The same with square corners, for things that are built. */
  square(x: number, y: number): boolean;
  /** Two grounds of chance, around 0.5: a coarse one that frays borders, and a fine one for colours. */
  rough: number;
  fine: number;
  /** 1 in the middle of a tile, 0 at its edges; what is drawn by it differs from tile to tile. */
  middle: number;
  variant: number;
}

const white = colour('#ffffff');

/** All tiles of a sheet ask for the same places; what is costly is computed once for each. */
function remembered<Value>(compute: (x: number, y: number) => Value) {
  const known = new Map<number, Value>();
  return (x: number, y: number): Value => {
    const key = Math.floor(x * tileSize) + Math.floor(y * tileSize) * tileSize;
    let value = known.get(key);
    if (value === undefined) known.set(key, (value = compute(x, y)));
    return value;
  };
}

const rocks = remembered((x, y) => cells(x, y, 4, 203));
const cobbles = remembered((x, y) => cells(x, y, 3, 301));
const grains = remembered((x, y) => ground(x, y, 4, 400 + Math.floor(y * 4)));
const noises = [0, 1, 2, 3].map(variant =>
  remembered((x, y) => {
    const middle = clamp(16 * x * (1 - x) * y * (1 - y)) ** 0.7;
    return {
      middle,
      rough: mix(ground(x, y, 2, 51), ground(x, y, 2, 61 + variant * 10), middle),
      fine: mix(ground(x, y, 4, 71), ground(x, y, 4, 81 + variant * 10), middle),
    };
  }),
);

/** The parts of a place that chance decides. */
export const noiseAt = (x: number, y: number, variant: number): Pick<Place, 'rough' | 'fine' | 'middle'> =>
  noises[variant](x, y);

const shallow = ({ cover, rough }: Place): Pixel => {
  const border = cover > 0.02 && cover < 0.98 ? (rough - 0.5) * 0.16 : 0;
  return faded(
    blend(colour('#2fb4d8'), colour('#7fe6df'), slope(0.5, 0.95, cover)),
    0.92 * slope(0.06, 0.94, cover + border),
  );
};

/** Sand with foam and a fine line of water before it. */
function sand({ x, y, cover, rough, fine }: Place): Pixel {
  const edge = cover + (rough - 0.5) * 0.16;
  const inside = slope(0.5, 0.53, edge);
  const foam = slope(0.385, 0.44, edge) * (1 - inside);
  if (inside <= 0) {
    const lace = slope(0.3, 0.33, edge) * (1 - slope(0.345, 0.375, edge)) * slope(0.45, 0.6, fine);
    return faded(white, 0.96 * Math.max(foam * slope(0.25, 0.45, fine + foam * 0.4), lace * 0.7));
  }
  let paint = blend(colour('#dcae6b'), colour('#f7dc9f'), slope(0.53, 0.68, edge));
  paint = blend(paint, colour('#e6bf7c'), 0.55 * slope(0.5, 0.8, fine));
  const grain = chance(Math.floor(x * tileSize), Math.floor(y * tileSize), 77);
  if (grain > 0.985) paint = blend(paint, colour('#fff6dd'), 0.8);
  else if (grain < 0.012) paint = blend(paint, colour('#b98a4d'), 0.6);
  return faded(blend(white, paint, inside), Math.max(inside, foam));
}

/** Two blades of grass that lean apart, here and there. */
function tuft({ x, y, middle, variant }: Place, count: number, seed: number): number {
  const [column, row] = [Math.floor(x * count), Math.floor(y * count)];
  if (middle < 0.02 || chance(column, row, seed + variant * 5) < 0.62) return 0;
  const [across, down] = [x * count - column - 0.5, y * count - row - 0.5];
  if (down <= -0.38 || down >= 0.3) return 0;
  const blade = Math.min(Math.abs(across - 0.16), Math.abs(across + 0.16)) + Math.max(0, down) * 0.5;
  return Math.max(0, 1 - blade / (0.06 + (down + 0.38) * 0.12));
}

function meadow(place: Place, edge: number): Pixel {
  let paint = blend(colour('#63b53b'), colour('#8fd552'), slope(0.35, 0.7, place.fine));
  paint = blend(paint, colour('#c6f07a'), 0.75 * tuft(place, 6, 31));
  paint = blend(paint, colour('#4a9c33'), 0.6 * tuft(place, 5, 41));
  return blend(colour('#c9f27c'), paint, slope(0.52, 0.6, edge));
}

/** A green top with a wall below its lower edge, `height` tiles high, and a shadow at the wall's foot. */
const raised =
  (height: number, wall: (place: Place, depth: number) => Pixel) =>
  (place: Place): Pixel => {
    const { x, y, cover, coverAt, rough } = place;
    const fray = (rough - 0.5) * 0.14;
    const inside = slope(0.5, 0.52, cover + fray);
    const above = coverAt(x, y - height) + fray;
    const side = slope(0.5, 0.52, above);
    if (inside <= 0 && side <= 0)
      return colour('#5a3714', 0.36 * slope(0.47, 0.55, coverAt(x, y - height - 0.12) + fray));
    if (inside < 0.5 && side > 0) return faded(wall(place, slope(0.5, 0.5 + height * 1.6, above)), side);
    return faded(meadow(place, cover + fray), Math.max(inside, side));
  };

const grass = raised(0.15, ({ fine }, depth) =>
  blend(colour('#8a5a2c'), colour('#c98d4a'), clamp(0.3 + fine * 0.5 + depth * 0.4)),
);

const cliff = raised(0.46, ({ x, y, fine }, depth) => {
  const { border, cell } = rocks(x, y);
  const rock = blend(colour('#8d6f5c'), colour('#cfae8e'), clamp(0.2 + cell * 0.4 + fine * 0.25 + depth * 0.3));
  return blend(colour('#5d4438'), rock, slope(0.02, 0.16, border));
});

/** Flat stones in trodden earth, which shows as a soft border. */
function stone({ x, y, cover, rough, fine }: Place): Pixel {
  const edge = cover + (rough - 0.5) * 0.14;
  const there = slope(0.44, 0.49, edge);
  if (there <= 0) return colour('#3f6d26', 0.3 * slope(0.37, 0.44, edge));
  const earth = blend(colour('#a88757'), colour('#c9aa76'), fine);
  const { border, cell } = cobbles(x, y);
  const top = blend(colour('#cbbfa8'), colour('#ebe2cd'), clamp(cell * 0.8 + fine * 0.4 - 0.1));
  const lit = blend(top, white, 0.4 * slope(0.14, 0.22, border) * (1 - slope(0.22, 0.36, border)));
  return faded(blend(earth, lit, slope(0.07, 0.15, border) * slope(0.5, 0.56, edge)), there);
}

/** Planks across, with a lit front edge and dark water below. */
function pier({ x, y, square, fine }: Place): Pixel {
  const lip = 0.13;
  if (!square(x, y)) {
    if (square(x, y - lip)) return blend(colour('#6b3c17'), colour('#8a5326'), fine);
    return square(x, y - lip - 0.12) ? colour('#0d3f5e', 0.35) : clear;
  }
  const [plank, across] = [Math.floor(y * 4), (y * 4) % 1];
  const grain = 0.5 + 0.5 * Math.sin((across * 3 + grains(x, y) * 3) * 6.283);
  let paint = blend(colour('#b97a3e'), colour('#d9a062'), clamp(grain * 0.35 + chance(plank, 0, 5) * 0.4 + fine * 0.2));
  if (across < 0.09) paint = blend(paint, colour('#5b3213'), 0.8);
  else if (across < 0.2) paint = blend(paint, colour('#f0c288'), 0.6);
  const rim = !square(x - 0.05, y) || !square(x + 0.05, y);
  return rim ? blend(paint, colour('#6b3c17'), 0.55) : paint;
}

/** From the bottom up. */
export const layers: Record<string, (place: Place) => Pixel> = { shallow, sand, grass, cliff, stone, pier };

/** The open sea: a net of light over a slow swell. `size` pixels wide, and it repeats. */
export function sea(x: number, y: number): Pixel {
  const [bendX, bendY] = [(ground(x, y, 4, 3) - 0.5) * 0.12, (ground(x, y, 4, 9) - 0.5) * 0.12];
  const swell = ground(x, y, 3, 215, 3);
  const net = 0.34 * (1 - slope(0, 0.1, cells(x + bendX, y + bendY, 5, 5).border)) * slope(0.35, 0.7, swell);
  const fineNet = 0.12 * (1 - slope(0, 0.09, cells(x - bendY, y + bendX, 9, 15).border));
  return blend(blend(colour('#1477b8'), colour('#1f93cf'), slope(0.3, 0.7, swell)), colour('#6fd0ee'), net + fineNet);
}
