// Helpers to draw with SVG. Drawings are written in design pixels and turned into PNG at twice that size.
import { createHash } from 'node:crypto';
import type { Slice } from '../../src/engine/load/formats';
import { resolution } from '../theme/resolution';
import { address, paintText } from './paint';

export { resolution };

/** One picture, as plain data: whoever lays out a screen can ask for its size without painting it. */
export interface Drawing {
  width: number;
  height: number;
  /** SVG elements. */
  body: string;
  /** Gradients, filters and clip paths that the body uses. */
  defs?: string;
  /** The edges that keep their size when the picture is stretched. */
  slice?: Slice;
}

/** Drawings by the path of their picture, without its ending: "ui/gg/star". */
export type Drawings = Record<string, Drawing>;

/** A colour is written "#rrggbb" or, with an opacity, "#rrggbb/0.5". */
export function stops(colours: readonly string[]): string {
  return colours
    .map((colour, index) => {
      const [hex, opacity = '1'] = colour.split('/');
      return `<stop offset="${index / (colours.length - 1)}" stop-color="${hex}" stop-opacity="${opacity}"/>`;
    })
    .join('');
}

/** A gradient from top to bottom, its colours evenly spread. Paint with it by `url(#id)`. */
export const vertical = (id: string, ...colours: string[]) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${stops(colours)}</linearGradient>`;

export const horizontal = (id: string, ...colours: string[]) =>
  `<linearGradient id="${id}">${stops(colours)}</linearGradient>`;

/** A gradient from a lit point outwards. */
export const round = (id: string, colours: readonly string[], y = 0.35, reach = 0.75, x = 0.5) =>
  `<radialGradient id="${id}" cx="${x}" cy="${y}" r="${reach}">${stops(colours)}</radialGradient>`;

export const blur = (id: string, strength: number) =>
  `<filter id="${id}" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="${strength}"/></filter>`;

/** A rounded rectangle that leaves `inset` free on all four sides of a picture of the given size. */
export const box = (inset: number, width: number, height: number, corner: number, fill: string, more = '') =>
  `<rect x="${inset}" y="${inset}" width="${width - 2 * inset}" height="${height - 2 * inset}" rx="${corner}" fill="${fill}" ${more}/>`;

/** The same for each number from 0 on, joined. */
export const repeat = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('');

export const at = (x: number, y: number, body: string, scale = 1, angle = 0) =>
  `<g transform="translate(${x} ${y}) rotate(${angle}) scale(${scale})">${body}</g>`;

/** Gold is everywhere, so each drawing can use `url(#gold)`, and `url(#goldTurned)` where a piece hangs upside down. */
const common =
  vertical('gold', '#fff3a8', '#ffce45', '#e28f16') + vertical('goldTurned', '#d98512', '#ffc63a', '#ffe27a');

export const svg = (width: number, height: number, body: string, defs = '') =>
  `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"><defs>${common}${defs}</defs>${body}</svg>`;

/** An emoji as a part of a drawing, fitted into a square; `more` takes attributes such as `filter` or `opacity`. */
export const sign = (name: string, x: number, y: number, size: number, more = '') =>
  `<image x="${x}" y="${y}" width="${size}" height="${size}" ${more} emoji="${name}"/>`;

/** The same with the emoji's empty edges, so that all faces have one size. */
export const face = (name: string, x: number, y: number, size: number) =>
  `<image x="${x}" y="${y}" width="${size}" height="${size}" whole-emoji="${name}"/>`;

/**
 * Words in the display font, standing on (0, 0) of their own group, centred. `more` takes fill and stroke; since every
 * letter is a shape, the picture looks the same everywhere.
 */
export const words = (text: string, size: number, more: string) => `<path ${more} letters="${text}" size="${size}"/>`;

/** A whole drawing as a part of another one. Its gradients get names of their own. */
export function within({ body, defs = '' }: Drawing, x: number, y: number, scale = 1, angle = 0): string {
  const owner = `n${createHash('sha1').update(defs).digest('hex').slice(0, 6)}-`;
  const ownNames = `<defs>${defs}</defs>${body}`
    .replace(/ id="([^"]+)"/g, ` id="${owner}$1"`)
    .replace(/url\(#(?!gold)([^)]+)\)/g, `url(#${owner}$1)`);
  return at(x, y, ownNames, scale, angle);
}

/** A PNG as a part of another drawing. */
export const embed = (png: Buffer, x: number, y: number, width: number, height = width) =>
  `<image x="${x}" y="${y}" width="${width}" height="${height}" xlink:href="${address(png)}"/>`;

/** The drawing as PNG. */
export const paint = (drawing: Drawing | string, scale = resolution): Promise<Buffer> =>
  paintText(
    typeof drawing === 'string' ? drawing : svg(drawing.width, drawing.height, drawing.body, drawing.defs),
    scale,
  );

/** Puts a folder before the names of drawings. */
export const inFolder = (folder: string, drawings: Drawings): Drawings =>
  Object.fromEntries(Object.entries(drawings).map(([name, drawing]) => [`${folder}/${name}`, drawing]));

export const even = (edge: number): Slice => [edge, edge, edge, edge];
