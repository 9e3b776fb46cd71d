import type { Node } from '#engine/Node';
import { UIUtil } from '#frame/ui/UIUtil';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { mui } from '#mui';
import type { Scene } from '#world/scene/Scene';
import { BaseInsCtrl } from '../instance/BaseInsCtrl';
import { MainGuildBossTips } from './MainGuildBossTips';

/** The guild's hall: members meet there, and people show the ways to page, yard and boss. */
export class GuildInsCtrl extends BaseInsCtrl {
  override insEnter() {
    GuildProxy.re.sendGuildEnterScene().catch(() => this.insError());
  }

  override getExtUI(_scene: Scene): Node {
    const page = new mui.ui.guild.GuildBossInsExtUI();
    UIUtil.regScriptFlush(page.bossTips, MainGuildBossTips);
    return page;
  }

  override insLeave(_giveUp: boolean): Promise<void> {
    return GuildProxy.re.sendGuildLeaveScene();
  }
}
