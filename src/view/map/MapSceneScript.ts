import { clock } from '#engine/clock';
import { loader } from '#engine/load/Loader';
import type { PointerEvent } from '#engine/Pointer';
import { random } from '#engine/random';
import { AppFacade } from '#frame/AppFacade';
import { SysLog } from '#frame/log/loggers';
import { NotifyName } from '#frame/names/NotifyName';
import { Second } from '#frame/settings/ClientConst';
import { GameSetting } from '#frame/settings/GameSetting';
import { SoundMgr } from '#frame/sound/SoundMgr';
import { PathUtil } from '#frame/tables/PathUtil';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { SMediator } from '#frame/window/SMediator';
import { ViewMgr } from '#frame/window/ViewMgr';
import type { mui } from '#mui';
import type { AnyNotification } from '#mvc/Notification';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { Surprises } from '#player/popup/Surprises';
import { cast } from '#world/cast';
import { MapFacade } from '#world/facade/MapFacade';
import { worldCover } from '#world/map/render/Ground';
import { AutoPathMgr } from '#world/path/AutoPathMgr';
import { SceneMgr } from '#world/scene/SceneMgr';
import { SceneProxy } from '#world/scene/SceneProxy';
import { SceneRefMgr } from '#world/scene/SceneRefMgr';
import { SceneTransferArg } from '#world/scene/SceneTransferArg';
import { SceneWatch } from '#world/scene/SceneWatch';
import { LayoutScript } from '../battle/LayoutScript';
import { awaitMap } from './awaitMap';
import { BossFight } from './BossFight';
import { SceneBoxTipsScript } from './box/SceneBoxTipsScript';
import { GuideCamera } from './GuideCamera';
import { Journey } from './Journey';
import { JoystickScript, worldPointOf } from './JoystickScript';
import { Marker } from './Marker';
import { Rebirth, rebirthAll } from './rebirthAll';
import { SquadCamera } from './SquadCamera';
import { showDrops } from './showDrops';
import { TaskArrow } from './TaskArrow';
import { waysOut } from './waysOut';
import { whenInSight } from './whenInSight';

/** The squad is looked after this often. */
const watchInterval = 500;
/** And the windows over it; ms. */
const coverInterval = 100;
/** The world begins then, whatever is still loading. */
const longestLoad = 5 * Second;
/** What hides the world until it is there. */
const covers = ['LoginMain', 'NoticeMediator', 'MapLoading'] as const;
/** After an error, in ms: what was amiss may pass, and the cover of the journey has come up. */
const retryDelay = 500;
/** Each time the main screen has tried three times. */
const mostTimesLost = 1;

/**
 * Runs the open world on the main screen's map node: builds the islands of a journey's goal, follows the squad from scene
 * to scene, and gives way to instances. Each group of islands has a node and a script of its own.
 */
export class MapSceneScript extends SMediator<mui.ui.map.MapSceneViewUI> {
  static override readonly NAME = '#MapSceneScript';

  private transfer: SceneTransferArg | null = null;
  private sceneId = -1;
  /** False while an instance is played. */
  private isActive = true;
  private isGroundLoaded = false;
  /** The last map that was awaited has not come in time. */
  private isCutOff = false;
  /** Counts the builds: one that was overtaken stops. */
  private build = 0;
  private readonly watch = new SceneWatch();
  private journey: Journey | null = null;
  private readonly arrow = new TaskArrow(
    () => MapFacade.it.topLayer,
    () => this.camera.hasFight,
  );
  private readonly guide = new GuideCamera(
    () => this.view.panel,
    place => this.arrow.pointTo(place),
    sceneId => this.pointOut(sceneId),
  );
  private readonly camera = new SquadCamera(() => this.view.panel);
  private readonly bossFight = new BossFight(() => this.view);
  /** Covers the world while the squad travels farther than one can see. */
  cover = () => {};
  private record: { sceneId: number; mapId: number; x: number; y: number } | null = null;

  override onRegister() {
    clock.loop(watchInterval, this, this.checkSceneChange);
    clock.loop(coverInterval, this, this.checkCover);
    this.camera.start();
    // Before the stick, which finds the world as it was.
    this.view.panel.on('mousedown', this.comeBack, this);
  }

