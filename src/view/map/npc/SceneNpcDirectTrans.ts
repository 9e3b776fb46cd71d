import type { Node } from '#engine/Node';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { Lang } from '#frame/texts/Lang';
import { tran } from '#frame/texts/translate';
import { StrUtil } from '#frame/util/StrUtil';
import { MapFacade } from '#world/facade/MapFacade';
import { SceneRefMgr } from '#world/scene/SceneRefMgr';
import { SceneTransferArg } from '#world/scene/SceneTransferArg';
import { SceneNpc } from './SceneNpc';
import { voyage } from './voyage';

/** A landing place with a ship to one other island. */
export class SceneNpcDirectTrans extends SceneNpc {
  protected override readonly hasUnlockAni = true;

  private get sceneId(): number {
    return Number(this.ref.data) || 0;
  }

  override onClickDetail() {
    if (!this.mainTaskCmp || !this.sceneId || MapFacade.it.mapMoving) return;
    const { shipStart, shipEnd } = this.ref;
    if (shipStart) voyage.createShip(this.refId);
    else AppFacade.it.sendNotification(NotifyName.MapTransfer, SceneTransferArg.argSceneId(this.sceneId, shipEnd));
  }

  /** Where it goes, beside the figure. */
  protected override addOtherWidget(layer: Node) {
    const ref = SceneRefMgr.it.getSceneRef(this.sceneId);
    if (!ref) return;
    this.imgDestIcon.skin = `single/miniMap/sjdt_${this.sceneId}.png`;
    this.lblDestName.text = StrUtil.format(tran(Lang.w165), tran(ref.name));
    this.float(this.imgDest, layer);
    this.imgDest.y -= this.boxDetail.height;
    this.imgDest.zOrder = this.y - 1;
    this.imgDest.visible = this.isWon;
  }

  protected override unlockFinish() {
    super.unlockFinish();
    this.imgDest.visible = true;
  }

  protected override onDestroy() {
    super.onDestroy();
    if (!this.imgDest.destroyed) this.imgDest.destroy();
  }
}
