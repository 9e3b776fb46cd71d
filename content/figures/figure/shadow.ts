import type { Part } from './Part';

/** A soft shadow on the ground, around its middle. */
export const shadow = (width: number, height = width * 0.3): Part => ({
  soft: true,
  box: [-width / 2, -height / 2, width, height],
  shapes: `<ellipse rx="${width / 2}" ry="${height / 2}" fill="url(#shadow)"/>`,
  defs: '<radialGradient id="shadow"><stop offset="0" stop-color="#10301a" stop-opacity=".46"/><stop offset=".5" stop-color="#10301a" stop-opacity=".38"/><stop offset=".8" stop-color="#10301a" stop-opacity=".12"/><stop offset="1" stop-color="#10301a" stop-opacity="0"/></radialGradient>',
});
