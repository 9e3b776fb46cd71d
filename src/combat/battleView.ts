import type { Node } from '#engine/Node';
import { HeadlessDisplay } from './HeadlessDisplay';
import type { DisplayKind, DisplayPoint, IDisplay, IEffect } from './IDisplay';
import type { ISprite } from './ISprite';

/** What a number over somebody's head says. */
export interface HurtNumber {
  /** Below 0 is a loss. */
  value: number;
  crit?: boolean;
  /** Stands instead of the value. */
  text?: string;
  /** Another colour for the text, as of experience. */
  extra?: boolean;
  /** False: exactly at its place. */
  jitter?: boolean;
  layer?: Node | null;
}

/**
 * What actors and skills ask of the screen. The displays fill it in when the map's screens are there; without them
 * everything runs, and nothing is drawn.
 */
export const battleView = {
  createDisplay: (_kind: DisplayKind): IDisplay => new HeadlessDisplay(),
  /** A looping effect on an actor, drawn above its body. `ani` is a path, or an asset's id. */
  addToTarget: (_display: IDisplay, _at: DisplayPoint, _ani: string | number): IEffect | null => null,
  /** The same, played once. */
  addToTargetOnce: (_display: IDisplay, _at: DisplayPoint, _ani: string | number): IEffect | null => null,
  showDamageNum(_x: number, _y: number, _number: HurtNumber) {},
  /** He vanishes before a journey, and appears after it. */
  outAni(_sprite: ISprite & { display: IDisplay | null }) {},
  enterAni(_sprite: ISprite & { display: IDisplay | null }) {},
};
