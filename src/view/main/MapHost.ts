import { rulesIn, rulesOf } from '#combat/FightRules';
import { clock } from '#engine/clock';
import { AppFacade } from '#frame/AppFacade';
import { ELimitTimeGiftCondType } from '#frame/enums/shared';
import { NotifyName } from '#frame/names/NotifyName';
import { topInset } from '#frame/screen/DeviceAdaptation';
import { GameSetting } from '#frame/settings/GameSetting';
import { tellOfFight } from '#frame/start/registry';
import { GlobalRefMgr } from '#frame/tables/GlobalRefMgr';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import type { InsArg } from '#instance/ins/InsArg';
import { InsProxy } from '#instance/ins/InsProxy';
import { ErrorMgr } from '#login/errors/ErrorMgr';
import { mui } from '#mui';
import { MapFacade } from '#world/facade/MapFacade';
import { excursion, worldCover } from '#world/map/render/Ground';
import { SceneMgr } from '#world/scene/SceneMgr';
import { SceneProxy } from '#world/scene/SceneProxy';
import { SceneTransferArg } from '#world/scene/SceneTransferArg';
import { BattleFailScript } from '../instance/BattleFailScript';
import { MapSceneScript } from '../map/MapSceneScript';
import type { MainViewUIExt } from './MainViewUIExt';

const mostRetries = 2;
/** While the squad travels within the islands. */
const journeyTime = 7000;

const cover = () => openWindow('MapLoading', 1);

/** The world under the main screen: its journeys, and instances that are played in its place. */
export class MapHost {
  private driver: MapSceneScript | null = null;
  /** Since it was last given up. */
  private mapLoadCount = 0;
  /** For another try. */
  private mapLoadArg: SceneTransferArg | null = null;

  constructor(private readonly view: MainViewUIExt) {}

  /** Where the player was when he left. */
  start() {
    this.view.uiMap.top = -topInset(); // the world goes on behind the status bar
    SceneTransferArg.argSceneId(SceneProxy.re.enterSceneId);
    worldCover.isUp = true; // the login screen stays until all is there
    this.activeMapScript();
  }

  private activeMapScript() {
    this.driver = UIUtil.regScriptFlush(this.view.uiMap, MapSceneScript);
    if (this.driver) this.driver.cover = cover;
    const isAbroad = SceneProxy.re.transfer?.toSceneId !== GlobalRefMgr.it.ref.newHandSceneId;
    this.showWayHome(isAbroad);
    // Whoever has left the first island has the harbour for a home.
    if (isAbroad && !SceneProxy.re.isNewHandComplete) void SceneProxy.re.saveNewHandComplete();
  }

  showWayHome(visible: boolean) {
    clock.clear(this.view, this.endJourney);
    this.view.btnBackCity.visible = visible;
  }

  backToMainCity() {
    const isTravelling = MapFacade.it.mapMoving && !excursion.isOn; // a look at a task's place ends at once
    if (!isTravelling) AppFacade.it.sendNotification(NotifyName.MapActorRebirthBackCity);
  }

  // ---- journeys

  transfer(target: SceneTransferArg) {
    if (!this.view.visible || this.isBusy()) return;
    this.mapLoadArg = target;
    if (target.sameSceneGroup && !MapFacade.it.hasHoles) {
      this.showWayHome(false);
      clock.once(journeyTime, this.view, this.endJourney);
      this.driver?.sameSceneTransfer();
    } else this.changeIslands();
    MapFacade.it.updateActorPoint(target.toPoint.x, target.toPoint.y, 0);
  }

  private readonly endJourney = () => this.showWayHome(true);

  private changeIslands() {
    cover();
    const { view } = this;
    const index = view.getChildIndex(view.uiMap);
    view.uiMap.destroy();
    AppFacade.it.sendNotification(NotifyName.MapHeroChange);
    view.uiMap = Object.assign(new mui.ui.map.MapSceneViewUI(), { left: 0, right: 0, top: -topInset(), bottom: 0 });
    view.addChildAt(view.uiMap, index);
    this.activeMapScript();
  }

  retry() {
    const { mapLoadArg } = this;
    this.mapLoadCount++;
    this.view.visible = true;
    if (mapLoadArg && this.mapLoadCount <= mostRetries) {
      AppFacade.it.sendNotification(NotifyName.MapTransfer, mapLoadArg);
      return;
    }
    ErrorMgr.it.setLog(`MapTransfer fail: ${mapLoadArg ?? ''}`);
    if (mapLoadArg?.toSceneId === SceneProxy.re.enterSceneId) SceneProxy.re.timesLost++; // home itself cannot be built
    this.mapLoadCount = 0;
    this.mapLoadArg = null;
    this.backToMainCity();
  }

  // ---- fights

  /** A boss fight on the map must come to its end first. */
  private isBusy(): boolean {
    const isFighting = !!rulesIn(SceneMgr.it.curSceneObj).isOnIslands;
    if (isFighting) UIUtil.showTips(Lang.z123);
    return isFighting;
  }

  enterBossFight() {
    this.showWayHome(false);
    tellOfFight();
  }

  showDefeat() {
    AppFacade.it.sendNotification(NotifyName.LimitTimeGiftActive, ELimitTimeGiftCondType.Failed);
    GameSetting.isGameStop = true;
    const box = this.view.addChild(new mui.ui.result.MapActorAllDeadBoxUI());
    UIUtil.regScript(box, BattleFailScript)?.flush(SceneMgr.it.curScene);
  }

  // ---- instances: the world rests meanwhile

  openInstance(launch: InsArg) {
    tellOfFight();
    if (this.isBusy() || !launch.ref || this.driver?.sptActive === false) return; // one at a time
    if (this.driver) {
      this.driver.sptActive = false;
      this.driver.stopRecordScene();
    }
    openWindow('InsMainView', launch);
  }

  closeInstance() {
    if (InsProxy.re.insJumpIns) {
      clock.frameOnce(3, this.view, this.openFollowUp);
      return;
    }
    clock.once(300, this.view, this.uncover);
    clock.once(500, this.view, this.uncoverAgain);
    if (!this.driver) return;
    this.driver.sptActive = true;
    this.driver.restoreScene();
  }

  private readonly uncover = () => {
    ViewMgr.it.popByName('MapLoading');
    const { fnAfterwards } = InsProxy.re;
    InsProxy.re.fnAfterwards = 0;
    if (fnAfterwards) AppFacade.it.sendJumpByFnId(fnAfterwards);
  };
  /** The cover may have come late. */
  private readonly uncoverAgain = () => this.uncover();

  private readonly openFollowUp = () => {
    const next = InsProxy.re.insJumpIns;
    InsProxy.re.insJumpIns = null;
    const launch = next && rulesOf(next.type).followUp?.(next.ext);
    if (launch) openWindow('InsMainView', launch);
    else this.closeInstance();
  };
}
