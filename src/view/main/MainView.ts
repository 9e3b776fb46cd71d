import { TaskProxy } from '#activity/task/TaskProxy';
import { clock } from '#engine/clock';
import type { PointerEvent } from '#engine/Pointer';
import { random } from '#engine/random';
import { stage } from '#engine/Stage';
import { AppFacade } from '#frame/AppFacade';
import { ELayerType } from '#frame/enums/client';
import { EFnId } from '#frame/enums/EFnId';
import { FontMgr } from '#frame/fonts/FontMgr';
import { NotifyName } from '#frame/names/NotifyName';
import { ScreenAdapter } from '#frame/screen/ScreenAdapter';
import { GameSetting } from '#frame/settings/GameSetting';
import { hasQueryStr } from '#frame/settings/toBoolean';
import { allMainHints } from '#frame/start/registry';
import { GlobalRefMgr } from '#frame/tables/GlobalRefMgr';
import { BaseMediator } from '#frame/window/BaseMediator';
import { openWindow } from '#frame/window/openWindow';
import { QuickUseMgr } from '#items/item/QuickUseMgr';
import { LoginProxy } from '#login/account/LoginProxy';
import { UrlConfig } from '#login/account/UrlConfig';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { MapFacade } from '#world/facade/MapFacade';
import { whereabouts } from '#world/scene/whereabouts';
import { Shipwreck } from '../story/Shipwreck';
import { MainViewUIExt } from './MainViewUIExt';
import { MapHost } from './MapHost';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    MainView: undefined;
  }
}

declare module '#frame/Feature' {
  interface HigherTypes {
    mainHints: (main: MainView) => Reactions;
  }
}

const releaseBuild = '2';
const loadingPictures = [1, 2];
/** What tutorial steps call the way home. */
const homeTarget = '11';

/** Nothing has been done yet, not even the first task. */
function isNewcomer(): boolean {
  const task = TaskProxy.re.getMainTasks()?.getCurTask();
  return GameSetting.enableGuide && task?.getRef()?.order === 1 && !task.getProgress();
}

/**
 * The screen at the bottom of the stack for as long as somebody plays: the world, and over it who he is and what he can
 * open. When the world has been seen for the first time, greetings, notices and waiting dialogs follow.
 */
export class MainView extends BaseMediator<MainViewUIExt> {
  static readonly NAME = 'MainView';
  static readonly fnId = EFnId.MainCity;

  private _enterAfterCall = false;
  private map!: MapHost;

  protected override reactions(): Reactions {
    return {
      [NotifyName.MapActorAllDead]: () => this.map.showDefeat(),
      [NotifyName.StartJoystickAngle]: () => this.changeJoystick(false),
      [NotifyName.StopJoystickAngle]: () => this.changeJoystick(true),
      [NotifyName.MapTransfer]: target => this.map.transfer(target),
      [NotifyName.MapLoadError]: () => this.map.retry(),
      [NotifyName.MapInsOpen]: launch => this.map.openInstance(launch),
      [NotifyName.MapInsClose]: () => this.map.closeInstance(),
      [NotifyName.MediatorClose]: () => this.showWaiting(),
      // Not every window announces its end; and a way that is shown on the map begins here, also when nothing was open.
      [NotifyName.ReActiveView]: () => this.showWaiting(),
      [NotifyName.MapGuideUIShow]: ([x, y]) => {
        this.view.boxTips.position.set(x, y);
        this.view.uiMapGuide.visible = true;
      },
      [NotifyName.MapGuideClose]: () => void (this.view.uiMapGuide.visible = false),
      [NotifyName.MapMainResLoad]: () => this.enterAfter(),
      [NotifyName.QuickUseAdd]: () => this.view.createMainQuickUse(),
      [NotifyName.MainViewDestroyDynamicUI]: slot => this.view.destroyDynamicUI(slot),
      [NotifyName.StageResize]: () => clock.frameOnce(3, this, this.centreMap),
      [CmdCode.SceneNpcEnterIns]: () => this.map.enterBossFight(),
      [NotifyName.MapNpcBossSettle]: () => this.map.showWayHome(true),
      ...Object.assign({}, ...allMainHints().map(hints => hints(this))),
    };
  }

