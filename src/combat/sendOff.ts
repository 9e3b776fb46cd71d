import type { Sprite } from './actor/Sprite';
import type { TrajectorySprite } from './actor/TrajectorySprite';

type SendOff = (
  refId: number,
  owner: Sprite,
  skillId: number,
  effectId: number,
  time: number,
) => TrajectorySprite | null;

/** Makes what skills send off. Skills are a part of every sprite, so the factory of sprites puts itself in here. */
export const sendOff = { create: (() => null) as SendOff };
