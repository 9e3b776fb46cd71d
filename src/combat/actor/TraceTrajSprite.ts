import { EActorState } from '../enums';
import { canAtk } from '../rules/opponents';
import { SpriteHold } from '../SpriteHold';
import type { Sprite } from './Sprite';
import { TrajectorySprite } from './TrajectorySprite';

/** Something that flies after one target, hits nobody else, and is gone with it. */
export class TraceTrajSprite extends TrajectorySprite {
  override isTurnable = false;
  private chased: SpriteHold | null = null;

  private get target(): Sprite | null {
    return this.chased?.get() ?? null;
  }

  override setTarget(target: Sprite | null) {
    this.chased = SpriteHold.of(target);
  }

  protected override move() {
    const { target } = this;
    if (target) this.changeState(EActorState.Move, { x: target.x, y: target.y });
  }

  protected override crash(now: number) {
    const { target } = this;
    if (!target || !canAtk(this, target) || !this.touches(target)) return;
    this.crushTarget(now, target);
    this.leaveScene();
  }

  protected override tickRemote(now: number) {
    if (!this.target || this.target.isDead()) this.leaveScene();
    else super.tickRemote(now);
  }

  override onRecycle() {
    super.onRecycle();
    this.chased = null;
  }
}