  override getLayerType(): ELayerType {
    return ELayerType.Scene;
  }

  init() {
    this._foldPadFull = true;
    this.viewComponent = new MainViewUIExt();
  }

  onInitUI() {
    const { view } = this;
    view.btnBackCity.on('click', () => this.map.backToMainCity());
    view.uiMapGuide.on('click', this.closeMapGuide, this);
    view.uiMapGuide.on('mousedown', this.passOn, this);
    view.imgResTips.on('click', ({ stageX, stageY }: PointerEvent) =>
      this.sendNotification(NotifyName.ResLimitTips, [stageX, stageY]),
    );
    view.renderable = false; // the login screen covers it until the world is there
    this.map = new MapHost(view);
    this.map.start();
    this.showGmButton();
    this.createParts([
      view.createBoxRTLower,
      view.createBoxRTUpper,
      view.createMainTask,
      view.createMainCombine,
      view.createLimitTimeGift,
      view.createMainFnPreview,
      view.createMainQuickOpen,
      view.createMainLevelLimitTips,
      () => QuickUseMgr.it.isShow() && view.createMainQuickUse(),
    ]);
  }

  /** One a frame, while the world is loading. */
  private createParts([next, ...others]: readonly (() => void)[]) {
    next();
    if (others.length) clock.frameOnce(1, this, this.createParts, others);
  }

  /** Announcements and dialogs that could not come up while a window was open. */
  private showWaiting() {
    this.view.tipsOpen();
    this.view.sendTaskRun();
  }

  /** In a local build whoever tests asks for it in the page's address, or presses F10. */
  private showGmButton() {
    const { btnGm } = this.view;
    const setting = LoginProxy.re.extConfig?.openGM;
    const isWanted = GameSetting.isLocal && hasQueryStr('gm');
    btnGm.visible = isWanted || (setting ? setting === '1' : UrlConfig.url.verType !== releaseBuild);
    btnGm.on('click', () => openWindow('GMTest'));
  }

  private closeMapGuide() {
    AppFacade.it.eventAll(NotifyName.MapGuideClose);
  }

  /** No press is lost on the sign: whatever lies below it gets it, the stick as well. */
  private passOn({ stageX, stageY, pointerId }: PointerEvent) {
    this.view.uiMapGuide.visible = false;
    stage.input.down(stageX, stageY, pointerId);
    this.closeMapGuide();
  }

  private changeJoystick(enabled: boolean) {
    if (this.view.visible || enabled) this.view.enableControls(enabled); // a window may have covered the joystick
  }

  private centreMap() {
    const { actorPoint } = MapFacade.it;
    actorPoint.y += random(); // a point that has not moved is not looked at again
    MapFacade.it.worldCenterPos(actorPoint);
  }

  /** The map may tell more than once that it is there. */
  private enterAfter() {
    if (this._enterAfterCall) return;
    this._enterAfterCall = true;
    this.view.renderable = true;
    // Letters and covers of later hours; before now they would only have kept the first map waiting.
    void FontMgr.loadLaterBMFonts();
    for (const number of loadingPictures)
      this.collectAsset(`single/bg/loading_${number}${ScreenAdapter.foldPad ? '_pad' : ''}.jpg`);
    if (isNewcomer()) Shipwreck.show();
    this.sendNotification(NotifyName.GuideInit);
    this.view.enterAfter();
  }

  protected override collectGuideNode() {
    const isHome = () => whereabouts.curScene === GlobalRefMgr.it.ref.mainSceneId;
    this.setGuideUI(homeTarget, () => (isHome() ? null : this.view.btnBackCity));
  }
}
