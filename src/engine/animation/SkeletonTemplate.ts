import { Texture } from 'pixi.js';
import type { AnimationData, BoneData, Key, SkeletonFile, SlotData } from '../load/formats';
import { loader } from '../load/Loader';
import { type Look, paintTogether } from '../load/looks';
import { pictures, sheets } from '../load/pictures';
import { Shared } from '../load/Shared';
import { logger } from '../log';
import { placeSize } from '../Mosaic';
import { eased } from './eased';

/** Poses are computed for so many moments a second, and kept. */
const poseRate = 60 / 1000;

/** How all slots of a figure stand at one moment. */
export interface Pose {
  /** By slot, as a mosaic's places. */
  slots: Float32Array;
  /** By slot, where they are not those of the slots. Equal ones are the same list. */
  images: readonly string[] | null;
}

type Tracks = NonNullable<AnimationData['bones']>[string];
type SlotTracks = NonNullable<AnimationData['slots']>[string];

interface Animation {
  data: AnimationData;
  duration: number;
  bones: (Tracks | undefined)[];
  slots: (SlotTracks | undefined)[];
  changesImages: boolean;
  /** The lists of pictures that its poses share. */
  images: (readonly string[])[];
  poses: Pose[];
}

/** What all figures of one file share: bones, pictures, animations, and the poses that any of them has taken so far. */
export class SkeletonTemplate {
  /**
   * What comes and goes while an animation plays, such as the flash of a blow, has a picture all the time that cannot be
   * seen: what is drawn stays the same, and need not be collected anew.
   */
  readonly slots: readonly SlotData[];
  readonly names: readonly string[];
  readonly bounds: SkeletonFile['bounds'];

  private bones: BoneData[];
  /** By bone; -1 has none. */
  private parents: number[];
  private boneOfSlot: number[];
  /** By slot; '' shows nothing. */
  private ownImages: string[];
  private animations: Animation[];
  private textures = new Map<string, Texture>();
  private missing = new Set<string | number>();
  /** Six numbers a bone, used anew for each pose. */
  private worlds: Float64Array;

  constructor(
    readonly url: string,
    { bones, slots, animations, bounds }: SkeletonFile,
  ) {
    this.bones = bones;
    const flashOf = (slot: string) => {
      const tracks = animations.map(({ slots = {} }) => slots[slot]?.image ?? []);
      return tracks.find(({ length }) => length > 1)?.find(([, image]) => image)?.[1] ?? '';
    };
    this.slots = slots.map(slot => ({ ...slot, image: slot.image || flashOf(slot.name) }));
    this.ownImages = slots.map(({ image }) => image);
    this.bounds = bounds ?? { x: 0, y: 0, width: 0, height: 0 };
    this.names = animations.map(({ name }) => name);
    const boneAt = (name: string | undefined, user: string) => {
      const index = bones.findIndex(bone => bone.name === name);
      if (index < 0 && name) logger.warn(`${url}: ${user} hangs on a bone "${name}" that is not there`);
      return index;
    };
    this.parents = bones.map(({ name, parent }) => boneAt(parent, name));
    this.boneOfSlot = slots.map(({ name, bone }) => boneAt(bone, name));
    this.worlds = new Float64Array(bones.length * 6);
    this.animations = animations.map(data => ({
      data,
      duration: Math.max(1, data.duration),
      bones: bones.map(({ name }) => data.bones?.[name]),
      slots: slots.map(({ name }) => data.slots?.[name]),
      changesImages: Object.values(data.slots ?? {}).some(({ image }) => image?.length),
      images: [],
      poses: [],
    }));
  }

  /** -1 if there is none. */
  indexOf(animation: string | number): number {
    if (typeof animation === 'string') return this.names.indexOf(animation);
    return animation >= 0 && animation < this.names.length ? animation : -1;
  }

  /** Told once for each name. */
  warnMissing(animation: string | number) {
    if (this.missing.has(animation)) return;
    this.missing.add(animation);
    logger.warn(`${this.url} has no animation "${animation}", only ${this.names.join(', ') || 'none at all'}`);
  }

  durationOf(index: number): number {
    return this.animations[index]?.duration ?? 0;
  }

  eventsOf(index: number): readonly [time: number, name: string][] | undefined {
    return this.animations[index].data.events;
  }

  texture(image: string): Texture {
    let texture = this.textures.get(image);
    if (texture) return texture;
    texture = (image && pictures.get(image)) || Texture.EMPTY;
    this.textures.set(image, texture);
    return texture;
  }

  /** Makes the painted copies of all pictures at once. */
  paint(look: Look) {
    paintTogether(
      this.slots.map(({ image }) => this.texture(image)),
      look,
    );
  }