  override onRemove() {
    this.build++;
    clock.clearAll(this);
    this.journey?.stop();
    this.guide.finish();
    this.arrow.end();
    this.camera.end();
    this.bossFight.stop();
    if (AutoPathMgr.it.isAutoPath) AutoPathMgr.it.stop();
    SceneMgr.it.onDestroy();
    MapFacade.it.destroy();
    this.sceneId = -1;
    this.watch.reset();
  }

  // ---- notifications

  protected override reactions(): Reactions {
    return {
      [NotifyName.MapActorAllRebirth]: () => this.goOn(Rebirth.Join),
      [NotifyName.MapActorAllRebirthDebug]: () => this.goOn(Rebirth.OnTheSpot),
      [NotifyName.MapActorRebirthBackCity]: () => this.goHome(),
      [NotifyName.MapGuideStart]: body => body && this.guide.start(this.sceneId, ...body),
      [NotifyName.MapGuideClose]: () => this.guide.close(),
      [CmdCode.SceneNpcEnterIns]: ins => this.bossFight.start(ins),
      [NotifyName.MapNpcBossSettle]: push => this.bossFight.end(push),
      // A fresh function each time: every entry has a check of its own.
      [NotifyName.MapEnterSafe]: () => clock.once(Second, this, () => this.onEnterSafe()),
      [NotifyName.GuideStopMapTick]: () => {
        GameSetting.isGameStop = true;
        SceneMgr.it.curSceneObj?.whenSceneChange();
      },
      [NotifyName.StageResize]: () => clock.callLater(this, this.showJoystick),
      [NotifyName.MapDropItem]: drops => showDrops(drops),
      [NotifyName.GuideStartMapTick]: () => {
        if (!MapFacade.it.mapMoving) GameSetting.isGameStop = false;
      },
    };
  }

  override handleNotification(notification: AnyNotification) {
    if (this.isActive) super.handleNotification(notification);
  }

  /** Where even home cannot be built, the login screen is the way back. */
  private goHome() {
    if (!SceneMgr.it.curSceneObj && ++SceneProxy.re.timesLost > mostTimesLost) {
      this.sendNotification(NotifyName.GameLogout, this.isCutOff ? Lang.a97 : Lang.z6);
      return;
    }
    rebirthAll(Rebirth.OnTheSpot);
    this.sendNotification(NotifyName.MapTransfer, SceneTransferArg.argBackCity());
  }

  /**
   * Whoever touches the world wants to walk there, and not to look any longer. While the camera is on its way to a task,
   * there is where the task is done.
   */
  private comeBack({ stageX: x, stageY: y }: PointerEvent) {
    const joystick = this.view.joystick.getScript(JoystickScript);
    if (joystick) joystick.goal = this.guide.goalAt(worldPointOf({ x, y }));
    const eye = this.guide.letGo();
    if (eye) this.camera.comeFrom(eye);
  }

  /** An arrow leads to the boat or circle from where one gets to other islands. */
  private pointOut(sceneId: number) {
    const place = waysOut.placeFor(this.sceneId, sceneId);
    if (place) this.arrow.pointTo(place);
  }

  private goOn(how: Rebirth) {
    rebirthAll(how);
    GameSetting.isGameStop = false;
  }

  private onEnterSafe() {
    if (MapFacade.it.inSafeArea) rebirthAll(Rebirth.Join);
  }

  // ---- building

  /** Builds the islands of the pending journey's goal. */
  flush(transfer = SceneProxy.re.transfer) {
    this.transfer = transfer;
    this.isActive = true;
    if (transfer) this.initMapUI(transfer).catch(error => this.onBuildError(error));
  }

  private bindFacade(group: number) {
    const { panel, bgUI, objUI, effectLayer, effectBLayer, cloudLayer, topLayer } = this.view;
    MapFacade.it.init(panel, bgUI, objUI, effectLayer, effectBLayer, cloudLayer, topLayer);
    MapFacade.it.scene2Layer(group, objUI, topLayer ?? effectLayer);
  }

