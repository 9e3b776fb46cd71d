import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';
import type { net } from '#protocol';

/** Boxes on the map. None lies there yet. */
export class BoxProxy extends BaseProxy {
  static readonly NAME = 'BoxProxy';

  static get re(): BoxProxy {
    return proxyOf(this);
  }

  /** Asks which boxes lie in the scene that the squad has entered. */
  sendBoxInfo() {}

  onBoxChange(_boxes: readonly net.BoxVO[]) {}

  clear() {}
}
