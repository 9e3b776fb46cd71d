import { clock } from '#engine/clock';
import type { Script, ScriptClass } from '#engine/Script';
import { registeredClass } from '#engine/scene/registry';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { ViewMgr } from '#frame/window/ViewMgr';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { mui } from '#mui';
import { CmdCode } from '#net/CmdCode';
import { FnProxy } from '#player/fn/FnProxy';
import { ENOTICE_TYPE } from '#player/notice/ENOTICE_TYPE';
import { NoticeProxy } from '#player/notice/NoticeProxy';
import { LoginDialogMgr } from '#player/popup/LoginDialogMgr';
import { TaskRun } from '#player/popup/TaskRun';

/** Parts of "ui/main/MainExt". The last one serves two prompts. */
const slots = {
  upper: 'boxRTUpper',
  lower: 'boxRTLower',
  limitTimeGift: 'limitTimeGift',
  task: 'mainTask',
  combine: 'mainCombine',
  quickUse: 'mainQuickUse',
  fnPreview: 'mainFnPreview',
  quickOpen: 'mainQuickOpen',
  levelLimit: 'mainLevelLimitTips',
  guildBoss: 'mainGuildBossTips',
} as const;

/** What rests while the joystick is held, as far as it is there: controls of the view, and widgets. */
const resting: readonly string[] = [
  ...['btnBackCity', 'btnGm', 'uiChat', 'uiWorldBoss', 'uiVarazizazu'],
  ...Object.values(slots).filter(slot => slot !== slots.levelLimit),
];

type Widget = Script & { flush?(): void };

/**
 * The main screen's view. Widgets are built when they are wanted, each in a part of the second scene; one whose part or
 * script the game does not have is done without.
 */
export class MainViewUIExt extends mui.ui.main.MainViewUI {
  readonly extUIName = 'ui/main/MainExt';

  // ---- widgets

  createBoxRT() {
    UIUtil.dynamicCreateUI(this, slots.lower);
    UIUtil.dynamicCreateUI(this, slots.upper);
  }

  createMainTask = () => this.createWidget(slots.task, 'view/main/MainTask');
  createMainCombine = () => this.createWidget(slots.combine, 'view/main/MainCombine');
  createLimitTimeGift = () => this.createWidget(slots.limitTimeGift, 'view/limitTimeGift/LimitTimeGiftWidget', true);
  createMainFnPreview = () => this.createWidget(slots.fnPreview, 'view/main/MainFnPreview', true);
  createMainQuickOpen = () => this.createWidget(slots.quickOpen, 'view/main/MainQuickOpen');
  createMainLevelLimitTips = () => this.createWidget(slots.levelLimit, 'view/main/MainLevelLimitTips', true);
  createMainQuickUse = () => this.createWidget(slots.quickUse, 'view/main/MainQuickUse');
  createMainGuildBossTips = () => this.createWidget(slots.guildBoss, 'view/guild/MainGuildBossTips', true);
  createMainGuildChallengeTips = () => this.createWidget(slots.guildBoss, 'view/main/MainGuildChallengeTips', true);

  private createWidget(slot: string, path: string, flush = false) {
    const type = registeredClass(path) as ScriptClass<Widget> | undefined;
    const widget = type && UIUtil.regScript(UIUtil.dynamicCreateUI(this, slot), type);
    if (flush) widget?.flush?.();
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
    FnProxy.re.setTipsFnIds();
    this.tipsOpen();
    NoticeProxy.re.sendHttpNotice(ENOTICE_TYPE.GAME);
    it.sendNotification(NotifyName.SevenLoginLogin);
    it.sendNotification(NotifyName.ModuleActivityLogin);
    LoginDialogMgr.it.launch();
    TaskRun.getInstance();
    clock.once(400, this, this.runFirstTask);
    clock.once(2000, this, this.showPrompts);
  }

  private runFirstTask() {
    this._taskQueueRun();
  }

  private showPrompts() {
    NoticeProxy.re.sendHttpNotice(ENOTICE_TYPE.ROLL_SYSTEM);
    GuildProxy.re.openGuildBossTips();
    AppFacade.it.sendNotification(CmdCode.GuildChallengeStatusBc, undefined);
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
