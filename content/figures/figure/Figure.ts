import { mkdir, writeFile } from 'node:fs/promises';
import { dirname } from 'node:path';
import type { AnimationData, BoneData, SkeletonFile, SlotData } from '../../../src/engine/load/formats';
import { type Picture, resolution as usual, writeAtlas } from '../drawing';
import { type Part, paintPart } from './Part';

/** A slot by the name of the part that it shows; where the part hangs follows from its drawing. */
export type Slot = Omit<SlotData, 'name' | 'image' | 'anchorX' | 'anchorY'> & {
  part: string;
  name?: string;
  /** Empty at rest: animations put pictures here that hang like `part`. */
  empty?: boolean;
};

/** Pictures that lie together in one atlas. "hero/beilu" becomes `res/atlas/world/hero/beilu.atlas`. */
export interface PartSheet {
  path: string;
  /** Image pixels for one design pixel. Soft light needs fewer than the usual 2, what is also shown large needs more. */
  resolution?: number;
  /** Of the compressed colours, 86 if left out. */
  quality?: number;
  parts: Record<string, Part>;
}

/** Everything of one animated figure, `spine/<path>.sk`. Its feet stand at (0, 0) and it looks to the left. */
export interface Figure extends PartSheet {
  bounds: SkeletonFile['bounds'];
  bones: BoneData[];
  /** The rearmost first. */
  slots: Slot[];
  /** Their order counts: some are played by number. */
  animations: AnimationData[];
  /** Sheets with parts that this figure also shows, as "tools/axe". */
  borrows?: PartSheet[];
}

const atlasOf = ({ path }: PartSheet) => `res/atlas/world/${path}.atlas`;

/** The path by which the game asks for a part; a borrowed one already names its figure. */
const pictureOf = (sheet: PartSheet, part: string) =>
  part && `world/${part.includes('/') ? part : `${sheet.path}/${part}`}.png`;

export function findPart(figure: Figure, name: string): Part {
  const slash = name.lastIndexOf('/');
  const owner = slash < 0 ? figure : figure.borrows?.find(({ path }) => path === name.slice(0, slash));
  const part = owner?.parts[name.slice(slash + 1)];
  if (!part) throw new Error(`${figure.path} has no part ${name}`);
  return part;
}

export function skeletonOf(figure: Figure): SkeletonFile {
  const round = (value: number) => Math.round(value * 1000) / 1000;
  return {
    atlases: [figure, ...(figure.borrows ?? [])].filter(({ parts }) => Object.keys(parts).length).map(atlasOf),
    bounds: figure.bounds,
    bones: figure.bones,
    slots: figure.slots.map(({ part, name = part, empty, ...slot }) => {
      const [left, top, width, height] = findPart(figure, part).box;
      return {
        name,
        image: empty ? '' : pictureOf(figure, part),
        anchorX: round(-left / width),
        anchorY: round(-top / height),
        ...slot,
      };
    }),
    animations: figure.animations.map(animation =>
      withPictures(figure, { ...animation, bones: slim(animation.bones) }),
    ),
  };
}

/** Without keys between two of the same value, and without tracks that never leave the rest. */
function slim(bones: AnimationData['bones'] = {}): AnimationData['bones'] {
  const tracks = Object.entries(bones).map(([bone, properties]) => {
    const moving = Object.entries(properties).flatMap(([property, keys]) => {
      const rest = property.startsWith('scale') ? 1 : 0;
      const needed = keys.filter(
        ([, value], index) => !index || value !== keys[index - 1][1] || value !== (keys[index + 1]?.[1] ?? value),
      );
      return needed.every(([, value]) => value === rest) ? [] : [[property, needed]];
    });
    return [bone, Object.fromEntries(moving)];
  });
  return Object.fromEntries(tracks.filter(([, properties]) => Object.keys(properties).length));
}

/**
 * In our lists the pictures of an image track are parts, too. They share the slot's anchor, so they must hang alike.
 * Tracks of what this figure does not wear are left out.
 */
function withPictures(figure: Figure, { slots = {}, ...animation }: AnimationData): AnimationData {
  const worn = figure.slots.map(({ part, name = part }) => name);
  const tracks = Object.entries(slots).filter(([slot]) => worn.includes(slot));
  if (!tracks.length) return animation;
  const pictured = tracks.map(([slot, { image, ...track }]) => [
    slot,
    image ? { ...track, image: image.map(([time, part]) => [time, part && pictureOf(figure, part)]) } : track,
  ]);
  return { ...animation, slots: Object.fromEntries(pictured) };
}

export async function writeParts(out: string, sheet: PartSheet) {
  // Coarse ones are painted as all others and then made smaller.
  const resolution = Math.max(usual, sheet.resolution ?? usual);
  const pictures = Object.entries(sheet.parts).map(
    async ([name, part]): Promise<Picture> => ({
      path: pictureOf(sheet, name),
      data: await paintPart(part, resolution),
      resolution,
    }),
  );
  if (pictures.length)
    await writeAtlas(out, `world/${sheet.path}`, await Promise.all(pictures), {
      quality: sheet.quality ?? 86,
      resolution: sheet.resolution,
      softness: Object.values(sheet.parts).some(({ soft }) => soft),
    });
}

export async function writeFigure(out: string, figure: Figure) {
  await writeParts(out, figure);
  const file = `${out}/spine/${figure.path}.sk`;
  await mkdir(dirname(file), { recursive: true });
  await writeFile(file, JSON.stringify(skeletonOf(figure)));
}
