/*
 * Builds a complete figure from a short description of somebody. The description is dressed first:
 * its words pick drawings and colours, which become named parts. Slots are then made for the parts
 * that exist, and bones are placed by the proportions of the build. The animations get the same
 * arm angle and weapon tilt as the bones, so the two must change together. One arm and one leg are
 * drawn and shown twice. Flashes and hand tools come from a borrowed sheet, and the role decides
 * who has slots for them.
 */
import { type Colour, colours } from '../figure/colours';
import type { Figure, PartSheet, Slot } from '../figure/Figure';
import type { Part } from '../figure/Part';
import { emojiShape } from '../figure/Part';
import { acts, bodySlots, type Role } from './acts';
import type { AttackName } from './attacks';
import { type BackName, backs } from './backs';
import { type CoatName, coats } from './coats';
import { type FaceName, faces } from './faces';
import type { GaitName } from './gaits';
import { type HatName, hats } from './hats';
import { type HeadName, heads } from './heads';
import { armPart, type LegName, legPart, type SleeveName } from './limbs';
import { type WeaponName, weapons } from './weapons';

/** Somebody in a few words. Clothes and weapons are a cut and a colour: "tricorn black", "captain red". */
export interface Look {
  head: HeadName;
  coat: `${CoatName} ${Colour}`;
  hat?: `${HatName} ${Colour}`;
  face?: FaceName;
  /** Of the coat's colour if left out. */
  sleeves?: SleeveName | `${SleeveName} ${Colour}`;
  legs?: `${LegName} ${Colour}`;
  back?: `${BackName} ${Colour}`;
  weapon?: `${WeaponName} ${Colour}`;
  build?: keyof typeof builds;
  gait?: GaitName;
  /** In place of the weapon's own way. */
  attack?: AttackName;
}

interface Build {
  /** The height of the hip, and the size of the trunk, the limbs and the head. */
  hip: number;
  width: number;
  height: number;
  limbs: number;
  head: number;
}

/**
 * The soles stand at 0 in each build, because the leg bones sit 34 × limbs above the ground; hip
 * moves the trunk, not the legs. For giant the legs start at 53.04 and the trunk at 42, so the
 * legs reach up into the body.
 */
const builds = {
  normal: { hip: 36, width: 1, height: 1, limbs: 1, head: 1 },
  slim: { hip: 39, width: 0.88, height: 1.02, limbs: 0.94, head: 0.96 },
  broad: { hip: 37, width: 1.32, height: 1.12, limbs: 1.32, head: 0.96 },
  small: { hip: 27, width: 0.84, height: 0.78, limbs: 0.8, head: 0.92 },
  giant: { hip: 42, width: 1.62, height: 1.36, limbs: 1.56, head: 1.04 },
} satisfies Record<string, Build>;

const restArm = 36;
const restOther = -30;

/**
 * "tricorn black" gives the name tricorn and the value of colours.black. The split is at the
 * space, so neither word may hold one; hyphens are fine.
 */
const words = <Name extends string>(text: `${Name} ${Colour}`) => {
  const [name, colour] = text.split(' ') as [Name, Colour];
  return { name, colour: colours[colour] };
};

export interface PersonOptions {
  path: string;
  tools: PartSheet;
  role: Role;
}

export async function person(look: Look, { path, tools, role }: PersonOptions): Promise<Figure> {
  const build = builds[look.build ?? 'normal'];
  // Somebody unarmed still needs an attack and a tilt, and none gives punch and 0. The black just
  // completes the format: dress looks at look.weapon itself and draws nothing here.
  const weapon = words(look.weapon ?? 'none black');
  const { attack, tilt } = weapons[weapon.name];
  const parts = await dress(look);
  return {
    path,
    parts,
    borrows: [tools],
    bounds: bounds(look, build),
    bones: bonesOf(build, tilt),
    slots: slotsOf(parts, build, role),
    animations: acts({ gait: look.gait ?? 'stride', attack: look.attack ?? attack, arm: restArm, tilt, role }),
  };
}

function slotsOf(parts: Record<string, Part>, build: Build, role: Role): Slot[] {
  const shadow: Slot = {
    name: 'shadow',
    part: 'tools/shadow',
    bone: 'shadow',
    scaleX: 0.92 * build.width,
    scaleY: 0.92,
  };
  // The filter drops slots whose part dress left out, so nobody has an empty slot for a missing
  // weapon or back piece.
  const slots = [shadow, ...bodySlots.filter(name => parts[partOf[name]]).map(name => slotOf(name, build))];
  if (role === 'villager') return slots;
  const glow: Slot = {
    name: 'glow',
    part: 'tools/glow',
    empty: true,
    bone: 'centre',
    blendMode: 'add',
    scaleX: 1.5,
    scaleY: 1.5,
  };
  const tool: Slot = { name: 'tool', part: 'tools/axe', empty: true, bone: 'hand' };
  const flash: Slot = { name: 'flash', part: 'tools/star', empty: true, bone: 'flash' };
  // The glow goes right behind the body, and a hero's tool right behind the last body slot. This
  // relies on a slot named body: without one findIndex gives -1, and the glow would land just
  // before the last slot.
  const behind = slots.findIndex(({ name }) => name === 'body');
  return [
    ...slots.slice(0, behind),
    glow,
    ...slots.slice(behind, -1),
    ...(role === 'hero' ? [tool] : []),
    slots[slots.length - 1],
    flash,
  ];
}

