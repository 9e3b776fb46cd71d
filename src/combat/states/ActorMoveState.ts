import { animMove } from '#frame/settings/ClientConst';
import { MapFacade } from '#world/facade/MapFacade';
import { MapGroupData } from '#world/path/MapGroupData';
import { EActorState, ESpriteType } from '../enums';
import { State } from './State';

interface Point {
  x: number;
  y: number;
}

/** Nearer than this he has arrived; pixels. */
const MOVE_LIMIT = 2;

/**
 * Walks into a direction (a number, radians) or to a place, and slides along walls. At its goal he stands exactly on it
 * until he does something else.
 */
export class ActorMoveState extends State {
  readonly key = EActorState.Move;
  private heading: number | null = null;
  private hasGoal = false;
  private goalX = 0;
  private goalY = 0;
  private closest = Number.MAX_VALUE;

  override getAniName() {
    return animMove;
  }

  override onEnter(to?: number | Point) {
    if (typeof to === 'number') this.heading = to;
    else if (to) this.aim(to);
    this.displayChange();
  }

  private aim({ x, y }: Point) {
    const { owner } = this;
    this.hasGoal = Math.hypot(x - owner.x, y - owner.y) >= MOVE_LIMIT;
    this.heading = this.hasGoal ? Math.atan2(y - owner.y, x - owner.x) : null;
    this.goalX = x;
    this.goalY = y;
  }

  override onReEnter(to?: number | Point) {
    this.closest = Number.MAX_VALUE;
    this.onEnter(to);
  }

  override onLeave() {
    this.heading = null;
    this.hasGoal = false;
    this.closest = Number.MAX_VALUE;
  }

  override update() {
    const { owner, heading } = this;
    if (heading === null || owner.isStunned()) return;
    const { x, y } = owner;
    const isShot = owner.type === ESpriteType.Trajectory;
    const step = isShot ? owner.speed : owner.mapMoveSpeed;
    let toX = x + Math.cos(heading) * step;
    let toY = y + Math.sin(heading) * step;
    let isFree = isShot || this.isFree(toX, toY);
    if (!isFree && !MapFacade.it.isSameTilePos(x, y, toX, toY)) {
      isFree = true;
      if (this.isFree(toX, y)) toY = y;
      else if (this.isFree(x, toY)) toX = x;
      else {
        owner.onBlocked();
        return;
      }
    }
    if (this.hasGoal && this.isPast(toX, toY)) {
      owner.setPos(this.goalX, this.goalY);
      return;
    }
    if (owner.isTurnable) owner.turnTo(Math.atan2(toY - y, toX - x));
    if (isFree) owner.setPos(toX, toY);
  }

  /** Heroes may step onto edges, and so may the pet, whose place can lie on one. */
  private isFree(x: number, y: number): boolean {
    const { type, selfActor } = this.owner;
    return MapGroupData.it.isMovableXy(x, y, selfActor || type === ESpriteType.Actor);
  }

  /** He would go away from his goal again. */
  private isPast(x: number, y: number): boolean {
    const distance = Math.hypot(x - this.goalX, y - this.goalY);
    if (distance > this.closest) return this.isFree(this.goalX, this.goalY);
    this.closest = distance;
    return false;
  }
}
