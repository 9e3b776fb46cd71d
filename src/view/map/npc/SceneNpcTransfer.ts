import { openWindow } from '#frame/window/openWindow';
import { MapFacade } from '#world/facade/MapFacade';
import { SceneNpc } from './SceneNpc';

/** A circle from which the squad travels to all others. */
export class SceneNpcTransfer extends SceneNpc {
  protected override readonly hasUnlockAni = true;

  override onClickDetail() {
    if (this.mainTaskCmp && !MapFacade.it.mapMoving) openWindow('SceneList');
  }
}