  private async initMapUI(transfer: SceneTransferArg) {
    const build = ++this.build;
    const { toSceneId, toPoint, toSceneGroup: group } = transfer;
    this.bindFacade(group);
    const isWanted = () => build === this.build && !Surprises.it.isShown('farewell'); // nothing leads on but the login
    const cover = () => GameSetting.mainViewLoadEnd && this.cover(); // until then the login screen stands
    for (const { refId, mapId } of transfer.sameGroupScenes) {
      this.isCutOff = !(await awaitMap(refId, isWanted, cover));
      if (!isWanted()) return;
      if (refId === toSceneId && !MapFacade.it.getMapView(mapId)) break; // without it nobody needs its neighbours
    }
    const facade = MapFacade.it;
    facade.limitMapSize();
    facade.createSceneBarrier(group);
    SceneMgr.it.sendSceneEnter(toSceneId);
    const scene = SceneMgr.it.loadScene(toSceneId, false);
    if (!scene) return; // the main screen tries again
    scene.context.initPos = { x: toPoint.x, y: toPoint.y };
    SceneMgr.it.onLoadEnd(toSceneId);
    this.settleIn(toSceneId);
    clock.callLater(this, this.showJoystick);
    SceneMgr.it.addonBattleHeroes();
    if (!cast.heroes().length) this.view.objUI.addChild(new Marker());
    SceneMgr.it.syncSprite();
    SceneMgr.it.syncPosTimer();
    this.isGroundLoaded = false;
    clock.once(longestLoad, this, this.startMapScene);
    facade.loadMapBgRes(facade.actorPoint, () => isWanted() && this.startMapScene());
    UIUtil.regScript(this.view, LayoutScript);
    clock.frameOnce(3, this, this.centre);
    clock.frameOnce(11, this, this.tellHeroes);
  }

  /** Nothing half built may stay: the main screen begins anew. */
  private onBuildError(error: unknown) {
    SysLog.error(`${this.transfer}`, error);
    if (this.view.destroyed) return;
    clock.clearAll(this);
    SceneMgr.it.onDestroy();
    clock.once(retryDelay, this, this.tellLoadError);
  }

  private tellLoadError() {
    AppFacade.it.eventAll(NotifyName.MapLoadError);
  }

  private settleIn(sceneId: number) {
    this.sceneId = sceneId;
    this.watch.reset();
    UIUtil.regScript(this.view.uiBoxTips, SceneBoxTipsScript)?.flush(SceneMgr.it.curSceneObj);
  }

  private showJoystick() {
    const { view } = this;
    if (this.sceneId < 0) return;
    const { joystick } = view;
    joystick.position.set(view.width / 2, view.height - 200 - joystick.height / 2);
    UIUtil.regScript(joystick, JoystickScript)?.flush(view.panel);
  }

  private centre() {
    MapFacade.it.worldCenterPos(MapFacade.it.actorPoint);
  }

  private tellHeroes() {
    AppFacade.it.eventAll(NotifyName.MapHeroChange);
  }

  /** The ground is there, or has taken too long. */
  private startMapScene() {
    if (this.view.destroyed) return;
    if (this.isGroundLoaded) return AppFacade.it.eventAll(NotifyName.MapMainResLoad); // the ground has come after all
    this.isGroundLoaded = true;
    SceneProxy.re.timesLost = 0;
    clock.clear(this, this.startMapScene);
    SceneMgr.it.syncPosition();
    clock.frameOnce(10, this, this.startTick);
  }

  private startTick() {
    if (this.isActive) SceneMgr.it.startTick();
    clock.frameOnce(3, this, this.uncover); // by then the scene has asked for all pictures
  }

  /** Nobody sees half an island: the picture of the journey stays until everything and everybody is there. */
  private async uncover() {
    await whenInSight();
    if (this.view.destroyed) return;
    GameSetting.mainViewLoadEnd = true;
    worldCover.isUp = false;
    AppFacade.it.eventAll(NotifyName.MapMainResLoad);
    for (const name of covers) ViewMgr.it.popByName(name);
    this.showSceneName(200);
    this.playBgm(); // the last to be fetched
  }

  private playBgm() {
    SoundMgr.it.playMusic(SceneRefMgr.it.getSceneBgm(this.sceneId));
  }

  private showSceneName(ms = 0) {
    clock.once(ms, this, this.tellSceneName);
  }

  private tellSceneName() {
    const ref = SceneRefMgr.it.getSceneRef(this.sceneId);
    if (!ref) return;
    const text = StrUtil.format(Lang.z36, ref.name);
    void loader.load(PathUtil.TIPS_BG_2).then(() => {
      if (!MapFacade.it.isCovered) UIUtil.showTips(text, true, false, true); // he has opened a window meanwhile
    });
  }

  // ---- from scene to scene

