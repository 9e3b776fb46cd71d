import { BaseMediator } from '#frame/window/BaseMediator';
import { EModifyType } from '#guild/guild/enums';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { net } from '#protocol';
import { fitList } from '../common/fitWindow';
import { GuildApplyItem } from './GuildApplyItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    GuildApplyDialog: undefined;
  }
}

/** With fewer rows the dialog is lower, but not lower than that. */
const lowest = 350;

/** Who wants to join, and whether they need to ask at all. */
export class GuildApplyDialog extends BaseMediator<mui.ui.guild.GuildApplyDialogUI> {
  static readonly NAME = 'GuildApplyDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.guild.GuildApplyDialogUI();
  }

  protected override reactions(): Reactions {
    const show = () => this.show();
    return {
      [CmdCode.GuildApplyList]: show,
      [CmdCode.GuildProcessApply]: show,
      [CmdCode.GuildExit]: () => this.destroy(),
      // Whoever decides no more has nothing to do here.
      [CmdCode.GuildMemberTypeBc]: () => GuildProxy.re.isAdmin() || this.destroy(),
    };
  }

  onInitUI() {
    const { list, check, btnRefuse } = this.view;
    const { re } = GuildProxy;
    list.itemRender = GuildApplyItem;
    list.renderHandler = (cell: GuildApplyItem, index) => cell.updateItem(list.getItem(index));
    check.on('click', () => {
      const isOpen = String(check.selected);
      // What the server refuses has not happened.
      void spend(check, () => re.sendGuildChangeBaseInfo(EModifyType.FreeAdd, isOpen)).catch(() => this.showDoor());
    });
    btnRefuse.on('click', () => void spend(btnRefuse, () => re.sendGuildProcessApply(net.CmdApplyAction.REJECT_ALL)));
    this.showDoor();
    void this.load();
  }

  /** Whoever is let in joins the members, so they must be there. */
  private async load() {
    if (!GuildProxy.re.getMemberInfos()) await GuildProxy.re.sendGuildMemberList();
    await GuildProxy.re.sendGuildApplyList();
  }

  private showDoor() {
    if (!this.view.destroyed) this.view.check.selected = !!GuildProxy.re.getGuildInfoVO()?.autoApply;
  }

  private show() {
    const { list, lblNone } = this.view;
    const applies = GuildProxy.re.getApplies();
    this.showDoor();
    list.array = applies;
    lblNone.visible = !applies.length;
    fitList(this.view, list, lowest);
  }
}
