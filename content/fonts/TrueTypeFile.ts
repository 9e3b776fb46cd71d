// Writes letters of several fonts into one font file, since the game knows each font by one file and one name.
import type { Glyph } from 'fontkit';

interface Point {
  x: number;
  y: number;
  onCurve: boolean;
}

interface Letter {
  code: number;
  advance: number;
  contours: Point[][];
}

export interface FontDescription {
  name: string;
  ascent: number;
  descent: number;
  glyphs: Map<string, Glyph>;
}

/** A font file with these letters; their outlines must be those of TrueType fonts, with 1000 units to the square. */
export function trueTypeFile({ name, ascent, descent, glyphs }: FontDescription): Buffer {
  const letters = [...glyphs]
    .map(
      ([letter, glyph]): Letter => ({
        code: letter.codePointAt(0)!,
        advance: Math.round(glyph.advanceWidth),
        contours: contoursOf(glyph),
      }),
    )
    .sort((a, b) => a.code - b.code);
  // The first glyph of a font is shown for letters that it lacks.
  const all: Letter[] = [{ code: 0, advance: 500, contours: [] }, ...letters];
  const outlines = all.map(glyfEntry);
  const points = all.flatMap(({ contours }) => contours.flat());
  const bounds = {
    left: Math.min(...extremes(points, 'x')),
    right: Math.max(...extremes(points, 'x')),
    bottom: Math.min(...extremes(points, 'y')),
    top: Math.max(...extremes(points, 'y')),
  };
  return assemble({
    'OS/2': os2(letters, ascent, descent),
    cmap: cmap(letters),
    glyf: Buffer.concat(outlines),
    head: head(bounds),
    hhea: hhea(all, ascent, descent, bounds),
    hmtx: Buffer.concat(all.map(({ advance, contours }) => words(advance, leftOf(contours)))),
    loca: loca(outlines),
    maxp: Buffer.concat([long(0x10000), words(all.length, ...complexity(all), 0, 0, 2, 0, 0, 0, 0, 0, 0, 0, 0)]),
    name: names(name),
    post: Buffer.concat([long(0x30000, 0), words(-100, 50), long(0, 0, 0, 0, 0)]),
  });
}

const words = (...values: number[]) => {
  const buffer = Buffer.alloc(values.length * 2);
  for (const [index, value] of values.entries()) buffer.writeUInt16BE(value & 0xffff, index * 2);
  return buffer;
};

const long = (...values: number[]) => {
  const buffer = Buffer.alloc(values.length * 4);
  for (const [index, value] of values.entries()) buffer.writeUInt32BE(value >>> 0, index * 4);
  return buffer;
};

/** Smallest and largest, without a call of thousands of arguments. */
const extremes = (points: Point[], axis: 'x' | 'y') =>
  points.reduce(([low, high], point) => [Math.min(low, point[axis]), Math.max(high, point[axis])], [0, 0]);

const leftOf = (contours: Point[][]) => (contours.length ? Math.min(...contours.flat().map(({ x }) => x)) : 0);

function contoursOf(glyph: Glyph): Point[][] {
  const contours: Point[][] = [];
  const add = (x: number, y: number, onCurve: boolean) =>
    contours[contours.length - 1].push({ x: Math.round(x), y: Math.round(y), onCurve });
  for (const { command, args } of glyph.path.commands) {
    if (command === 'moveTo') contours.push([]);
    if (command === 'bezierCurveTo') throw new Error('Only outlines of TrueType fonts can be written');
    if (command === 'quadraticCurveTo') add(args[0], args[1], false);
    if (command !== 'closePath') add(args[args.length - 2], args[args.length - 1], true);
  }
  return contours.map(withoutSurplus).filter(({ length }) => length > 2);
}

/** The end that repeats the start, and points half way between two curves, are understood without being written. */
function withoutSurplus(points: Point[]): Point[] {
  const [first, last] = [points[0], points[points.length - 1]];
  const open =
    points.length > 1 && first.x === last.x && first.y === last.y && last.onCurve ? points.slice(0, -1) : points;
  return open.filter((point, index) => {
    const [before, after] = [open[(index || open.length) - 1], open[(index + 1) % open.length]];
    const implied = point.onCurve && !before.onCurve && !after.onCurve;
    return !(
      implied &&
      Math.abs(before.x + after.x - 2 * point.x) < 2 &&
      Math.abs(before.y + after.y - 2 * point.y) < 2
    );
  });
}

function glyfEntry({ contours }: Letter): Buffer {
  const points = contours.flat();
  if (!points.length) return Buffer.alloc(0);
  const [xs, ys] = [points.map(({ x }) => x), points.map(({ y }) => y)];
  let end = -1;
  const ends = contours.map(({ length }) => (end += length));
  const flags = Buffer.from(points.map(({ onCurve }) => (onCurve ? 1 : 0)));
  const steps = (values: number[]) => words(...values.map((value, index) => value - (values[index - 1] ?? 0)));
  const entry = Buffer.concat([
    words(contours.length, Math.min(...xs), Math.min(...ys), Math.max(...xs), Math.max(...ys), ...ends, 0),
    flags,
    steps(xs),
    steps(ys),
  ]);
  return Buffer.concat([entry, Buffer.alloc(-entry.length & 3)]);
}