/** Both arms and both legs show the same picture. */
const partOf: Record<string, string> = {
  back: 'back',
  legFar: 'leg',
  legNear: 'leg',
  body: 'body',
  other: 'arm',
  head: 'head',
  weapon: 'weapon',
  arm: 'arm',
};

function slotOf(name: string, { width, height, limbs, head }: Build): Slot {
  // Names missing from this table, the arms and legs, scale evenly by limbs. The back widens half
  // as much as the trunk: 1.31 for a giant of 1.62.
  const [scaleX, scaleY] = {
    body: [width, height],
    back: [(1 + width) / 2, height],
    head: [head, head],
    weapon: [1, 1],
  }[name] ?? [limbs, limbs];
  const bone = name === 'weapon' ? 'hand' : name;
  return { name, part: partOf[name], bone, ...(scaleX === 1 && scaleY === 1 ? {} : { scaleX, scaleY }) };
}

function bonesOf({ hip, width, height, limbs }: Build, tilt: number): Figure['bones'] {
  const [neck, shoulder] = [-54 * height, -43 * height];
  const apart = 12 * width;
  // Slot scales don't move bones, so the hand is set at 31 × limbs to stay in the scaled palm. Its
  // angle undoes that of the arm: with a cutlass it is -18 - 36 = -54, and 36 - 54 leaves the
  // weapon at its tilt of -18. Parents come before their children.
  return [
    { name: 'shadow' },
    { name: 'root' },
    { name: 'centre', parent: 'root', y: -70 },
    { name: 'legFar', parent: 'centre', x: apart, y: 70 - 34 * limbs },
    { name: 'legNear', parent: 'centre', x: -apart, y: 70 - 34 * limbs },
    { name: 'body', parent: 'centre', y: 70 - hip },
    { name: 'back', parent: 'body', y: neck },
    { name: 'other', parent: 'body', x: 25 * width, y: shoulder, angle: restOther },
    { name: 'arm', parent: 'body', x: -25 * width, y: shoulder, angle: restArm },
    { name: 'hand', parent: 'arm', y: 31 * limbs, angle: tilt - restArm },
    { name: 'head', parent: 'body', y: neck },
    { name: 'flash', parent: 'root', y: -hip + neck },
  ];
}

function bounds({ hat }: Look, { hip, width, height, head }: Build) {
  // A normal build is 36 + 54 + 78 = 168 high without a hat and 194 with one. The side is at least
  // 48, so narrow builds keep a width of 96.
  const [top, side] = [hip + 54 * height + (hat ? 104 : 78) * head, 48 * Math.max(1, width)];
  return { x: -Math.round(side), y: -Math.round(top), width: Math.round(2 * side), height: Math.round(top) };
}

async function dress(look: Look): Promise<Record<string, Part>> {
  const { emoji, skin } = heads[look.head];
  const coat = words(look.coat);
  // "long" alone leaves sleeveColour undefined, and the arm then takes the colour of the coat.
  const [sleeve, sleeveColour] = (look.sleeves ?? 'cuffed').split(' ') as [SleeveName, Colour?];
  const leg = words(look.legs ?? 'boots leather');
  const parts: Record<string, Part> = {
    body: { box: [-48, -62, 96, 106], shapes: coats[coat.name](coat.colour, skin) },
    arm: armPart(sleeve, sleeveColour ? colours[sleeveColour] : coat.colour, skin),
    leg: legPart(leg.name, leg.colour, skin),
    head: { box: [-80, -148, 160, 190], shapes: await dressHead(look, emoji) },
  };
  if (look.weapon) {
    const { name, colour } = words(look.weapon);
    parts.weapon = { box: [-70, -108, 140, 172], shapes: await weapons[name].draw(colour) };
  }
  if (look.back) {
    const { name, colour } = words(look.back);
    parts.back = { box: [-80, -100, 180, 196], shapes: await backs[name](colour) };
  }
  return parts;
}

async function dressHead({ hat, face }: Look, emoji: string) {
  const shapes = [await emojiShape(emoji, 107, 0, -30.5)];
  if (face) shapes.push(faces[face]);
  if (hat) {
    const { name, colour } = words(hat);
    shapes.push(await hats[name](colour));
  }
  return shapes.join('');
}
