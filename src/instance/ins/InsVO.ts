import { Dictionary } from '#frame/containers/Dictionary';
import type { net } from '#protocol';
import { ScenePos } from '#world/scene/ScenePos';

/** What the player has reached in one instance, and where others were last seen in it. */
export class InsVO {
  /** The highest level that is open to him. */
  lv = 1;
  /** By player. */
  private readonly points = new Dictionary<ScenePos>();

  constructor(readonly refId = 0) {}

  setData({ lv }: net.CmdInsVO) {
    this.lv = lv;
  }

  setPoint(playerId: number, { x, y, dir }: net.CmdPosVO) {
    const known = this.points.get(playerId);
    if (known) known.setXYD(x, y, dir);
    else this.points.set(playerId, new ScenePos(x, y, dir));
  }

  spriteActorPoint(playerId: number): ScenePos | null {
    return this.points.get(playerId);
  }

  getActorPointMap(): Dictionary<ScenePos> {
    return this.points;
  }
}
