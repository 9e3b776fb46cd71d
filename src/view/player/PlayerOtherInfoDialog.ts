import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { GeneralVO } from '#hero/general/GeneralVO';
import { ServersVO } from '#login/account/ServersVO';
import { mui } from '#mui';
import type { PlayerDescVO } from '#player/player/PlayerDescVO';
import { fitText } from '../common/fitText';
import { PlayerGeneralItem, withFreePlaces } from './PlayerGeneralItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    PlayerOtherInfoDialog: PlayerDescVO;
  }
}

/** Another player's card, and with whom he sails. */
export class PlayerOtherInfoDialog extends BaseMediator<mui.ui.player.PlayerOtherInfoDialogUI, PlayerDescVO> {
  static readonly NAME = 'PlayerOtherInfoDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.player.PlayerOtherInfoDialogUI();
  }

  onInitUI() {
    this.view.list.itemRender = PlayerGeneralItem;
    this.view.list.renderHandler = (cell: PlayerGeneralItem, index) => cell.update(this.view.list.getItem(index));
    this.view.btnCopy.on('click', () => void StrUtil.toClipboard(String(this._args.playerId)));
    this.show();
  }

  override onReopen() {
    this.show();
  }

  private show() {
    const { uiHead, labName, labServer, labAccount, labLevel, lbGuild, lbFight, list } = this.view;
    const { personality, nickname, serverId, playerId, level, guild, power, generals } = this._args;
    if (personality) uiHead.setPersonality(personality);
    labServer.text = ServersVO.getServerName(serverId);
    fitText(labName, nickname, 330 - labServer.textWidth);
    labAccount.text = playerId;
    labLevel.text = level;
    fitText(lbGuild, guild?.guildName || '暂无', 270);
    lbFight.text = StrUtil.brief(power);
    list.array = withFreePlaces(generals.map(id => new GeneralVO(id))).map(general =>
      Object.assign(general, { isSkip: false }),
    );
  }
}
