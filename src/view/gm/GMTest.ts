import { host } from '#engine/host';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { GameSetting } from '#frame/settings/GameSetting';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { CommonProxy } from '#frame/values/CommonProxy';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import { SceneTransferArg } from '#world/scene/SceneTransferArg';
import { gmTemplates } from './gmCommands';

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
    const { commands, lblInput, btnGM } = this.view;
    AppFacade.it.eventAll(NotifyName.BattlePause);
    commands.items = gmTemplates.map(([label]) => label);
    commands.selectHandler = index => {
      lblInput.text = gmTemplates[index]?.[1] ?? '';
    };
    commands.selectedIndex = 0;
    btnGM.on('click', () => this.run(lblInput.text));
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
    moveSpeed: argument => {
      GameSetting.gmMoveSpeedRate = Number.parseFloat(argument) || 1;
      host.storage.set(speedKey, String(GameSetting.gmMoveSpeedRate));
    },
  };

  private async run(text: string) {
    const [name, argument = ''] = text.trim().split(':');
    if (!name) return;
    if (Object.hasOwn(this.own, name)) return this.own[name](argument);
    await CommonProxy.re.sendGmCommand(name, argument);
    UIUtil.showTips(Lang.p230);
  }
}
