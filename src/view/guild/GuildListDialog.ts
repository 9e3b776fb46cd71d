import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { coolingDown } from './coolingDown';
import { GuildListItem } from './GuildListItem';
import { listGuilds } from './listGuilds';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    GuildListDialog: undefined;
  }
}

/** Guilds for whoever sails alone. When he has found one, he is taken to its hall. */
export class GuildListDialog extends BaseMediator<mui.ui.guild.GuildListDialogUI> {
  static readonly NAME = 'GuildListDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.guild.GuildListDialogUI();
  }

  protected override reactions(): Reactions {
    const showButtons = () => {
      for (const cell of this.view.listGuild.cells)
        if (cell instanceof GuildListItem && cell.visible) cell.showButton();
    };
    const moveIn = () => {
      this.destroy();
      AppFacade.it.sendJumpByFnId(EFnId.Guild);
    };
    return {
      [CmdCode.GuildInfo]: showButtons,
      [CmdCode.GuildApply]: showButtons,
      [CmdCode.GuildCancelApply]: showButtons,
      [CmdCode.GuildCreate]: moveIn,
      [CmdCode.GuildJoinBc]: moveIn,
    };
  }

  onInitUI() {
    const { listGuild, lblNone, btnFound, btnRandom, imgArrow } = this.view;
    listGuilds(listGuild, ({ total }) => {
      lblNone.visible = !total;
      UIUtil.addListArrow(listGuild, undefined, imgArrow);
    });
    // A guild to which he has applied may have been dissolved: that application is none any more.
    void GuildProxy.re.sendGuildInfo();
    btnFound.on('click', () => this.sendNotification(NotifyName.GuildFoundDialog));
    btnRandom.on('click', () => {
      if (!coolingDown()) void spend(btnRandom, () => GuildProxy.re.sendGuildApply());
    });
  }
}
