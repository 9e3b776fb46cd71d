import { TimeUtil } from '#frame/util/TimeUtil';
import type { net } from '#protocol';
import { SceneRefMgr } from '../scene/SceneRefMgr';
import type { BoxRef } from '../scene/sceneRefs';

/** A chest on the map, as the server has told of it. */
export class BoxVO {
  uid = 0;
  refId = 0;
  /** Server time in ms; 0 for never. */
  expire = 0;
  /** In the pixels of its scene's map; what a boss drops lies at a place in the world. */
  x = 0;
  y = 0;
  sceneId = 0;

  setData({ uid, refId, expire, x, y, sceneId }: net.BoxVO): this {
    return Object.assign(this, { uid, refId, expire, x, y, sceneId });
  }

  get ref(): BoxRef | null {
    return SceneRefMgr.it.getBoxRef(this.refId);
  }

  /** It fell out of a boss. */
  get boss(): boolean {
    return !this.ref?.sceneId;
  }

  get canOpen(): boolean {
    return !this.expire || TimeUtil.serverTime < this.expire;
  }
}