  private checkCover() {
    // Behind its covers the world gets ready.
    MapFacade.it.isCovered = ViewMgr.it.names.slice(1).some(name => !(covers as readonly string[]).includes(name));
  }

  private checkSceneChange() {
    const isBusy = MapFacade.it.mapMoving || MapFacade.it.ship || this.bossFight.isOn;
    if (!this.isActive || !this.transfer || isBusy || !SceneMgr.it.curScene) return;
    const change = this.watch.look(this.sceneId, this.transfer.sameGroupScenes);
    if (change?.enter) this.enterOtherScene(change.enter);
    else if (change?.load) SceneMgr.it.loadScene(change.load);
    this.showNeighbours();
  }

  /** Of the current scene each sprite knows by itself when somebody comes. */
  private showNeighbours() {
    const { curSceneObj, sceneMap } = SceneMgr.it;
    for (const scene of sceneMap.values)
      if (scene !== curSceneObj)
        for (const { values } of [scene.monsters, scene.loots]) for (const sprite of values) sprite.changeVisible();
  }

  private enterOtherScene(sceneId: number) {
    const mgr = SceneMgr.it;
    const scene = sceneId === mgr.curScene ? null : mgr.loadScene(sceneId, false);
    if (!scene) return;
    mgr.sendSceneLeave();
    mgr.onSceneChange(sceneId, scene.ref.mapId);
    mgr.sendSceneEnter();
    for (const hero of cast.heroes()) hero.enterScene(scene);
    mgr.syncSprite(scene);
    this.settleIn(sceneId);
    this.showSceneName();
  }

  /** Another place of the same islands. */
  sameSceneTransfer(transfer = SceneProxy.re.transfer) {
    if (!transfer) return;
    this.guide.finish();
    this.transfer = transfer;
    MapFacade.it.loadMapBgRes(transfer.toPoint);
    clock.clear(this, this.tellSceneName);
    this.journey ??= new Journey(this.view.panel, {
      leaving: ({ x, y }) => void (MapFacade.it.inMapWindow(x, y) || this.cover()),
      moved: sceneId => this.settleIn(sceneId),
      arriving: () => this.playBgm(),
      ended: () => {
        this.showSceneName(200);
        void whenInSight().then(() => ViewMgr.it.popByName('MapLoading'));
      },
    });
    this.journey.start(transfer);
  }

  // ---- instances

  get sptActive(): boolean {
    return this.isActive;
  }

  set sptActive(value: boolean) {
    this.isActive = value;
    const tips = this.view.uiBoxTips.getScript(SceneBoxTipsScript);
    if (tips) tips.active = value;
  }

  /** The world stands still, and is remembered. */
  stopRecordScene() {
    this.journey?.finish();
    this.guide.finish();
    this.view.joystick.getScript(JoystickScript)?.letGo();
    if (AutoPathMgr.it.isAutoPath) AutoPathMgr.it.stop();
    const { curScene: sceneId, curMapId: mapId } = SceneMgr.it;
    SceneMgr.it.stopTick();
    SceneMgr.it.pauseMapScene();
    const { x, y } = MapFacade.it.actorPoint;
    this.record = { sceneId, mapId, x, y };
  }

  /** Puts the world back after an instance. */
  restoreScene() {
    const { record } = this;
    if (!record) return;
    const mgr = SceneMgr.it;
    const group = SceneRefMgr.it.getSceneRef(record.sceneId)?.group ?? 0;
    this.bindFacade(group);
    mgr.onSceneChange(record.sceneId, record.mapId);
    // A little off, so that whoever compares places sees a move.
    MapFacade.it.initActorPoint(record.x + random(), record.y + random(), 0);
    this.centre();
    this.settleIn(record.sceneId);
    const scene = mgr.curSceneObj;
    if (!scene) {
      UIUtil.showTips(Lang.z6);
      return;
    }
    MapFacade.it.createSceneBarrier(group);
    for (const hero of cast.heroes()) {
      hero.initHp();
      mgr.addPlayerSprite2scene(hero, scene, MapFacade.it.actorPoint);
    }
    mgr.sendSceneEnter();
    mgr.syncSprite(scene); // the server has forgotten them with the scene
    mgr.syncPosition();
    mgr.startTick();
    mgr.resumeMapScene();
    this.tellHeroes();
    this.playBgm();
  }
}
