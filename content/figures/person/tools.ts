// What every person may show for a moment: flashes of blows, and the tools for trees and rocks.

import { clay, disc, line, shape } from '../figure/clay';
import { colours } from '../figure/colours';
import type { PartSheet } from '../figure/Figure';
import { emojiShape, type Part } from '../figure/Part';
import { shadow } from '../figure/shadow';
import { weapons } from './weapons';

/** They take each other's place in one slot, so all are drawn in one and the same box. */
const flash = (shapes: string, defs = ''): Part => ({ box: [-64, -64, 128, 128], shapes, defs });
/**
 * The origin is where the hand holds it, as with the weapons. The box reaches from y = -84 to 36,
 * the axe from -76 to 32.
 */
const tool = (shapes: string): Part => ({ box: [-48, -84, 96, 120], shapes });

/**
 * Corners alternate between the outer and the inner radius, starting straight up and going
 * clockwise. burst(4, 52, 9) has eight: the first at 0.0 -52.0, the second, 45 degrees on, at 6.4
 * -6.4.
 */
const burst = (points: number, outer: number, inner: number) =>
  `M${Array.from({ length: points * 2 }, (_, index) => {
    const [radius, angle] = [index % 2 ? inner : outer, (index * Math.PI) / points];
    return `${(radius * Math.sin(angle)).toFixed(1)} ${(-radius * Math.cos(angle)).toFixed(1)}`;
  }).join('L')}Z`;

/**
 * The widened region leaves room for the blur, which would otherwise be cut off close to the
 * shape. The id is what glowing refers to, so a flash made with glowing must be given this as its
 * defs.
 */
const soft =
  '<filter id="soft" x="-30%" y="-30%" width="160%" height="160%"><feGaussianBlur stdDeviation="5"/></filter>';
/**
 * Draws the shapes twice, a blurred copy below and the crisp original on top. The copy loses its
 * fill attributes so that it takes the colour of the group; fill-rule doesn't match the pattern
 * and stays, which keeps the hole in the ring of quake.
 */
const glowing = (shapes: string, colour: string) =>
  `<g filter="url(#soft)" opacity=".9" fill="${colour}" stroke="${colour}" stroke-width="5">${shapes.replace(/fill="[^"]*"/g, '')}</g>${shapes}`;

const arc = shape('M26 -52Q-30 -50 -44 0Q-50 34 -26 54Q-34 26 -22 0Q-8 -34 26 -52Z', '#ffffff');
/** Two quavers under one beam, around their middle. */
export const quavers = (colour: string) =>
  [
    ['#ffffff', 6],
    [colour, 0],
  ]
    .map(
      ([paint, rim]) =>
        `<g fill="${paint}" stroke="${paint}" stroke-linecap="round"><g stroke-width="${rim}"><ellipse cx="-11" cy="14" rx="7.5" ry="5.8" transform="rotate(-18 -11 14)"/><ellipse cx="11" cy="10" rx="7.5" ry="5.8" transform="rotate(-18 11 10)"/></g>${`<path d="M-5 13V-14M17 9V-18" stroke-width="${3.2 + Number(rim)}"/><path d="M-5 -14L17 -18" stroke-width="${7 + Number(rim)}"/>`}</g>`,
    )
    .join('');

/**
 * The keys are addresses: person.ts asks for tools/shadow, tools/glow, tools/axe and tools/star,
 * so renaming one of these breaks its slot. The function is async for the pickaxe alone, which is
 * an emoji; the draw of the axe returns a plain string.
 */
export const tools = async (): Promise<PartSheet> => ({
  path: 'tools',
  quality: 74,
  resolution: 1.25,
  parts: {
    shadow: shadow(100, 30),
    slash: flash(glowing(arc, '#8fdcff'), soft),
    star: flash(glowing(shape(burst(6, 44, 15), '#fffbe0'), '#ffc23d'), soft),
    burst: flash(glowing(shape(burst(9, 58, 30), '#fff6c8'), '#ff8a2b') + shape(burst(9, 34, 17), '#ffffff'), soft),
    shot: flash(
      glowing(
        shape(
          'M34 0L8 -12L14 -34L-8 -18L-22 -36L-24 -14L-54 -12L-32 0L-54 12L-24 14L-22 36L-8 18L14 34L8 12Z',
          '#fff3b0',
        ),
        '#ff8a2b',
      ) + disc(-4, 0, 13, '#ffffff'),
      soft,
    ),
    arrow: flash(
      line('M40 0H-30', '#b5773d', 5) +
        shape('M-28 -9L-56 0L-28 9Z', '#d9e4f5') +
        shape('M30 0L38 -9H54L44 0L54 9H38Z', '#e5334b') +
        line('M58 -14H26M60 14H22', '#ffffff', 3, 'opacity=".7"'),
    ),
    magic: flash(
      glowing(disc(0, 0, 26, '#e9dcff'), '#9d6bff') +
        shape(burst(4, 52, 9), '#ffffff') +
        shape(burst(4, 28, 6), '#ffe98a', 'transform="rotate(45)"'),
      soft,
    ),
    notes: flash(
      `<g transform="translate(-30 12) rotate(-12)">${quavers('#ff7fb0')}</g><g transform="translate(26 -20) rotate(10) scale(.85)">${quavers('#7a5cff')}</g>`,
    ),
    quake: flash(
      `<g transform="scale(1 .36)">${glowing(`<path fill-rule="evenodd" fill="#fff3cf" d="M0 -58A58 58 0 1 1 -.1 -58ZM0 -40A40 40 0 1 0 .1 -40Z"/>`, '#e8b46a')}</g>` +
        clay(
          2,
          [-50, -30, 2, 34, 52]
            .map((x, index) => disc(x, 6 - (index % 3) * 8, 9 - (index % 2) * 2, '#f2d8a4'))
            .join(''),
        ),
      soft,
    ),
    glow: flash(
      disc(0, 0, 62, 'url(#glow)'),
      '<radialGradient id="glow"><stop offset="0" stop-color="#fff6b8"/><stop offset=".45" stop-color="#ffd24a" stop-opacity=".6"/><stop offset="1" stop-color="#ff9d2b" stop-opacity="0"/></radialGradient>',
    ),
    axe: tool(weapons.axe.draw(colours.red)),
    pickaxe: tool(await emojiShape('⛏️', 84, 0, -24, 45)),
  },
});
