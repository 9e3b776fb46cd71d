import type { Node } from '#engine/Node';
import type { ESpriteType } from './enums';

/** Whom a display shows; it reads these whenever it is told that something has changed. */
export interface DisplayOwner {
  readonly isRecycled?: boolean;
  readonly type?: ESpriteType;
  /** Row of its kind's table. */
  readonly id?: number;
  readonly x: number;
  readonly y: number;
  /** Radians; the plain 180 of one that strikes to the left counts as such. */
  readonly dir: number;
  /** Path of its skeleton; empty shows nothing. */
  readonly aniPath: string;
  /** Row of `MountRef`; 0 walks. */
  readonly mountId: number;
  readonly vo: { getScale?(): number } | null;
}

/** Which picture an actor gets. Heroes of all players are `player`. */
export type DisplayKind = 'actor' | 'player' | 'monster' | 'pet' | 'loot' | 'trajectory';

/** Place on a display, from the feet: x, y. */
export type DisplayPoint = readonly [x: number, y: number];

/**
 * What actors ask of their picture on the map. Actors never know how it is drawn: without a screen `HeadlessDisplay`
 * stands in. Every play that does not loop tells its end once, also when it cannot be shown; one that is replaced, or
 * whose display is gone, says nothing.
 */
export interface IDisplay {
  /** Set at once after it was made. */
  owner: DisplayOwner | null;
  x: number;
  y: number;
  zOrder: number;
  scaleX: number;
  scaleY: number;
  alpha: number;
  visible: boolean;
  readonly destroyed: boolean;
  addTo(layer: Node): void;
  removeSelf(): unknown;

  /** `path` replaces the owner's own. */
  play(animation: string, loop?: boolean, done?: () => void, path?: string): void;
  /** Goes on with what it plays, in the owner's new body. */
  reloadSkeSkin(): void;
  refreshMount(): void;
  /** Of actors that are frozen. */
  startPlay(): void;
  stopPlay(): void;

  /** Of the owner's record, times this. */
  setActorScale(scale?: number): void;
  /** "x#y#width#height" of its table row. */
  initHitArea(text: string): void;
  readonly cfgWidth: number;
  readonly cfgHeight: number;
  readonly posHead: DisplayPoint;
  readonly posBody: DisplayPoint;
  readonly posFoot: DisplayPoint;
  /** Whether a point of the stage lies on it. */
  checkClick(stageX: number, stageY: number): boolean;

  /** Each frame while it is shown. */
  update(): void;
  updateDir(): void;
  /** Hit points as a share of the most it can have. */
  updateHpCom(rate: number): void;
  /** Flashes red for a moment. */
  doBeHit(): void;
  /** A player's name over the head; an empty text hides it. */
  showName(text: string, color?: string): void;
  /** A yellow rim, as around a chosen target. */
  setGlow(on: boolean): void;

  /** Gives everything back; then comes `destroy`. */
  clear(): void;
  destroy(): void;
}

/** An effect that hangs on a display or on the ground until `recycle`, or until it has played once. */
export interface IEffect {
  setScaleXY(scaleX?: number, scaleY?: number): IEffect;
  setRotation(degrees?: number): IEffect;
  recycle(): void;
}
