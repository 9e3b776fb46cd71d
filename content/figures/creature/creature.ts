// Animals and monsters: emoji cut into limbs that move.
import type { Figure, PartSheet, Slot } from '../figure/Figure';
import { emojiShape, type Part } from '../figure/Part';
import { type Gait, moves, type Role } from './moves';

/** All places are those in the emoji, a square of 256 pixels. */
type Point = [x: number, y: number];

export interface Limb {
  /** The outline to cut along. */
  cut: string;
  joint: Point;
  /** How far around the joint body and limb both keep the picture, so that no gap opens when the limb turns. */
  overlap?: number;
  role: Role;
  /** The same again on the other side of the emoji's middle. */
  twin?: boolean;
  /** Drawn before the body, else behind. */
  front?: boolean;
  /** Drawn on the limb. */
  wears?: string | Promise<string>;
}

export interface Creature {
  emoji: string;
  /** The width of the emoji's square in the game, in design pixels. */
  size: number;
  /** The point that stands on the ground. */
  feet?: Point;
  gait: Gait;
  limbs: Record<string, Limb>;
  /** What flashes up where it strikes. */
  strikes?: 'star' | 'burst' | 'magic' | 'shot' | 'slash';
  /** Drawn on the body, or behind it, where a limb that is cut out leaves a hole. */
  wears?: string | Promise<string>;
  behind?: string;
  /** Colours it anew: turned round the colour wheel by degrees, or all in the shades of one colour. */
  hue?: number;
  tint?: string;
  /** A brightness other than 1, for tinted ones. */
  light?: number;
}

export interface CreatureOptions {
  path: string;
  tools: PartSheet;
  /** Pets have no blows and never die. */
  peaceful?: boolean;
  resolution?: number;
}

export async function creature(
  animal: Creature,
  { path, tools, peaceful, resolution }: CreatureOptions,
): Promise<Figure> {
  const { size, feet = [128, 238], gait, strikes = 'star' } = animal;
  const scale = size / 256;
  const limbs = withTwins(animal.limbs);
  const picture = `<g filter="url(#colours)">${await emojiShape(animal.emoji, 256, 128, 128)}</g>`;
  const colouring = colourFilter(animal);
  const holes = (isLeg: boolean) =>
    Object.values(limbs)
      .filter(({ role }) => (role === 'leg') === isLeg)
      .map(limb => outline(limb, '#000'))
      .join('');
  const joints = Object.values(limbs).map(
    ({ joint: [x, y], overlap = 10 }) => `<circle cx="${x}" cy="${y}" r="${overlap}" fill="#fff"/>`,
  );
  const partOf = ([x, y]: Point, shapes: string, defs: string): Part => ({
    box: [-x * scale - 12, -y * scale - 40, size + 24, size + 52],
    shapes: `<g transform="scale(${scale}) translate(${-x} ${-y})">${shapes}</g>`,
    defs: colouring + defs,
  });
  const parts: Figure['parts'] = {
    body: partOf(
      feet,
      `${animal.behind ?? ''}<g mask="url(#cut)">${picture}</g>${(await animal.wears) ?? ''}`,
      lip +
        mask(
          `<rect width="256" height="256" fill="#fff"/><g filter="url(#lip)">${holes(false)}</g>${holes(true)}${joints.join('')}`,
        ),
    ),
  };
  const bones: Figure['bones'] = [
    { name: 'shadow' },
    { name: 'root' },
    { name: 'centre', parent: 'root', y: -size * 0.4 },
    { name: 'body', parent: 'centre', y: size * 0.4 },
    { name: 'flash', parent: 'root', x: -size * 0.56, y: -size * 0.36 },
  ];
  const slots: Slot[] = [{ part: 'body', bone: 'body' }];
  for (const [name, limb] of Object.entries(limbs)) {
    const [x, y] = limb.joint;
    const circle = `<circle cx="${x}" cy="${y}" r="${limb.overlap ?? 10}" fill="#fff"/>`;
    parts[name] = partOf(
      limb.joint,
      `<g mask="url(#cut)">${picture}</g>${(await limb.wears) ?? ''}`,
      mask(outline(limb, '#fff') + circle),
    );
    bones.push({ name, parent: 'body', x: (x - feet[0]) * scale, y: (y - feet[1]) * scale });
    slots.splice(limb.front ? slots.length : 0, 0, { part: name, bone: name });
  }
  slots.unshift({ part: 'tools/shadow', name: 'shadow', bone: 'shadow', scaleX: size / 125, scaleY: size / 125 });
  if (!peaceful) slots.push({ name: 'flash', part: 'tools/star', empty: true, bone: 'flash' });
  return {
    path,
    resolution,
    parts,
    borrows: [tools],
    bounds: {
      x: Math.round(-size * 0.45),
      y: Math.round(-size * 0.84),
      width: Math.round(size * 0.9),
      height: Math.round(size * 0.84),
    },
    bones,
    slots,
    animations: moves({ gait, limbs, size, strikes, peaceful }),
  };
}

export interface PlacedLimb extends Limb {
  mirrored?: boolean;
}

function withTwins(limbs: Record<string, Limb>): Record<string, PlacedLimb> {
  return Object.fromEntries(
    Object.entries(limbs).flatMap(([name, limb]): [string, PlacedLimb][] =>
      limb.twin
        ? [
            [name, limb],
            [`${name}2`, { ...limb, mirrored: true, joint: [256 - limb.joint[0], limb.joint[1]] }],
          ]
        : [[name, limb]],
    ),
  );
}

const outline = ({ cut, mirrored }: PlacedLimb, fill: string) =>
  `<path d="${cut}" fill="${fill}" ${mirrored ? 'transform="matrix(-1 0 0 1 256 0)"' : ''}/>`;

/**
 * The body keeps a narrow rim of what is cut off, or the ground would shine through when the limb turns. Not of legs: they
 * are cut free on both sides, where a rim would hang down as a thread.
 */
const lip =
  '<filter id="lip" filterUnits="userSpaceOnUse" x="0" y="0" width="256" height="256"><feMorphology operator="erode" radius="3"/></filter>';

const mask = (shapes: string) =>
  `<mask id="cut" maskUnits="userSpaceOnUse" x="0" y="0" width="256" height="256">${shapes}</mask>`;

function colourFilter({ hue = 0, tint, light = 1 }: Creature) {
  const [red, green, blue] = [1, 3, 5].map(
    at => (Number.parseInt((tint ?? '#ffffff').slice(at, at + 2), 16) / 255) * 1.5 * light,
  );
  const grey = [0.3, 0.5, 0.2];
  const row = (share: number) => grey.map(part => (part * share).toFixed(3)).join(' ');
  const matrix = tint
    ? `<feColorMatrix values="${row(red)} 0 0 ${row(green)} 0 0 ${row(blue)} 0 0 0 0 0 1 0"/>`
    : `<feColorMatrix type="hueRotate" values="${hue}"/>`;
  return `<filter id="colours" filterUnits="userSpaceOnUse" x="0" y="0" width="256" height="256" color-interpolation-filters="sRGB">${matrix}</filter>`;
}
