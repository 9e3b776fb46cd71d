import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';
import type { net } from '#protocol';

/** Instances. */
export class InsProxy extends BaseProxy {
  static readonly NAME = 'InsProxy';

  static get re(): InsProxy {
    return proxyOf(this);
  }

  /** What is to be played when the present instance closes. */
  insJumpIns: { type: number; ext: { insId: number; refId: number } } | null = null;

  /** Where the other players of an instance stand, by player. */
  updateSpritePoint(_points: readonly net.CmdPlayerPosVO[]) {}

  clear() {
    this.insJumpIns = null;
  }
}
