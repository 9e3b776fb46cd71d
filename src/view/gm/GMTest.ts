import { host } from '#engine/host';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { GameSetting } from '#frame/settings/GameSetting';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { CommonProxy } from '#frame/values/CommonProxy';
import { BaseMediator } from '#frame/window/BaseMediator';
import { openWindow } from '#frame/window/openWindow';
import { InsProxy } from '#instance/ins/InsProxy';
import { mui } from '#mui';
import { SceneTransferArg } from '#world/scene/SceneTransferArg';
import { GmItems } from './GmItems';
import { gmTemplates } from './gmCommands';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    GMTest: undefined;
  }
}

const speedKey = 'gmMoveSpeedRate';

/** The dialog of testers: commands as "name:argument". Some are for the client, all others go to the server. */
export class GMTest extends BaseMediator<mui.ui.test.GMTestUI> {
  static readonly NAME = 'GMTest';

  init() {
    this.toDialog();
    this._isEventSwitch = true;
    this.viewComponent = new mui.ui.test.GMTestUI();
  }

  onInitUI() {
    const { commands, lblInput, btnGM, btnTaskId, lblTask, btnMap, btnTest } = this.view;
    AppFacade.it.eventAll(NotifyName.BattlePause);
    commands.items = gmTemplates.map(([label]) => label);
    commands.selectHandler = index => {
      lblInput.text = gmTemplates[index]?.[1] ?? '';
    };
    commands.selectedIndex = 0;
    btnGM.on('click', () => this.run(lblInput.text));
    new GmItems(this.view, (command, argument) => void this.send(command, argument));
    btnTaskId.on('click', () => this.send('task', lblTask.text));
    btnMap.on('click', () => this.open('MapTestView'));
    btnTest.on('click', () => openWindow('VoyageSuccess'));
  }

  override onClose() {
    AppFacade.it.eventAll(NotifyName.BattleResume);
  }

  private readonly own: Record<string, (argument: string) => void> = {
    rebirthAll: () => {
      AppFacade.it.sendNotification(NotifyName.MapActorAllRebirthDebug);
      this.destroy();
    },
    mapTransfer: argument => {
      const [, sceneId, place] = /^(\d+)(?:#(.+))?$/.exec(argument) ?? [];
      if (!sceneId) return;
      AppFacade.it.sendNotification(NotifyName.MapTransfer, SceneTransferArg.argSceneId(Number(sceneId), place));
      this.destroy();
    },
    setInsLv: argument => {
      const [insId, level] = argument.split('_').map(Number);
      void InsProxy.re.sendInsSetLv(insId, level);
    },
    addMonster: () => this.open('GmAddMonster'),
    actorSpine: () => openWindow('GmSpineView', 1),
    monsterSpine: () => openWindow('GmSpineView', 2),
    TrajectorySpine: () => openWindow('GmSpineView', 3),
    moveSpeed: argument => {
      const rate = Number.parseFloat(argument);
      GameSetting.gmMoveSpeedRate = Number.isNaN(rate) ? 1 : rate;
      host.storage.set(speedKey, String(GameSetting.gmMoveSpeedRate));
    },
  };

  private open(window: 'GmAddMonster' | 'MapTestView') {
    this.destroy();
    openWindow(window);
  }

  private async run(text: string) {
    const [name, argument = ''] = text.trim().split(':');
    if (!name) return;
    if (Object.hasOwn(this.own, name)) return this.own[name](argument);
    await this.send(name, argument);
  }

  private async send(command: string, argument = '') {
    await CommonProxy.re.sendGmCommand(command, argument);
    UIUtil.showTips(Lang.p230);
  }
}
