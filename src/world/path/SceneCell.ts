import type { ETileProperty } from '../map/mapEnums';

/** A cell of the ground on which a group of scenes lies. All that is missing is as if nothing were there. */
export interface SceneCell {
  /** The scene that owns it. */
  s: number;
  /** Barrier: red blocks, translucent lies behind something. */
  b?: ETileProperty;
  /** Region. */
  r?: number;
  /** Area: green is safe. */
  a?: ETileProperty;
  /** The tile of its ground. */
  g?: number;
}

/** By column, then by row. */
export type SceneCells = (SceneCell | undefined)[][];
