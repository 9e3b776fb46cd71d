import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { MapFacade } from '#world/facade/MapFacade';
import { SceneProxy } from '#world/scene/SceneProxy';
import { SceneTransferArg } from '#world/scene/SceneTransferArg';
import { SceneNpc } from './SceneNpc';

/** The boat that takes newcomers off their first island, for good. */
export class SceneNpcTransferNh extends SceneNpc {
  private isLeaving = false;

  override onClickDetail() {
    if (this.isLeaving || MapFacade.it.mapMoving || !this.mainTaskCmp) return;
    void this.leave();
  }

  private async leave() {
    this.isLeaving = true;
    if (!SceneProxy.re.isNpcUnlock(this.refId)) void this.sendNpcUnlock();
    const sceneId = Number(this.ref.data);
    const isSaved = !!sceneId && (await SceneProxy.re.saveNewHandComplete().then(...both));
    this.isLeaving = false;
    if (isSaved && !this.destroyed)
      AppFacade.it.sendNotification(NotifyName.MapTransfer, SceneTransferArg.argSceneId(sceneId));
  }
}

/** Whether it went well. */
const both = [() => true, () => false] as const;
