import { calcAngular } from '#combat/rules/geometry';
import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { stopTweens } from '#engine/tween/registry';
import { tween } from '#engine/tween/Tween';
import { Second } from '#frame/settings/ClientConst';
import { SMediator } from '#frame/window/SMediator';
import type { mui } from '#mui';
import { MapFacade } from '#world/facade/MapFacade';
import type { Scene } from '#world/scene/Scene';
import { targetsOf } from './targets';

/** Of monsters, and of what can be gathered. */
const arrows: Readonly<Record<number, string>> = {
  1: 'ui/main/cjbx_03_03_2.png',
  2: 'ui/main/cjbx_03_03_1.png',
};

/** Points at the next target when none is in view. */
export class SceneTipsScript extends SMediator<mui.ui.map.SceneTipsUI & Node> {
  static override readonly NAME = '#SceneTipsScript';
  private scene: Scene | null = null;
  private type = 0;

  override onRemove() {
    clock.clear(this, this.look);
    stopTweens(this.view.imgDir);
    this.scene = null;
  }

  flush(scene: Scene, type: number) {
    Object.assign(this, { scene, type });
    if (arrows[type]) this.view.imgDir.skin = arrows[type];
    clock.loop(Second, this, this.look);
    this.look();
  }

  private look() {
    const { scene, type, view } = this;
    const { actorPoint } = MapFacade.it;
    const target = scene && arrows[type] ? targetsOf(scene, type)[0] : undefined;
    const wasVisible = view.visible;
    view.visible = !!target && !MapFacade.it.inMapWindow(target.x, target.y);
    if (!target || !view.visible) return;
    const angle = calcAngular(actorPoint, target);
    const { imgCircle, imgDir } = view;
    const isRight = Math.abs(angle) <= 90;
    Object.assign(imgCircle, isRight ? { left: Number.NaN, right: 0 } : { right: Number.NaN, left: 0 });
    const turn = { angle: nearest(imgDir.angle, angle + 90) };
    if (wasVisible) tween(imgDir, turn, 200, { replace: true });
    else Object.assign(imgDir, turn);
  }
}

/** The same direction, reached by the shorter way. */
const nearest = (from: number, to: number) => to + 360 * Math.round((from - to) / 360);