  poseAt(index: number, time: number): Pose {
    const { poses, duration } = this.animations[index];
    const frame = Math.round(Math.min(time, duration) * poseRate);
    return (poses[frame] ??= this.compute(this.animations[index], Math.min(frame / poseRate, duration)));
  }

  private compute(animation: Animation, time: number): Pose {
    this.placeBones(animation, time);
    const numbers = new Float32Array(this.slots.length * placeSize);
    for (let index = 0; index < this.slots.length; index++) this.placeSlot(index, animation, time, numbers);
    return { slots: numbers, images: animation.changesImages ? this.imagesAt(animation, time) : null };
  }

  private placeBones({ bones: tracks }: Animation, time: number) {
    for (let index = 0; index < this.bones.length; index++) {
      const { x = 0, y = 0, angle = 0, scaleX = 1, scaleY = 1 } = this.bones[index];
      const moves = tracks[index];
      place(
        this.worlds,
        index * 6,
        this.worlds,
        this.parents[index],
        x + valueAt(moves?.x, time, 0),
        y + valueAt(moves?.y, time, 0),
        angle + valueAt(moves?.angle, time, 0),
        scaleX * valueAt(moves?.scaleX, time, 1),
        scaleY * valueAt(moves?.scaleY, time, 1),
      );
    }
  }

  private placeSlot(index: number, animation: Animation, time: number, numbers: Float32Array) {
    const { x = 0, y = 0, angle = 0, scaleX = 1, scaleY = 1, alpha = 1 } = this.slots[index];
    const isSeen = !!this.imageAt(index, animation, time);
    const at = index * placeSize;
    place(numbers, at, this.worlds, this.boneOfSlot[index], x, y, angle, scaleX, scaleY);
    numbers[at + 6] = isSeen ? alpha * valueAt(animation.slots[index]?.alpha, time, 1) : 0;
  }

  private imageAt(index: number, { slots }: Animation, time: number): string {
    let image = this.ownImages[index];
    for (const [start, next] of slots[index]?.image ?? []) if (start <= time) image = next;
    return image;
  }

  private imagesAt(animation: Animation, time: number): readonly string[] | null {
    const images = this.slots.map(({ image }, index) => this.imageAt(index, animation, time) || image);
    if (images.every((image, index) => image === this.slots[index].image)) return null;
    const known = animation.images.find(list => list.every((image, index) => image === images[index]));
    if (!known) animation.images.push(images);
    return known ?? images;
  }
}

/** Writes parent x own placement; no parent is -1. */
function place(
  target: Float32Array | Float64Array,
  at: number,
  worlds: Float64Array,
  parent: number,
  x: number,
  y: number,
  angle: number,
  scaleX: number,
  scaleY: number,
) {
  const radians = (angle * Math.PI) / 180;
  const [cos, sin] = [Math.cos(radians), Math.sin(radians)];
  const [a, b, c, d] = [cos * scaleX, sin * scaleX, -sin * scaleY, cos * scaleY];
  if (parent < 0) {
    target.set([a, b, c, d, x, y], at);
    return;
  }
  const from = parent * 6;
  const [pa, pb, pc, pd] = [worlds[from], worlds[from + 1], worlds[from + 2], worlds[from + 3]];
  target[at] = pa * a + pc * b;
  target[at + 1] = pb * a + pd * b;
  target[at + 2] = pa * c + pc * d;
  target[at + 3] = pb * c + pd * d;
  target[at + 4] = pa * x + pc * y + worlds[from + 4];
  target[at + 5] = pb * x + pd * y + worlds[from + 5];
}

function valueAt(keys: readonly Key[] | undefined, time: number, rest: number): number {
  if (!keys?.length) return rest;
  if (time <= keys[0][0]) return keys[0][1];
  for (let index = 1; index < keys.length; index++) {
    const [end, next] = keys[index];
    if (time >= end) continue;
    const [start, value, ease] = keys[index - 1];
    return value + (next - value) * eased((time - start) / (end - start), ease);
  }
  return keys[keys.length - 1][1];
}

async function loadTemplate(url: string, priority: number): Promise<SkeletonTemplate | null> {
  const file = await loader.load<SkeletonFile>(url, { type: 'json', priority, keep: false });
  if (!file) return null;
  const template = new SkeletonTemplate(url, file);
  // Without its pictures a figure is not seen, but what hangs on its animations goes on.
  await Promise.all(file.atlases.map(atlas => sheets.request(atlas, template, priority)));
  return template;
}

/** By url, with the figures that use them. */
export const skeletonTemplates = new Shared<SkeletonTemplate>(loadTemplate, template => sheets.releaseAll(template));
