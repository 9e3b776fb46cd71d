import { EActorState } from '#combat/enums';
import type { ISprite } from '#combat/ISprite';
import { clock } from '#engine/clock';
import { SceneTick } from '#frame/settings/ClientConst';
import { TimeUtil } from '#frame/util/TimeUtil';
import { MapFacade } from '../facade/MapFacade';
import { MapGroupData } from './MapGroupData';

interface Point {
  x: number;
  y: number;
}

interface WayPoint extends Point {
  /** Server time at which it was given. */
  time: number;
}

/** Nearer than this one walks straight there, and has arrived; pixels. */
const stroll = 22;
const arrived = 2;
/** So long one may push against a corner; ms. */
const patience = 400;

/**
 * Leads a sprite along a way, once a scene tick: the move state gets a point some frames ahead, so that the sprite walks
 * smoothly until the next tick.
 */
export class SpritePathComponent {
  private track: WayPoint[] = [];
  private lastTrackTime = 0;
  private lastMoveTime = 0;
  /** Where he was last, and since when. */
  private readonly standing = { x: 0, y: 0, since: 0 };

  constructor(private readonly owner: ISprite) {}

  /** False when nobody can stand there, or when the last point is less than a tick old. */
  moveTo(x: number, y: number, time = TimeUtil.serverTime, force = false): boolean {
    if (!MapGroupData.it.isMovableXy(x, y)) return false;
    if (!force && this.lastTrackTime + SceneTick > time) return false;
    this.lastTrackTime = time;
    this.track.push({ x, y, time });
    return true;
  }

  /** The present way stays when no new one is found. */
  findPathMoveTo(target: Point, direct = false, path?: readonly Point[], time = TimeUtil.serverTime) {
    const { owner } = this;
    if (direct || Math.hypot(target.x - owner.x, target.y - owner.y) <= stroll) {
      this.moveTo(target.x, target.y, time);
      return;
    }
    const way = path?.length ? path : MapFacade.it.findPathPos(owner.pos, target);
    if (!way.length) return;
    this.track = [];
    for (const { x, y } of way) this.moveTo(x, y, time, true);
  }

  jumpTo(x: number, y: number): true {
    this.stop();
    this.owner.setPos(x, y);
    return true;
  }

  tick(now: number) {
    if (this.lastMoveTime + SceneTick > now) return;
    this.lastMoveTime = now;
    if (this.isStuck(now)) this.stepFree(now);
    const { owner, track } = this;
    const [next] = track;
    if (!next) {
      this.rest();
      return;
    }
    const [across, down] = [next.x - owner.x, next.y - owner.y];
    const distance = Math.hypot(across, down);
    if (distance <= arrived) {
      track.shift();
      owner.changeState(EActorState.Idle);
      return;
    }
    const step = Math.ceil(SceneTick / clock.delta + 2) * owner.mapMoveSpeed;
    if (step < distance) {
      const share = step / distance;
      owner.changeState(EActorState.Move, { x: owner.x + across * share, y: owner.y + down * share });
      return;
    }
    track.shift();
    owner.changeState(EActorState.Move, { x: next.x, y: next.y });
  }

  private isStuck(now: number): boolean {
    const { owner, standing } = this;
    const { x, y } = owner;
    const isPushing = this.isRunning && owner.isStateOf(EActorState.Move) && !owner.isStunned();
    if (isPushing && x === standing.x && y === standing.y) return now - standing.since > patience;
    Object.assign(standing, { x, y, since: now });
    return false;
  }

  /** Ways lead from middle to middle of cells: who began one at a wall may run into its corner. */
  private stepFree(now: number) {
    const end = this.getEndTrack()!;
    const place = MapGroupData.it.freePlaceAt(this.owner);
    this.stop();
    if (!place) return;
    this.owner.setPos(place.x, place.y);
    this.findPathMoveTo(end, false, undefined, now);
  }

  stop() {
    this.clearPath();
    this.rest();
  }

  private rest() {
    if (this.owner.isStateOf(EActorState.Move)) this.owner.changeState(EActorState.Idle);
  }

  get isRunning(): boolean {
    return this.track.length > 0;
  }

  get isEnding(): boolean {
    return !this.track.length;
  }

  clearPath() {
    this.track = [];
  }

  getEndTrack(): Point | undefined {
    return this.track.at(-1);
  }

  onRecycle() {
    this.clearPath();
    this.lastTrackTime = 0;
    this.lastMoveTime = 0;
  }
}
