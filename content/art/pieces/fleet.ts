// Ships, skies and seas for pictures of many crews: each crew sails under colours of its own.
import { at, type Drawing, repeat, round, vertical, within } from '../drawing';
import { loginScreen } from './loginScreen';
import { shipDefs, shipShapes } from './ship';

/** What cloths are dyed with, from light to dark. */
export const dyes = {
  orange: ['#ffbf4d', '#ff8f1f', '#e8690f'],
  blue: ['#8fd8ff', '#3f9df0', '#1d62b8'],
  red: ['#ff9a82', '#ee4a44', '#b51f2c'],
  green: ['#b6ec7a', '#5fbf3a', '#2f7f1f'],
  purple: ['#e2c2ff', '#a45cf0', '#6a2fb8'],
  teal: ['#a0f0e4', '#2fbfb0', '#157f80'],
} satisfies Record<string, readonly [light: string, middle: string, dark: string]>;
export type DyeName = keyof typeof dyes;

/** The ship from the side, 240 by 228, its bow to the right. */
export const ship = (dye: DyeName): Drawing => ({
  width: 240,
  height: 228,
  body: shipShapes.replaceAll('#ff9a26', dyes[dye][1]),
  defs: shipDefs.replace(vertical('orange', ...dyes.orange), vertical('orange', ...dyes[dye])),
});

const wake =
  '<path d="M-16 206Q30 190 84 202Q150 216 206 200Q240 192 262 206Q250 226 190 224H20Q-18 222 -16 206Z" fill="#f2fdff" fill-opacity=".92"/><path d="M14 214Q70 204 124 213T232 210" stroke="#7fd0ea" stroke-width="4" fill="none" stroke-linecap="round"/>';

/** Under way: x and y are its upper left corner. */
export const underSail = (dye: DyeName, x: number, y: number, scale = 1, turned = false) =>
  at(
    x + (turned ? 240 * scale : 0),
    y,
    `<g transform="scale(${turned ? -1 : 1} 1)">${within(ship(dye), 0, 0)}${wake}</g>`,
    scale,
  );

export const cloud = (x: number, y: number, scale: number) => within(loginScreen['ui/login/cloud'], x, y, scale);

/** Land far away, its foot on the given line. */
export const farIsland = (x: number, y: number, scale: number, light = '#8fc6e6', dark = '#6fb0d8') =>
  at(
    x,
    y,
    `<path d="M0 0Q20 -34 60 -38Q84 -90 116 -78Q140 -100 168 -62Q200 -50 220 -26Q246 -20 262 0Z" fill="${light}"/><path d="M0 0Q40 -14 90 -18Q130 -60 150 -58Q150 -30 190 -22Q230 -18 262 0Z" fill="${dark}"/>`,
    scale,
  );

/** Short lights on the water between two lines. */
export const glints = (from: number, to: number, count = 22, width = 720) =>
  repeat(count, index => {
    const y = from + ((index * 61) % (to - from));
    const long = 18 + ((index * 7) % 30) + (y - from) * 0.06;
    return `<rect x="${(index * 173) % width}" y="${y.toFixed(0)}" width="${long.toFixed(0)}" height="4" rx="2" fill="#fff" fill-opacity="${(0.25 + (index % 4) * 0.12).toFixed(2)}"/>`;
  });

/** Broad beams of light from one point. */
export const beams = (x: number, y: number, fill: string, alpha: number, count = 12) =>
  repeat(count, index => {
    const [from, to] = [index, index + 0.5].map(turn => (turn * 2 * Math.PI) / count);
    const end = (angle: number) =>
      `${Math.round(x + 1200 * Math.cos(angle))} ${Math.round(y + 1200 * Math.sin(angle))}`;
    return `<path d="M${x} ${y}L${end(from)}L${end(to)}Z" fill="${fill}" fill-opacity="${alpha}"/>`;
  });

/** A crest of waves from edge to edge, with foam on it. */
export const crest = (y: number, fill: string, { width = 720, height = 600, long = 120, high = 14 } = {}) => {
  const line = `M${-long} ${y}${repeat(Math.ceil(width / long) + 2, () => `q${long / 2} ${-high * 2} ${long} 0`)}`;
  return `<path d="${line}V${y + height}H${-long}Z" fill="${fill}"/><path d="${line}" fill="none" stroke="#fff" stroke-opacity=".8" stroke-width="5" stroke-linecap="round" stroke-linejoin="round"/>`;
};

export const halo = (id: string, light = '#ffffff') =>
  round(id, [`${light}/.95`, `${light}/.45`, `${light}/0`], 0.5, 0.5);
