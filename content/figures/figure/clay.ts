// Gives flat shapes soft light and shade, as if made of clay, so that drawings and emoji look like one set.
import { boxOf } from './boxOf';

/** How far the rounding reaches in from the edge, in design pixels: buttons 1, limbs 2, bodies 4, big things 8. */
export type Softness = 1 | 2 | 4 | 8;

/** Where nothing is known of the shapes. */
const everywhere = [-600, -600, 1200, 1200];

/**
 * Each pixel of the region takes its time, so it ends where the shapes' blurred edge does. It is told in numbers since it
 * would else follow the shape's own box, which is empty for an upright line.
 */
function regionOf(softness: Softness, shapes: string) {
  const edge = 3 * softness + 6;
  const [left, top, right, bottom] =
    boxOf(shapes)?.map((side, index) => (index < 2 ? Math.floor(side - edge) : Math.ceil(side + edge))) ?? everywhere;
  return { x: left, y: top, width: right - left, height: bottom - top };
}

const filter = (id: string, softness: Softness, { x, y, width, height }: ReturnType<typeof regionOf>) => `
  <filter id="${id}" filterUnits="userSpaceOnUse" x="${x}" y="${y}" width="${width}" height="${height}" color-interpolation-filters="sRGB">
    <feGaussianBlur in="SourceAlpha" stdDeviation="${softness}" result="height"/>
    <feDiffuseLighting in="height" surfaceScale="${softness * 2.3}" diffuseConstant="1.35" lighting-color="#fff" result="light">
      <feDistantLight azimuth="245" elevation="50"/></feDiffuseLighting>
    <feComponentTransfer in="light" result="tinted"><feFuncR type="linear" slope=".75" intercept=".22"/>
      <feFuncG type="linear" slope=".9" intercept=".07"/><feFuncB type="linear" slope=".7" intercept=".25"/></feComponentTransfer>
    <feComposite in="SourceGraphic" in2="tinted" operator="arithmetic" k1="1.06" result="shaded"/>
    <feSpecularLighting in="height" surfaceScale="${softness * 2.3}" specularConstant=".5" specularExponent="14" lighting-color="#fff" result="shine">
      <feDistantLight azimuth="245" elevation="48"/></feSpecularLighting>
    <feComposite in="shine" in2="SourceAlpha" operator="in" result="shine"/>
    <feComposite in="shaded" in2="shine" operator="arithmetic" k2="1" k3=".35" result="lit"/>
    <feComposite in="lit" in2="SourceAlpha" operator="in"/>
  </filter>`;

/** Shapes that belong to one lump of clay: they are lit together. */
export function clay(softness: Softness, shapes: string): string {
  const region = regionOf(softness, shapes);
  const id = `clay${[softness, ...Object.values(region)].join('_')}`;
  return `${filter(id, softness, region)}<g filter="url(#${id})">${shapes}</g>`;
}

export const shape = (path: string, fill: string, more = '') => `<path d="${path}" fill="${fill}" ${more}/>`;

export const line = (path: string, colour: string, width: number, more = '') =>
  `<path d="${path}" stroke="${colour}" stroke-width="${width}" fill="none" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;

export const disc = (x: number, y: number, radius: number, fill: string, more = '') =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}" ${more}/>`;

/** The shapes again, on the other side of x = 0. */
export const mirrored = (shapes: string) => `${shapes}<g transform="scale(-1 1)">${shapes}</g>`;
