import { chance, hills } from '../figures/ground/noise';
import type { Ground } from './Ground';
import type { Archipelago, Growth, Soil } from './Island';
import type { Picture } from './props';
import { join, nowhere, round, type Shape } from './shapes';

/** A thing on the ground; its foot in pixels of the whole archipelago. */
export interface Placed {
  prop: string;
  x: number;
  y: number;
}

/** More than a monster; pixels. */
const tall = 130;

/** Pixels of a tile and of a cell. */
export const tile = 64;
export const cell = 32;

/** Sets all things: those that are placed by hand, and around them what chance lets grow. */
export class Plants {
  readonly placed: Placed[] = [];
  /** By rough place, to find neighbours soon. */
  private readonly near = new Map<string, Placed[]>();
  private readonly clearing: Shape;
  /** Where herds live nothing is so tall that it would hide them. */
  private readonly glades: Shape;

  constructor(
    private readonly ground: Ground,
    private readonly pictures: Readonly<Record<string, Picture>>,
    archipelago: Archipelago,
  ) {
    const doorsteps = archipelago.islands.flatMap(({ island: { people, chests = [] }, left, top }) => [
      ...Object.values(people).map(([x, y]) => round(x + left, y + top - 0.6, 1.9, 1.7)),
      ...Object.values(people).map(([x, y]) => round(x + left, y + top + 1.2, 1.5, 1.4)), // crowns would hide the name
      ...chests.map(([x, y]) => round(x + left, y + top, 1.1, 1)),
    ]);
    this.clearing = join(ground.all('clearing'), archipelago.lanes ?? nowhere, ...doorsteps);
    this.glades = join(
      nowhere,
      ...archipelago.islands.flatMap(({ island: { monsters }, left, top }) =>
        Object.values(monsters).map(({ at: [x, y], radius = 1 }) => round(x + left, y + top + 0.8, radius + 0.6)),
      ),
    );
    for (const { island, left, top } of archipelago.islands)
      for (const [prop, x, y] of island.things) this.place(prop, (x + left) * tile, (y + top) * tile);
    for (const [number, { island, left, top }] of archipelago.islands.entries())
      for (const [row, growth] of island.growth.entries()) this.grow(growth, island, left, top, number * 100 + row);
  }

  private place(prop: string, x: number, y: number) {
    const picture = this.pictures[prop];
    if (!picture) throw new Error(`There is no prop "${prop}"`);
    // A trunk in the middle of a cell blocks only that one.
    const isTrunk = picture.foot[0] > 0 && picture.foot[0] <= cell;
    const thing = isTrunk
      ? { prop, x: (Math.floor(x / cell) + 0.5) * cell, y: (Math.floor(y / cell) + 0.7) * cell }
      : { prop, x: Math.round(x), y: Math.round(y) };
    this.placed.push(thing);
    const key = `${Math.floor(x / 256)} ${Math.floor(y / 256)}`;
    const list = this.near.get(key);
    if (list) list.push(thing);
    else this.near.set(key, [thing]);
  }

  private grow(
    { of, on, apart, share = 1, within }: Growth,
    { width, height }: { width: number; height: number },
    left: number,
    top: number,
    seed: number,
  ) {
    const step = apart * 0.8;
    for (let row = 0; row * step < height; row++)
      for (let column = 0; column * step < width; column++) {
        const random = (kind: number) => chance(column, row, seed * 10 + kind);
        const x = left + (column + random(1)) * step;
        const y = top + (row + random(2)) * step;
        if (x >= left + width || y >= top + height || (within && within(x - left, y - top) < 0)) continue;
        const isClump = hills(x / 64, y / 64, 11, seed + 40) * 0.7 + random(3) * 0.3 < 0.15 + share * 0.7;
        if (!isClump || !this.suits(on, x, y)) continue;
        const prop = of[Math.floor(random(4) * of.length)];
        if (this.pictures[prop].height > tall && this.glades(x, y) > 0) continue;
        if (this.hasRoom(prop, x * tile, y * tile, apart * tile * 0.75)) this.place(prop, x * tile, y * tile);
      }
  }

  /** The soil is the same all around, so that nothing hangs over an edge. */
  private suits(on: Soil, x: number, y: number): boolean {
    const { ground } = this;
    const isByPier = [-1, 0, 1].some(across => [0, 0.8].some(up => ground.isPier(x + across, y - up)));
    if (this.clearing(x, y) > 0 || isByPier) return false;
    const around = [
      [0, 0],
      [-0.45, 0],
      [0.45, 0],
      [0, -0.4],
      [0, 0.3],
    ];
    return around.every(([byX, byY]) => ground.soilAt(x + byX, y + byY) === on && !ground.isPaved(x + byX, y + byY));
  }

  private hasRoom(prop: string, x: number, y: number, apart: number): boolean {
    const [width] = this.pictures[prop].foot;
    const [column, row] = [Math.floor(x / 256), Math.floor(y / 256)];
    for (let down = -1; down <= 1; down++)
      for (let across = -1; across <= 1; across++)
        for (const other of this.near.get(`${column + across} ${row + down}`) ?? []) {
          const [otherWidth] = this.pictures[other.prop].foot;
          const room =
            width && otherWidth ? Math.max(apart, (width + otherWidth) / 2 + 40) : Math.max(30, otherWidth / 2 + 16);
          if (Math.hypot(other.x - x, (other.y - y) * 1.4) < room) return false;
        }
    return true;
  }
}
