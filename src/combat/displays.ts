import type { Node } from '#engine/Node';
import type { ESpriteType } from './enums';
import type { ISprite } from './ISprite';
import { PlainDisplay } from './PlainDisplay';

export type Place = readonly [x: number, y: number];

/** Whom a display shows. */
export interface IShown extends ISprite {
  readonly isRecycled: boolean;
  /** File of the skeleton; empty for none. */
  readonly aniPath: string;
  /** Row of `MountRef`; 0 for none. */
  readonly mountId: number;
  /** Of the figure, without that of its scene. */
  readonly scale: number;
}

/** An effect that goes on until it is recycled. */
export interface IPart {
  recycle(): void;
}

/** The body of a sprite on the map. What a fight waits for is told also where nothing is drawn. */
export interface IDisplay extends Node {
  owner: IShown | null;
  /** From the hit area: its size, and places to hang effects on. */
  readonly cfgWidth: number;
  readonly cfgHeight: number;
  readonly posHead: Place;
  readonly posBody: Place;
  readonly posFoot: Place;
  /** What flashes when it is hit, and carries the name. */
  readonly beHitDisplay: Node;
  /** "x#y#width#height" */
  initHitArea(text: string): void;
  /** `done` runs once when a play that does not loop has ended or cannot be had; never when another one replaces it. */
  play(animation: string, loop?: boolean, done?: () => void): void;
  /** Frozen figures stand still, and what they play does not end. */
  startPlay(): void;
  stopPlay(): void;
  /** The sprite's file has changed. */
  reloadSkeSkin(): void;
  refreshMount(): void;
  setActorScale(scale?: number): void;
  /** Each frame, while shown. */
  update(): void;
  updateDir(): void;
  updateHpCom(rate: number): void;
  /** An effect on the body, as large as its design size asks. */
  addPart(asset: number, at: Place, size: string): IPart | null;
  clear(): void;
}

/** What fights show. The view puts its own in when it is there; until then they run unseen. */
export const displays = {
  create: (_type: ESpriteType): IDisplay => new PlainDisplay(),
  /** Over a place of the world. Without a text it is the number. */
  hurtNum(_x: number, _y: number, _value: number, _crit = false, _text = '') {},
};
