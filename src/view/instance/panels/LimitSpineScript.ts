import type { ActorSprite } from '#combat/actor/ActorSprite';
import { clock } from '#engine/clock';
import { Second } from '#frame/settings/ClientConst';
import { SMediator } from '#frame/window/SMediator';
import type { Scene } from '#world/scene/Scene';

/** So many of them. */
const most = 20;

/** In a crowd only those who do the most can be seen; our own always can. */
export class LimitSpineScript extends SMediator {
  static override readonly NAME = '#LimitSpineScript';
  private scene: Scene | null = null;

  override onRemove() {
    clock.clear(this, this.tick);
    this.scene = null;
  }

  flush(scene: Scene) {
    this.scene = scene;
    clock.loop(Second, this, this.tick);
  }

  private tick() {
    const { scene } = this;
    if (!scene?.actors.size || scene.context.damageData.size < most) return;
    const { damageData } = scene.context;
    const damageOf = (id: number) => damageData.get(id) ?? 0;
    const ids = damageData.keys.map(Number).sort((one, other) => damageOf(other) - damageOf(one));
    const shown = new Set(ids.slice(0, most));
    for (const actor of scene.actors.values as ActorSprite[])
      if (!actor.selfActor && !actor.isDead() && actor.beHitDisplay)
        actor.beHitDisplay.visible = shown.has(actor.getID());
  }
}
