import { Second } from '#frame/settings/ClientConst';
import type { Sprite } from '../actor/Sprite';
import { isMonster } from '../fighters';
import { BaseBlackboard } from './BaseBlackboard';
import type { Param } from './params';
import type { BehaviorTree } from './tree/BehaviorTree';

/** Whom no way has led to, or too long a one, is not tried again for so long. */
const patience = 2 * Second;

/** What a sprite does by itself: its tree, and what it remembers. Monsters rest while no hero can see them. */
export class SpriteAiComponent {
  readonly blackboard: BaseBlackboard;
  behaviorTree: BehaviorTree | null = null;
  /** Server time of the last search that has found somebody. */
  lastSeekTime = 0;
  private readonly unreachable = new Map<number, { until: number; hasWay: boolean }>();

  constructor(private readonly owner: Sprite) {
    this.blackboard = new BaseBlackboard(owner);
  }

  /** Whom it is after. */
  get target(): Sprite | null {
    return this.blackboard.getTarget();
  }

  set target(sprite: Sprite | null) {
    this.blackboard.setTarget(sprite);
  }

  tick(now: number) {
    const { owner, blackboard } = this;
    if (owner.isDead() || (isMonster(owner) && !owner.isBoss && !owner.hasPlayerInAOI())) return;
    blackboard.now = now;
    this.behaviorTree?.tick(blackboard);
  }

  addInputParam(param: Param) {
    this.behaviorTree?.addInputParam(param);
  }

  // ---- whom no way leads to

  cannotReach(other: Sprite, hasWay = false) {
    this.unreachable.set(other.getID(), { until: this.blackboard.now + patience, hasWay });
  }

  /** Also by a way that is too long for whoever only looks for a fight, but not for one who must fight: `anyWay`. */
  isOutOfReach(other: Sprite, anyWay = false): boolean {
    const mark = this.unreachable.get(other.getID());
    if (!mark) return false;
    if (mark.until > this.blackboard.now) return !(anyWay && mark.hasWay);
    this.unreachable.delete(other.getID());
    return false;
  }

  // ---- its end

  clearData() {
    this.blackboard.clearData();
    this.behaviorTree?.clearData();
    this.unreachable.clear();
  }

  onRecycle() {
    this.lastSeekTime = 0;
    this.behaviorTree = null;
    this.blackboard.skill = null;
    this.clearData();
  }
}
