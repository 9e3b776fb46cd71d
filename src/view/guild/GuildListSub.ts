import type { List } from '#engine/controls/List';
import { mui } from '#mui';
import { FadingSub } from './FadingSub';
import { listGuilds } from './listGuilds';

/** The other guilds, to look at. */
export class GuildListSub extends FadingSub<mui.ui.guild.GuildListSubUI> {
  static readonly NAME = 'GuildListSub';

  init() {
    this.viewComponent = new mui.ui.guild.GuildListSubUI();
  }

  protected get list(): List {
    return this.view.listGuild;
  }

  onInitUI() {
    listGuilds(
      this.list,
      () => this.rowsShown(),
      cell => (cell.btnApply.visible = cell.imgApply.visible = false),
    );
  }
}
