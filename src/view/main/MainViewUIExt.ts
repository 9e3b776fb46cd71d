import { clock } from '#engine/clock';
import type { Script, ScriptClass } from '#engine/Script';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { mainWidget, tellOfArrival } from '#frame/start/registry';
import { UIUtil } from '#frame/ui/UIUtil';
import { ViewMgr } from '#frame/window/ViewMgr';
import { mui } from '#mui';
import { FnProxy } from '#player/fn/FnProxy';
import { ENOTICE_TYPE } from '#player/notice/ENOTICE_TYPE';
import { NoticeProxy } from '#player/notice/NoticeProxy';
import { LoginDialogMgr } from '#player/popup/LoginDialogMgr';
import { PopUps } from '#player/popup/PopUps';

const rows = { lower: 'boxRTLower', upper: 'boxRTUpper' };

/** The part of "ui/main/MainExt" that a widget lives in, by its name. Features bring the scripts, in their views. */
const slots = {
  MainTask: 'mainTask',
  MainCombine: 'mainCombine',
  LimitTimeGiftWidget: 'limitTimeGift',
  MainFnPreview: 'mainFnPreview',
  MainQuickOpen: 'mainQuickOpen',
  MainLevelLimitTips: 'mainLevelLimitTips',
  MainQuickUse: 'mainQuickUse',
  MainGuildBossTips: 'mainGuildBossTips',
  MainGuildChallengeTips: 'mainGuildBossTips',
} as const;

type Widget = Script & { flush?(): void };

declare module '#frame/Feature' {
  interface HigherTypes {
    mainWidgets: { readonly [W in keyof typeof slots]?: ScriptClass<Widget> };
  }
}

/** What rests while the joystick is held, as far as it is there: controls of the view, and widgets. */
const resting: readonly string[] = [
  ...['btnBackCity', 'btnGm', 'uiChat', 'uiHeroes', 'uiWorldBoss', 'uiVarazizazu'],
  ...[...Object.values(rows), ...Object.values(slots)].filter(slot => slot !== slots.MainLevelLimitTips),
];

/**
 * The main screen's view. Widgets are built when they are wanted, each in a part of the second scene; one whose part or
 * script the game does not have is done without.
 */
export class MainViewUIExt extends mui.ui.main.MainViewUI {
  readonly extUIName = 'ui/main/MainExt';

  // ---- widgets

  createBoxRTLower = () => void UIUtil.dynamicCreateUI(this, rows.lower);
  createBoxRTUpper = () => void UIUtil.dynamicCreateUI(this, rows.upper);

  createMainTask = () => this.createWidget('MainTask');
  createMainCombine = () => this.createWidget('MainCombine');
  createLimitTimeGift = () => this.createWidget('LimitTimeGiftWidget');
  createMainFnPreview = () => this.createWidget('MainFnPreview');
  createMainQuickOpen = () => this.createWidget('MainQuickOpen');
  createMainLevelLimitTips = () => this.createWidget('MainLevelLimitTips');
  createMainQuickUse = () => this.createWidget('MainQuickUse');
  createMainGuildBossTips = () => this.createWidget('MainGuildBossTips');
  createMainGuildChallengeTips = () => this.createWidget('MainGuildChallengeTips');

  private createWidget(name: keyof typeof slots) {
    const type = mainWidget(name) as ScriptClass<Widget> | undefined;
    if (type) UIUtil.regScript(UIUtil.dynamicCreateUI(this, slots[name]), type)?.flush?.();
  }

  destroyDynamicUI(slot: string) {
    UIUtil.destroyUI(this, slot);
  }

  /** Whoever steers the ship must not hit a button with his thumb. */
  enableControls(enabled: boolean) {
    for (const part of this.nodes)
      if (resting.includes(part.varName) || resting.includes(part.name)) part.mouseEnabled = enabled;
  }

  // ---- what follows the first sight of the world

  enterAfter() {
    const { it } = AppFacade;
    PopUps.it.start();
    FnProxy.re.setTipsFnIds();
    this.tipsOpen();
    NoticeProxy.re.sendHttpNotice(ENOTICE_TYPE.GAME);
    it.sendNotification(NotifyName.SevenLoginLogin);
    it.sendNotification(NotifyName.ModuleActivityLogin);
    LoginDialogMgr.it.launch();
    clock.once(400, this, this.runFirstTask);
    clock.once(2000, this, this.showPrompts);
  }

  private runFirstTask() {
    this._taskQueueRun();
  }

  private showPrompts() {
    NoticeProxy.re.sendHttpNotice(ENOTICE_TYPE.ROLL_SYSTEM);
    tellOfArrival();
    AppFacade.it.sendNotification(NotifyName.PvpReconnectChk);
  }

  tipsOpen() {
    AppFacade.it.sendNotification(NotifyName.FnTipsOpen);
  }

  /** Of several windows that close within a second, the last one counts. */
  sendTaskRun() {
    clock.once(1000, this, this._taskQueueRun);
  }

  _taskQueueRun() {
    if (ViewMgr.it.getTop()?.fnId === EFnId.MainCity) AppFacade.it.eventAll(NotifyName.TaskQueueRun);
  }
}
