import type { Node } from '#engine/Node';
import type { Sprite } from './actor/Sprite';
import type { ESpriteType } from './enums';
import type { ISprite } from './ISprite';
import type { NameTag } from './nameTags';
import { PlainDisplay } from './PlainDisplay';
import type { SkillRef } from './skill/skillRefs';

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

/** What a blow came to. */
export interface Blow {
  damage: number;
  miss: boolean;
  crit: boolean;
  block: boolean;
}

interface Spot {
  x: number;
  y: number;
}

/** Where it will hurt in a moment. Angles are radians, 0 to the right, clockwise. */
export type Zone =
  | { shape: 'circle'; x: number; y: number; radius: number }
  /** From its place on, into a direction. */
  | { shape: 'strip'; x: number; y: number; length: number; width: number; angle: number }
  /** To both sides of its direction. */
  | { shape: 'sector'; x: number; y: number; radius: number; opening: number; angle: number };

export interface IWarning {
  destroy(): void;
}

/** How an effect differs from its row. */
export interface Growth {
  x?: number;
  y?: number;
  /** Of its speed. */
  rate?: number;
}

/**
 * What fights show and let hear. The rules reckon at once and wait for nothing that is done here; the view puts its own
 * in when it is there, and until then, as in Node, all of it is silent. `src/view/battle/views.ts` does so. A fight ends
 * the same with and without pictures, so nothing here may ask for the chance that fights use (`randomLook` is there).
 *
 * The order of a blow: `cast` when somebody strikes, `effect` where it lands, `blow` for whoever is hit, `hurtNum` for what
 * he loses, `die` if it was his last. Whoever is handed over may be somebody else a moment later: read him at once.
 */
export const displays = {
  /** The body of a sprite; what a fight waits for, such as the end of a stroke, is asked of it. */
  create: (_type: ESpriteType): IDisplay => new PlainDisplay(),

  /** The caster strikes: his state plays the animation, this is for the rest. */
  cast(_caster: Sprite, _skill: SkillRef) {},

  /** Row of `SkillEffectPlayRef`, from the caster to a place. */
  effect(_playId: number, _caster: Sprite, _at: Spot, _growth?: Growth) {},

  /** On the ground, filling up for so many ms; it goes by itself. */
  warn: (_zone: Zone, _time: number): IWarning | null => null,

  /** Also one that misses. `from` may be something that flies. */
  blow(_from: Sprite, _target: Sprite, _blow: Blow) {},

  /** Over his head. A text stands in the number's place; a loss is negative. */
  hurtNum(_who: Sprite, _value: number, _crit = false, _text = '', _from: Sprite | null = null) {},

  /** Over a hero's head for as long as it holds; null takes it away. */
  nameTag(_who: Sprite, _tag: NameTag | null) {},

  /** His last breath. He still has his body. */
  die(_who: Sprite, _killer: Sprite | null) {},

  /** By its name. */
  sound(_name: string) {},
};
