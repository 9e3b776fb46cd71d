import { EActorState } from '#combat/enums';
import { clock } from '#engine/clock';
import { Second } from '#frame/settings/ClientConst';
import { SMediator } from '#frame/window/SMediator';
import { AutoPathMgr } from '#world/path/AutoPathMgr';
import type { Scene } from '#world/scene/Scene';
import { targetsOf } from './targets';

/** Leads the squad to the next target as soon as nobody has anything to do. */
export class SceneAutoScript extends SMediator {
  static override readonly NAME = '#SceneAutoScript';
  private scene: Scene | null = null;
  private findType = 0;
  /** Where it was last led to. */
  private last: { x: number; y: number } | null = null;

  override onRemove() {
    clock.clear(this, this.walk);
    this.scene = null;
  }

  flush(isOn: boolean, scene: Scene | null = null, findType = 0) {
    Object.assign(this, { scene, findType });
    if (isOn) {
      clock.loop(Second, this, this.walk);
      this.walk();
      return;
    }
    clock.clear(this, this.walk);
    if (AutoPathMgr.it.isAutoPath) AutoPathMgr.it.stop();
    this.last = null;
  }

  private walk() {
    const { scene, last } = this;
    if (!scene || scene.context.pause) return;
    const living = scene.myActors.filter(hero => !hero.isDead());
    if (!living.length || living.some(hero => !hero.isStateOf(EActorState.Idle))) return;
    const [target] = targetsOf(scene, this.findType);
    if (!target || (last?.x === target.x && last.y === target.y)) return;
    const { x, y } = target;
    this.last = { x, y };
    AutoPathMgr.it.findPathMoveTo(scene.ref.refId, { x, y });
  }
}
