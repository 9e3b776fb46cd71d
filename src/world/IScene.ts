import type { EInsType } from '#combat/enums';
import type { ISprite } from '#combat/ISprite';
import type { ListDict } from '#frame/containers/ListDict';
import type { SceneContext } from './scene/SceneContext';
import type { SceneRef } from './scene/sceneRefs';

type Sprites = ListDict<number, ISprite>;

/** What sprites ask of the scene in which they stand. Its collections are walked as they are: never change them. */
export interface IScene {
  /** Two sprites are in the same scene when these agree. */
  readonly uid: number;
  readonly ref: SceneRef;
  readonly context: SceneContext;
  readonly actors: Sprites;
  readonly monsters: Sprites;
  readonly loots: Sprites;
  readonly trajectorys: Sprites;
  readonly pet: ISprite | null;

  /** Called by the sprite's own `enterScene` and `leaveScene` alone. */
  enterScene(sprite: ISprite): void;
  leaveScene(sprite: ISprite): void;
  enterRebirth(sprite: ISprite): void;
  removeRebirth(id: number): void;

  /** After a sprite has moved: who is near looks again. */
  asyncSprite(sprite: ISprite): void;
  /** The living near a point; with `exact` only those in its own cell. */
  getAoiSprites(x: number, y: number, exact?: boolean): ISprite[];
  targetCampDead(sprite: ISprite, camp: number): boolean;
  targetPlayerDead(playerId: number): boolean;
}

export type InsType = EInsType | null;
