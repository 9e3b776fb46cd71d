// What stands on the maps: the world's props, and some that only maps have.
import { clay, line, shape } from '../figures/figure/clay';
import { emojiShape, type Part } from '../figures/figure/Part';
import { propPart, props as worldProps } from '../figures/ground/props';
import { places } from '../figures/things/places';
import { loot } from './loot';

type Prop = Awaited<ReturnType<typeof worldProps>>[string];

/** Pictures that this step paints lie in `res/map/thing/`, the others in `res/map/prop/`. */
export interface Picture {
  image: string;
  width: number;
  height: number;
  part: Part;
  /** Painted here; the others come with the world's props. */
  isOwn: boolean;
  /** What figures cannot walk through, around the foot. */
  foot: readonly [width: number, height: number];
  /** Of things to gather: their kind. */
  refId?: number;
}

/** Where the shadow does not tell how much room a thing takes. A trunk is as wide as one cell. */
const trunk = [20, 16] as const;
const feet: Readonly<Record<string, readonly [width: number, height: number]>> = {
  palm: trunk,
  tree: trunk,
  fir: trunk,
  cactus: trunk,
  lantern: trunk,
  sign: trunk,
  danger: trunk,
  mushroom: [0, 0],
  tulip: [0, 0],
  sunflower: [0, 0],
  sprout: [0, 0],
  shell: [0, 0],
  oyster: [0, 0],
  coconut: [0, 0],
  hut: [150, 46],
  house: [150, 46],
  garden: [160, 46],
  castle: [170, 54],
  arch: [0, 0],
  umbrella: trunk,
  lighthouse: [120, 44],
  stall: [150, 36],
  lava: [150, 56],
  bannerBlue: trunk,
  bannerRed: trunk,
  bannerGold: trunk,
};

/** Ripples where something sticks out of the water. */
const foam = (width: number) =>
  [0.5, 0.36]
    .map(
      (share, index) =>
        `<path d="M${-width * share} ${-7 + index * 5}q${width * share * 0.5} ${9 - index * 3} ${width * share} 0t${width * share} 0" fill="none" stroke="#fff" stroke-width="${4.5 - index * 1.5}" stroke-linecap="round" opacity="${0.85 - index * 0.25}"/>`,
    )
    .join('');

/** An animal in the water, which hides its lower part. */
async function swimmer(sign: string, size: number, sunk: number): Promise<Prop> {
  const picture = await emojiShape(sign, size, 0, -size * (0.5 - sunk));
  const id = `water${sign.codePointAt(0)}`;
  return {
    width: size * 1.1,
    height: size,
    shapes: `<clipPath id="${id}"><path d="M${-size} ${-size}H${size}V-6Q${size / 2} -10 0 -4T${-size} -6Z"/></clipPath><g clip-path="url(#${id})">${picture}</g>${foam(size * 0.9)}`,
  };
}

/** Under the surface: paler, and without foam. */
const diver = async (sign: string, size: number, mirror = false): Promise<Prop> => ({
  width: size,
  height: size,
  shapes: `<g opacity=".72">${await emojiShape(sign, size, 0, -size / 2, 0, mirror)}</g>`,
});

/** Rock that was molten once. */
const basalt = async (size: number, mirror: boolean): Promise<Prop> => ({
  width: size,
  height: size,
  shadow: size * 0.9,
  shapes: `<filter id="char" color-interpolation-filters="sRGB"><feColorMatrix values=".6 0 0 0 -.15 0 .54 0 0 -.15 0 0 .66 0 -.12 0 0 0 1 0"/></filter><g filter="url(#char)">${await emojiShape('🪨', size, 0, -size * 0.43, 0, mirror)}</g>`,
});

const pool = (inset: number, colour: string) =>
  [
    [-26, -46, 62, 36],
    [34, -42, 54, 32],
    [2, -36, 60, 34],
  ]
    .map(
      ([x, y, width, height]) =>
        `<ellipse cx="${x}" cy="${y}" rx="${width - inset}" ry="${height - inset * 0.7}" fill="${colour}"/>`,
    )
    .join('');

/** It still glows in a rim of cold rock. */
const lava: Prop = {
  width: 190,
  height: 90,
  shapes: `${clay(4, pool(0, '#5b4a6e'))}${pool(13, '#a3261a')}${clay(4, pool(17, '#ff7a1c'))}${pool(30, '#ffb52e')}${pool(40, '#ffe06a')}<circle cx="52" cy="-50" r="6" fill="#ffe58a"/><circle cx="-56" cy="-40" r="4.5" fill="#ffd44a"/>`,
};

/** A cloth on a high pole: here somebody is at home. */
const banner = (cloth: string): Prop => ({
  width: 130,
  height: 190,
  shadow: 56,
  shapes: `${clay(2, line('M0 -2V-180', '#8a4f24', 11))}${clay(4, shape('M4 -172H76V-82L40 -100L4 -82Z', cloth))}<circle cx="40" cy="-134" r="19" fill="#ffce45"/><circle cx="40" cy="-134" r="15" fill="#fff6dc"/><path d="M40 -144V-123M33 -139H47M31 -130Q33 -122 40 -122Q47 -122 49 -130" fill="none" stroke="#7a3d06" stroke-width="3.500" stroke-linecap="round"/><circle cy="-184" r="9" fill="#ffce45" stroke="#7a3d06" stroke-width="3"/>`,
});

async function ownProps(): Promise<Record<string, Prop>> {
  const { dengta, shangdian } = await places();
  const of = ({ parts }: typeof dengta, scale: number) =>
    `<g transform="scale(${scale})">${(parts as Record<string, Part>).house.shapes}</g>`;
  return {
    lighthouse: { width: 166, height: 380, shapes: of(dengta, 1.75), shadow: 200 },
    stall: { width: 190, height: 150, shapes: of(shangdian, 1.08), shadow: 190 },
    basalt1: await basalt(104, false),
    basalt2: await basalt(76, true),
    lava,
    bannerBlue: banner('#3f9df0'),
    bannerRed: banner('#ee4a44'),
    bannerGold: banner('#ffb92e'),
    whale: await swimmer('🐳', 150, 0.1),
    dolphin: await swimmer('🐬', 96, 0.12),
    shark: await swimmer('🦈', 110, 0.2),
    seal: await swimmer('🦭', 84, 0.16),
    swan: await swimmer('🦢', 76, 0.14),
    duck: await swimmer('🦆', 54, 0.14),
    turtle: await diver('🐢', 58),
    turtleRight: await diver('🐢', 50, true),
    fish: await diver('🐠', 42),
    fishRight: await diver('🐟', 44, true),
    puffer: await diver('🐡', 44),
    squid: await diver('🦑', 60),
    jelly: await diver('🪼', 54),
  };
}

export async function allPictures(): Promise<Record<string, Picture>> {
  const pictures: Record<string, Picture> = {};
  const add = (folder: string, props: Record<string, Prop>, isOwn: boolean) => {
    for (const [name, prop] of Object.entries(props)) {
      const part = propPart(prop);
      const [, , width, height] = part.box;
      const shade = prop.shadow ?? 0;
      pictures[name] = {
        image: `${folder}/${name}.png`,
        width,
        height,
        part,
        isOwn,
        foot: feet[name.replace(/\d$/, '')] ?? (shade > 40 ? [shade * 0.72, shade * 0.26] : [0, 0]),
      };
    }
  };
  add('prop', await worldProps(), false);
  add('thing', await ownProps(), true);
  for (const [name, { prop, refId }] of Object.entries(loot)) pictures[name] = { ...pictures[prop], refId };
  return pictures;
}
