// Helpers to draw with SVG. Drawings are written in design pixels and turned into PNG at twice that size.
import sharp from 'sharp';

/** Image pixels for one design pixel. */
export const resolution = 2;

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

/** The drawing as PNG. */
export const paint = (drawing: string, scale = resolution): Promise<Buffer> =>
  sharp(Buffer.from(drawing), { density: 72 * scale, limitInputPixels: false })
    .png({ compressionLevel: 1 })
    .toBuffer();

/** A PNG as a part of another drawing. */
export const embed = (png: Buffer, x: number, y: number, width: number, height = width) =>
  `<image x="${x}" y="${y}" width="${width}" height="${height}" xlink:href="data:image/png;base64,${png.toString('base64')}"/>`;
