import { Lang } from '#frame/texts/Lang';
import { tran } from '#frame/texts/translate';
import { StrUtil } from '#frame/util/StrUtil';
import type { ServerVO } from '#login/account/ServerVO';
import { mui } from '#mui/early';

/** The name makes room for the player's role below it. */
const raised = -19;

/** A server in the list. */
export class ServerCell extends mui.ui.login.ServerCellUI {
  override get dataSource(): ServerVO | null {
    return super.dataSource as ServerVO | null;
  }

  override set dataSource(server: ServerVO | null) {
    super.dataSource = server;
    if (!server) return;
    const { lblName, lblPlayer, imgStatus, lblStatus, imgRecommend } = this;
    const { playerName, level } = server;
    const look = server.getStateObj();
    lblName.text = server.getName();
    lblName.centerY = playerName ? raised : 0;
    lblPlayer.text = `${playerName}  ${level > 0 ? StrUtil.format(tran(Lang.w127), level) : ''}`;
    imgStatus.skin = look.skin;
    Object.assign(lblStatus, { text: tran(look.name), color: look.color });
    imgRecommend.visible = server.data.commend > 0;
  }

  /** The dialog closes with the choice, so nothing shows it. */
  setSelected() {}
}
