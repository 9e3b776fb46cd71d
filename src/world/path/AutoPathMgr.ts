/*
 * Moves the squad's point along a list of points, one step per frame, and sends the joystick
 * notices that go with it. A request fills the track and switches the frame loop on; each tick
 * heads for the first point and drops it once reached. The tick that finds the track empty ends
 * the walk and runs the callback.
 */
import { clock } from '#engine/clock';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { single } from '#mvc/instances';
import { MapFacade } from '../facade/MapFacade';
import { SceneRefMgr } from '../scene/SceneRefMgr';

interface Point {
  x: number;
  y: number;
}

const stroll = 22;
const arrived = 2;
/** The squad hurries: nobody steers it. */
const haste = 1.3;

/** Walks the squad's point along a way, frame by frame, as if the joystick were held. */
export class AutoPathMgr {
  private track: Point[] = [];
  private isActive = false;
  private done: (() => void) | null = null;

  static get it(): AutoPathMgr {
    return single(AutoPathMgr);
  }

  get isAutoPath(): boolean {
    return this.isActive;
  }

  set isAutoPath(value: boolean) {
    // Switching off leaves track and callback in place; only the ticks end.
    this.isActive = value;
    if (value) {
      AppFacade.it.eventAll(NotifyName.UpdateJoystickAngle, 0);
      clock.frameLoop(1, this, this.tick);
    } else {
      clock.clear(this, this.tick);
      AppFacade.it.eventAll(NotifyName.StopJoystickAngle);
    }
  }

  moveTo(x: number, y: number): true {
    this.track.push({ x, y });
    return true;
  }

  /** Without a way the player is told where to go, and false comes back: `done` will not run. */
  findPathMoveTo(sceneId: number, target: Point, done?: () => void, direct = false, path?: readonly Point[]): boolean {
    const { actorPoint } = MapFacade.it;
    this.done = done ?? null;
    // Up to 22 pixels away the way is a straight line, without a search.
    if (direct || Math.hypot(target.x - actorPoint.x, target.y - actorPoint.y) <= stroll)
      this.moveTo(target.x, target.y);
    else {
      const way = path?.length ? path : MapFacade.it.findPathPos(actorPoint, target, false);
      if (!way.length) {
        this.done = null;
        tellWhere(sceneId);
        return false;
      }
      // Copied, because the ticks take points off the track and the caller's path must stay whole.
      this.track = way.map(({ x, y }) => ({ x, y }));
    }
    this.isAutoPath = true;
    return true;
  }

  tick() {
    const [next] = this.track;
    if (!next) {
      const { done } = this;
      // Cleared and switched off before the call, so that the callback may itself start a new
      // walk.
      this.done = null;
      this.isAutoPath = false;
      done?.();
      return;
    }
    const facade = MapFacade.it;
    const { x, y } = facade.actorPoint;
    const distance = Math.hypot(next.x - x, next.y - y);
    if (distance <= arrived) {
      this.track.shift();
      return;
    }
    const angle = Math.atan2(next.y - y, next.x - x);
    const speed = haste * MapFacade.myMoveSpeed;
    // A step never overshoots: at speed 13 a point 12 away is hit exactly and the spare pixel is
    // lost, while one 30 away leaves 17.
    if (speed >= distance) {
      this.track.shift();
      facade.updateActorPoint(next.x, next.y, angle);
    } else facade.updateActorPoint(x + speed * Math.cos(angle), y + speed * Math.sin(angle), angle);
    facade.worldCenterPos(facade.actorPoint);
    AppFacade.it.eventAll(NotifyName.UpdateJoystickAngle, angle);
  }

  /** `done` does not run. */
  stop() {
    this.onRecycle();
    this.isAutoPath = false;
  }

  clearPath() {
    this.track = [];
  }

  get isEnding(): boolean {
    return !this.track.length;
  }

  /**
   * A loop still running finds the track empty at its next tick and ends without a callback.
   */
  onRecycle() {
    this.clearPath();
    this.done = null;
  }
}

function tellWhere(sceneId: number) {
  const ref = SceneRefMgr.it.getSceneRef(sceneId);
  const group = ref && SceneRefMgr.it.getSceneGroupRef(ref.group);
  UIUtil.showTips(StrUtil.format(Lang.w134, group?.name ?? '', ref?.name ?? ''));
}
