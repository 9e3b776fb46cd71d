// Ways to make the picture of a thing: from an emoji, from one in another colour, from clay as the figures are.
import { type Drawing, sign } from '../drawing';

/** Pictures of goods are this large, and lie in the middle of their cell. */
const thingSize = 80;

const drawing = (body: string, defs = ''): Drawing => ({ width: thingSize, height: thingSize, body, defs });

export const emojiThing = (name: string): Drawing => drawing(sign(name, 2, 2, 76));

/** The same thing in another colour: `hue` turns its colours round the wheel, in degrees. */
export const tinted = (name: string, hue: number, strength = 1, light = 1): Drawing =>
  drawing(
    sign(name, 2, 2, 76, 'filter="url(#tint)"'),
    `<filter id="tint" color-interpolation-filters="sRGB"><feColorMatrix type="hueRotate" values="${hue}"/><feColorMatrix type="saturate" values="${strength}"/>
      <feComponentTransfer><feFuncR type="linear" slope="${light}"/><feFuncG type="linear" slope="${light}"/><feFuncB type="linear" slope="${light}"/></feComponentTransfer></filter>`,
  );

/** Shapes drawn around a point of their own, moved into the middle; `x` and `y` are where that point comes to lie. */
export const clayThing = (shapes: string, x = 40, y = 40, scale = 1, angle = 0, defs = ''): Drawing =>
  drawing(`<g transform="translate(${x} ${y}) rotate(${angle}) scale(${scale})">${shapes}</g>`, defs);

/** A thing with a smaller sign on its corner. */
export const marked = (thing: Drawing, name: string, size = 36): Drawing => ({
  ...thing,
  body: thing.body + sign(name, thingSize - size - 1, thingSize - size - 1, size),
});
