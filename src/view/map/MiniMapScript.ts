import { clock } from '#engine/clock';
import { loader } from '#engine/load/Loader';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { services } from '#frame/services';
import { Second } from '#frame/settings/ClientConst';
import { hasWindow } from '#frame/start/registry';
import { AssetsRefMgr } from '#frame/tables/AssetsRefMgr';
import { UIUtil } from '#frame/ui/UIUtil';
import { openWindow } from '#frame/window/openWindow';
import { SMediator } from '#frame/window/SMediator';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { MapFacade } from '#world/facade/MapFacade';
import type { MapView } from '#world/map/MapView';
import { SceneMgr } from '#world/scene/SceneMgr';
import { SmallMapScript } from './SmallMapScript';

const mapDialog = 'MapDialog';
/** So much of the window lies under the scene's name. */
const plaque = 12;

/** The window onto a small picture of the scene, with the squad in its middle. A tap opens the whole map. */
export class MiniMapScript extends SMediator<mui.ui.miniMap.MiniMapUI> {
  static override readonly NAME = '#MiniMapScript';
  private mapView: MapView | null = null;

  override onRegister() {
    this.view.on('click', this.openMap, this);
    this.view.imgMap.on('loaded', this.moveMarker, this);
    clock.loop(Second / 2, this, this.moveMarker);
    services.redPoints.setNode(this.view.btnMap, services.redPoints.prePath(EFnId.MiniMap));
    this.refresh();
  }

  override onRemove() {
    services.redPoints.removeNode(services.redPoints.prePath(EFnId.MiniMap));
    this.mapView = null;
  }

  protected override reactions(): Reactions {
    return {
      [CmdCode.SceneEnter]: () => this.refresh() || this.openMap(),
      [NotifyName.StartJoystickAngle]: () => void (this.view.mouseEnabled = false),
      [NotifyName.StopJoystickAngle]: () => void (this.view.mouseEnabled = true),
    };
  }

  private get sceneRef() {
    const ref = SceneMgr.it.curSceneObj?.ref;
    return ref?.mapId && ref.miniMap ? ref : null;
  }

  /** False, and hidden, where there is no picture. */
  private refresh(): boolean {
    const { view, sceneRef: ref } = this;
    this.mapView = ref && MapFacade.it.getMapView(ref.mapId);
    const before = view.imgMap.skin;
    view.visible = !!this.mapView;
    view.imgMap.skin = this.mapView ? AssetsRefMgr.it.getAsset(ref!.miniMap) : '';
    if (before && before !== view.imgMap.skin) loader.clear(before);
    if (!ref || !this.mapView) return false;
    view.dataSource = ref.refId;
    view.lblName.text = ref.name;
    UIUtil.regScriptFlush(view, SmallMapScript);
    view.imgMy.zOrder = 100;
    this.moveMarker();
    return true;
  }

  private moveMarker() {
    const { mapView } = this;
    if (!mapView || mapView.mapRoot.destroyed || MapFacade.it.mapMoving) return;
    const { x, y } = MapFacade.it.actorPoint;
    const place = mapView.worldPos2mapPos(x, y);
    if (!place) return;
    const { imgMap, imgMy, panel } = this.view;
    const { width, height } = mapView.mapData;
    imgMy.position.set((place.x / width) * imgMap.width, (place.y / height) * imgMap.height);
    imgMap.position.set(panel.width / 2 - imgMy.x, panel.height / 2 - imgMy.y);
    this.showNames();
  }

  /** A name that the window's edge would cut is left out. */
  private showNames() {
    const { imgMap, panel } = this.view;
    for (const name of imgMap.nodes.flatMap(mark => mark.nodes)) {
      const { x, y } = panel.toLocal({ x: 0, y: 0 }, name);
      name.visible = x >= 0 && y >= 0 && x + name.width <= panel.width && y + name.height <= panel.height - plaque;
    }
  }

  private openMap() {
    if (this.sceneRef && hasWindow(mapDialog)) openWindow(mapDialog);
  }
}
