import type { Button } from '#engine/controls/Button';
import type { Image } from '#engine/controls/Image';
import type { ProgressBar } from '#engine/controls/ProgressBar';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/text/Label';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { SMediator } from '#frame/window/SMediator';
import type { mui } from '#mui';
import { ERPIconType } from '#player/redpoint/ERPIconType';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { mapTasks } from '#world/scene/mapTasks';
import { SceneMgr } from '#world/scene/SceneMgr';
import { SceneProxy } from '#world/scene/SceneProxy';
import { SceneRefMgr } from '#world/scene/SceneRefMgr';
import type { SceneRef } from '#world/scene/sceneRefs';

/** Scenes of this type lie on the big map, in the order of the table. */
const onBigMap = 1;

/** Of a red point at its island. */
const spot = { right: 45, y: 55 };

type Place = Button & {
  lbl: Label;
  img: Image;
  imgMy: Node;
  imgLock: Node;
  prog: ProgressBar;
  lblProg: Label;
};

/** The islands side by side: where the squad is, what is still locked, and how much is done on each. */
export class BigMapScript extends SMediator<mui.ui.miniMap.scene.BigMap1UI> {
  static override readonly NAME = 'BigMapScript';
  private paths: string[] = [];

  flush() {
    this.unbind();
    const places = this.view.boxBuild.nodes as Place[];
    SceneRefMgr.it.getSceneRefByType(onBigMap).forEach((ref, index) => {
      if (places[index]) this.showPlace(ref, places[index]);
    });
    const shown = places.find(({ imgMy }) => imgMy.visible) ?? places.find(({ imgLock }) => !imgLock.visible);
    if (shown)
      this.sendNotification(NotifyName.MiniMapLocationScene, {
        x: shown.x + shown.width / 2,
        y: shown.y + shown.height / 2,
      });
  }

  private showPlace(ref: SceneRef, place: Place) {
    const { refId: sceneId, name } = ref;
    const transfer = SceneRefMgr.it.getTransferRefBySceneId(sceneId);
    const isClosed = !!transfer && transfer.npcId > 0 && !SceneProxy.re.isNpcUnlock(transfer.npcId);
    const isLocked = !transfer || isClosed;
    place.lbl.text = name;
    place.img.skin = `single/miniMap/sjdt_${sceneId}.png`;
    place.imgLock.visible = isLocked;
    place.imgMy.visible = sceneId === SceneMgr.it.curScene;
    const lock = this.view.findNode(`l${sceneId}`)?.nodes[0];
    if (lock) lock.visible = isClosed;
    place.prog.visible = place.lblProg.visible = !isLocked;
    if (!isLocked) {
      const progress = mapTasks.progressOf(sceneId);
      place.prog.value = progress / 100;
      place.lblProg.text = `${progress}%`;
    }
    place.offAll('click');
    place.on('click', () => {
      if (isLocked) UIUtil.showTips(Lang.z2);
      else this.sendNotification(NotifyName.MiniMapOpenBuild, sceneId);
    });
    this.bind(place, sceneId);
  }

  private bind(place: Node, sceneId: number) {
    const path = RPPathMgr.p2(RPPathMgr.prePath(EFnId.MiniMap), sceneId);
    RPMgr.setNode(place, path, ERPIconType.Default, { callback: icon => void Object.assign(icon, spot) });
    this.paths.push(path);
  }

  private unbind() {
    for (const path of this.paths.splice(0)) RPMgr.removeNode(path, false);
  }

  override onRemove() {
    this.unbind();
  }
}
