import { clock } from '#engine/clock';
import type { Image } from '#engine/controls/Image';
import type { View } from '#engine/scene/View';
import { tween } from '#engine/tween/Tween';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { AssetsRefMgr } from '#frame/tables/AssetsRefMgr';
import { tran } from '#frame/texts/translate';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { openWindow } from '#frame/window/openWindow';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { net } from '#protocol';
import { MapFacade } from '#world/facade/MapFacade';
import { mapTasks } from '#world/scene/mapTasks';
import { SceneMgr } from '#world/scene/SceneMgr';
import { SceneRefMgr } from '#world/scene/SceneRefMgr';
import type { SceneRef } from '#world/scene/sceneRefs';
import { BigMapScript } from './BigMapScript';
import { SmallMapScript } from './SmallMapScript';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    MapDialog: undefined;
  }
}

/** In ms, until the dialog looks again whether the squad has arrived. */
const journeyPause = 500;

/** One island's map with the squad on it, or all islands to choose from. */
export class MapDialog extends BaseMediator<mui.ui.miniMap.MapDialogUI> {
  static readonly NAME = 'MapDialog';
  private sceneId = 0;
  private page: View | null = null;

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.miniMap.MapDialogUI();
  }

  onInitUI() {
    const { boxClose, imgBack, btnTask, boxBackRP } = this.view;
    boxClose.on('click', this.destroy, this);
    imgBack.on('click', this.showAll, this);
    btnTask.on('click', () => openWindow('MapTask', this.sceneId));
    RPMgr.setNode(boxBackRP, this.otherPath);
    this.showIsland(SceneMgr.it.curScene);
  }

  override onClose() {
    RPMgr.removeNode(this.taskPath, false, this.view.btnTask);
    RPMgr.removeNode(this.otherPath, false, this.view.boxBackRP);
  }

  protected override reactions(): Reactions {
    return {
      [NotifyName.MiniMapOpenBuild]: sceneId => this.showIsland(sceneId),
      [NotifyName.MiniMapLocationScene]: place => this.look(place),
      [CmdCode.TaskInfoVobc]: tasks =>
        tasks.some(({ type }) => type === net.CmdTaskType.MapSmall) && this.showProgress(),
      [CmdCode.TaskReward]: () => this.showOthers(),
      [CmdCode.TaskMapBigReward]: () => this.showOthers(),
    };
  }

  private pathOf(sceneId: number): string {
    return RPPathMgr.p3(RPPathMgr.prePath(EFnId.MiniMap), sceneId, 'Task');
  }

  private get taskPath(): string {
    return this.pathOf(this.sceneId);
  }

  private get otherPath(): string {
    return RPPathMgr.p2(RPPathMgr.prePath(EFnId.MiniMap), RPPathMgr.Other);
  }

  /** Whether something waits on an island that is not shown. */
  private showOthers() {
    this.view.boxBackRP.visible = SceneRefMgr.it
      .getSceneRefByType(1)
      .some(({ refId }) => refId !== this.sceneId && RPMgr.isShow(this.pathOf(refId)));
  }

  private change(page: View | null, isIsland: boolean) {
    this.page?.destroy();
    this.page = page;
    this.view.boxMin.visible = isIsland;
    this.view.boxBig.visible = !isIsland;
    if (page) this.view.panel.addChild(page);
  }

  // ---- one island

  private showIsland(sceneId: number) {
    RPMgr.removeNode(this.taskPath, false, this.view.btnTask);
    this.sceneId = sceneId;
    this.showOthers();
    const ref = SceneRefMgr.it.getSceneRef(sceneId);
    if (!ref?.mapId || !ref.miniMap) {
      this.change(null, false);
      return;
    }
    const page = new mui.ui.miniMap.scene.SmallMapUI();
    this.change(page, true);
    this.setTitle(ref.name);
    page.alpha = 0;
    page.dataSource = sceneId;
    UIUtil.regScriptFlush(page, SmallMapScript);
    page.imgMap.once('loaded', () => this.fit(page, ref));
    page.imgMap.skin = AssetsRefMgr.it.getAsset(ref.miniMap);
    this.showProgress();
    RPMgr.setNode(this.view.btnTask, this.taskPath);
  }

  /** An island that is smaller than the window fills it. */
  private fit(page: mui.ui.miniMap.scene.SmallMapUI, ref: SceneRef) {
    if (page.destroyed) return;
    const { imgMap } = page;
    const { panel } = this.view;
    const scale = Math.max(1, panel.width / imgMap.width, panel.height / imgMap.height);
    page.getScript(SmallMapScript)?.enlarge(scale);
    page.size(imgMap.width * scale, imgMap.height * scale);
    panel.scrollTo(0, 0);
    this.showSquad(page, ref, scale);
    tween(page, { alpha: 1 }, 300);
  }

  /** Whoever is still on a journey appears when it is over. */
  private showSquad(page: mui.ui.miniMap.scene.SmallMapUI, ref: SceneRef, scale: number) {
    if (page.destroyed) return;
    const isHere = ref.refId === SceneMgr.it.curScene;
    const place = isHere && !MapFacade.it.mapMoving ? placeOn(page.imgMap, ref) : null;
    page.imgMy.position.set(place?.x ?? -100, place?.y ?? -100);
    if (place) this.look({ x: place.x * scale, y: place.y * scale });
    else if (isHere) clock.once(journeyPause, this, this.showSquad, page, ref, scale);
  }

  private showProgress() {
    const progress = mapTasks.progressOf(this.sceneId);
    this.view.prog.value = progress / 100;
    this.view.lblProg.text = `${progress}%`;
  }

  // ---- all of them

  private showAll() {
    const page = new mui.ui.miniMap.scene.BigMap1UI();
    this.change(page, false);
    const islands = SceneRefMgr.it.getSceneRefByType(1);
    this.setTitle(SceneRefMgr.it.getSceneGroupRef(islands[0]?.group)?.name ?? '');
    const here = SceneRefMgr.it.getSceneRef(SceneMgr.it.curScene);
    const isHere = !here || islands.includes(here);
    this.view.lblWhere.text = isHere
      ? '点选岛屿，查看它的地图'
      : StrUtil.format('你在{0}，出海才能到这些岛', tran(here.name));
    UIUtil.regScriptFlush(page, BigMapScript);
  }

  /** Brings a place into the middle, once the page has found its size. */
  private look({ x, y }: { x: number; y: number }) {
    clock.frameOnce(3, this, this.scroll, x, y);
  }

  private scroll(x: number, y: number) {
    const { panel } = this.view;
    panel.scrollTo(x - panel.width / 2, y - panel.height / 2);
  }
}

/** Where the squad is on a scene's picture; null outside its map. */
function placeOn(picture: Image, { mapId }: SceneRef): { x: number; y: number } | null {
  const view = MapFacade.it.getMapView(mapId);
  const place = view?.worldPos2mapPos(MapFacade.it.actorPoint.x, MapFacade.it.actorPoint.y);
  if (!view || !place) return null;
  const { width, height } = view.mapData;
  return { x: (place.x / width) * picture.width, y: (place.y / height) * picture.height };
}
