import type { Texture } from 'pixi.js';
import { addresses } from './addresses';
import { type Owner, Shared } from './Shared';
import { loadSheet, type Sheet } from './Sheet';

export const sheets = new Shared<Sheet>(loadSheet, sheet => sheet.destroy());

/** A picture is asked for by its own path; whether it lies in an atlas is no business of who shows it. */
export const sheetOf = (path: string) => addresses.atlasOf(path) ?? path;

/**
 * Pictures by path. Whoever shows one owns it as long as it does: `request` and `release` come in pairs, or one
 * `release(owner)` ends all. The image behind it leaves the graphics card some time after its last owner.
 */
export const pictures = {
  /** What is there already, to look at; to keep it, own it. */
  get: (path: string): Texture | null => sheets.get(sheetOf(path))?.texture(path) ?? null,

  /** Owns and returns a picture that is there already; else null, and nothing is owned. */
  take(path: string, owner: Owner): Texture | null {
    return sheets.take(sheetOf(path), owner)?.texture(path) ?? null;
  },

  /** Null when it cannot be had. */
  async request(path: string, owner: Owner, priority = 1): Promise<Texture | null> {
    return (await sheets.request(sheetOf(path), owner, priority))?.texture(path) ?? null;
  },

  /** Gives one picture back, or, without a path, all that this owner has. */
  release(owner: Owner, path?: string) {
    if (path === undefined) sheets.releaseAll(owner);
    // It was a file of its own if it was asked for before its atlas was known.
    else if (!sheets.release(path, owner)) sheets.release(sheetOf(path), owner);
  },

  /** Ends every image, skeleton and frame animation that nobody uses, at once. */
  dropUnused: () => Shared.dropUnused(),
};
