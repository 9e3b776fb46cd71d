import type { IOwnSprite, ISprite } from '#combat/ISprite';
import type { Node } from '#engine/Node';
import type { net } from '#protocol';
import type { BoxVO } from './box/BoxVO';
import type { InsType } from './IScene';
import type { Scene } from './scene/Scene';
import type { ScenePos } from './scene/ScenePos';
import type { NpcRef } from './scene/sceneRefs';

/** One of the player's heroes, as the line-up knows him. */
export interface General {
  generalId: number;
  /** In the line-up. */
  isSelect: boolean;
  getSkillIds(): readonly number[];
}

/** A chest on the map. */
export interface ISceneBox extends Node {
  readonly sceneId: number;
  destroyOrExpire(): boolean;
  /** It falls out of the boss. */
  bossDropBoxAni(): void;
  /** A tap on that place in the world; false when it means something else. */
  tap(x: number, y: number): boolean;
  tickVisible(): void;
  checkClick(x: number, y: number): boolean;
}

/** Somebody on the map who can be spoken to. */
export interface ISceneNpc extends Node {
  readonly refId: number;
  /** What he asks for, and his button: the tutorial points at them. */
  readonly taskUI?: Node | null;
  readonly btnDetail?: Node | null;
  tickVisible(): void;
  checkClick(x: number, y: number): boolean;
  /** Out of the way, as long as a fight takes his place. */
  setHideAndStop(flag: boolean): void;
}

/**
 * What scenes ask of the figures above them, which import scenes and not the other way round. Whoever makes figures
 * fills it in when he starts; until then the world is empty, and the squad is a point that walks.
 */
export const cast = {
  /** A scene of the open world with all that lives in it; null leaves it empty. */
  createScene: (_sceneId: number): Scene | null => null,
  createInsScene: (_sceneId: number, _sprites: net.SpriteVO[], _insType: InsType): Scene | null => null,
  /** Where the table has him, seen from the corner of the scene's map. */
  createNpc: (_ref: NpcRef): ISceneNpc | null => null,
  /** Without a place its own counts from the corner of the scene's map. */
  newBox2scene: (_scene: Scene, _box: BoxVO, _x?: number, _y?: number): ISceneBox | null => null,

  // ---- the squad

  lineUp: (): General[] => [],
  createHero: (_general: General): IOwnSprite | null => null,
  /** The pet that the player shows. */
  createPet: (_birthPos: ScenePos): IOwnSprite | null => null,
  heroes: (): IOwnSprite[] => [],
  pet: (): IOwnSprite | null => null,
  heroOf: (_generalId: number): IOwnSprite | null => null,
  /** True also when there are none. */
  isAllDead: (): boolean => false,
  /** Where one of the squad stands in formation, and a free place near its middle if that one is blocked. */
  formationPoint: (_sprite: ISprite): { x: number; y: number } | null => null,

  /** He vanishes before a journey, and appears after it. */
  outAni: (_sprite: ISprite) => {},
  enterAni: (_sprite: ISprite, _wait?: number) => {},

  // ---- all sprites, by their own number

  get: (_id: number): ISprite | null => null,
  recycle: (_id: number) => {},
  clear: () => {},
};