function loca(outlines: Buffer[]): Buffer {
  let offset = 0;
  return long(0, ...outlines.map(({ length }) => (offset += length)));
}

const complexity = (letters: Letter[]) => [
  Math.max(...letters.map(({ contours }) => contours.reduce((sum, { length }) => sum + length, 0))),
  Math.max(...letters.map(({ contours }) => contours.length)),
];

/** Letters in a row of codes have glyphs in a row of numbers, so each run is one entry. */
function cmap(letters: Letter[]): Buffer {
  const runs: { start: number; end: number; glyph: number }[] = [];
  for (const [index, { code }] of letters.entries()) {
    const run = runs[runs.length - 1];
    if (run?.end === code - 1) run.end = code;
    else runs.push({ start: code, end: code, glyph: index + 1 });
  }
  const near = [...runs.filter(({ end }) => end < 0xffff), { start: 0xffff, end: 0xffff, glyph: 0 }];
  const power = 2 ** Math.floor(Math.log2(near.length));
  const short = Buffer.concat([
    words(4, 16 + near.length * 8, 0, near.length * 2, power * 2, Math.log2(power), (near.length - power) * 2),
    words(...near.map(({ end }) => end), 0, ...near.map(({ start }) => start)),
    words(...near.map(({ start, glyph }) => (start === 0xffff ? 1 : glyph - start)), ...near.map(() => 0)),
  ]);
  const full = Buffer.concat([
    words(12, 0),
    long(16 + runs.length * 12, 0, runs.length),
    ...runs.map(({ start, end, glyph }) => long(start, end, glyph)),
  ]);
  return Buffer.concat([words(0, 2, 3, 1), long(20), words(3, 10), long(20 + short.length), short, full]);
}

interface Bounds {
  left: number;
  right: number;
  bottom: number;
  top: number;
}

const head = ({ left, right, bottom, top }: Bounds) =>
  Buffer.concat([
    long(0x10000, 0x10000, 0, 0x5f0f3cf5),
    words(3, 1000),
    long(0, 0, 0, 0),
    words(left, bottom, right, top, 0, 8, 2, 1, 0),
  ]);

const hhea = (letters: Letter[], ascent: number, descent: number, { left, right }: Bounds) =>
  Buffer.concat([
    long(0x10000),
    words(
      ascent,
      descent,
      0,
      Math.max(...letters.map(({ advance }) => advance)),
      left,
      0,
      right,
      1,
      0,
      0,
      0,
      0,
      0,
      0,
      0,
      letters.length,
    ),
  ]);

function os2(letters: Letter[], ascent: number, descent: number): Buffer {
  const last = Math.min(letters[letters.length - 1].code, 0xffff);
  return Buffer.concat([
    words(4, 500, 700, 5, 0, 650, 600, 0, 75, 650, 600, 0, 350, 50, 250, 0),
    Buffer.alloc(10),
    long(0, 0, 0, 0),
    Buffer.from('OWN '),
    words(0x40, letters[0].code, last, ascent, descent, 0, ascent, -descent),
    long(0, 0),
    words(500, 700, 0, 32, 1),
  ]);
}

function names(family: string): Buffer {
  const entries = [
    [1, family],
    [2, 'Regular'],
    [4, family],
    [6, family.replaceAll(' ', '')],
  ] as const;
  const texts = entries.map(([, text]) => Buffer.from(text, 'utf16le').swap16());
  let offset = 0;
  const records = entries.map(([id], index) => {
    const record = words(3, 1, 0x409, id, texts[index].length, offset);
    offset += texts[index].length;
    return record;
  });
  return Buffer.concat([words(0, entries.length, 6 + entries.length * 12), ...records, ...texts]);
}

function assemble(tables: Record<string, Buffer>): Buffer {
  const entries = Object.entries(tables);
  const power = 2 ** Math.floor(Math.log2(entries.length));
  let offset = 12 + entries.length * 16;
  const directory = [long(0x10000), words(entries.length, power * 16, Math.log2(power), (entries.length - power) * 16)];
  const bodies: Buffer[] = [];
  for (const [tag, table] of entries) {
    const padded = Buffer.concat([table, Buffer.alloc(-table.length & 3)]);
    directory.push(Buffer.from(tag), long(checksum(padded), offset, table.length));
    bodies.push(padded);
    offset += padded.length;
  }
  return Buffer.concat([...directory, ...bodies]);
}

function checksum(table: Buffer): number {
  let sum = 0;
  for (let index = 0; index < table.length; index += 4) sum = (sum + table.readUInt32BE(index)) >>> 0;
  return sum;
}
