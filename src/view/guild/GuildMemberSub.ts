import type { List } from '#engine/controls/List';
import { UIUtil } from '#frame/ui/UIUtil';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { FadingSub } from './FadingSub';
import { GuildAppointDialog } from './GuildAppointDialog';
import { GuildMemberItem } from './GuildMemberItem';

const { ALLOW, ALLOW_ALL } = net.CmdApplyAction;
const menuLeft = 454;

/** Who belongs to the guild, and a menu on each. */
export class GuildMemberSub extends FadingSub<mui.ui.guild.GuildMemberSubUI> {
  static readonly NAME = 'GuildMemberSub';

  private menu: GuildAppointDialog | null = null;

  init() {
    this.viewComponent = new mui.ui.guild.GuildMemberSubUI();
  }

  protected get list(): List {
    return this.view.list;
  }

  protected override reactions(): Reactions {
    const show = () => this.show();
    const { re } = GuildProxy;
    return {
      [CmdCode.GuildMemberList]: show,
      [CmdCode.GuildKickMember]: show,
      [CmdCode.GuildNominate]: show,
      [CmdCode.GuildExitBc]: show,
      [CmdCode.GuildMemberTypeBc]: () => void re.sendGuildMemberList(),
      [CmdCode.GuildProcessApply]: action => (action === ALLOW || action === ALLOW_ALL) && show(),
      // Somebody has come whom another one has let in.
      [CmdCode.GuildChangeBaseInfoBc]: () => {
        const known = re.getMemberInfos()?.length;
        if (known && known !== re.getGuildInfoVO()?.memberCount) void re.sendGuildMemberList();
      },
      GuildMemberEvent: ({ point, info }) => this.openMenu(point, info),
    };
  }

  onInitUI() {
    const { list } = this.view;
    list.itemRender = GuildMemberItem;
    list.renderHandler = (cell: GuildMemberItem, index) => cell.updateItem(list.getItem(index));
    this.view.on('click', this.hideMenu, this);
    void GuildProxy.re.sendGuildMemberList();
  }

  private show() {
    this.hideMenu();
    this.showRows(GuildProxy.re.getMemberInfos() ?? []);
    UIUtil.addListArrow(this.list);
  }

  private openMenu(point: { x: number; y: number }, info: net.CmdGuildPlayerInfo) {
    this.menu ??= this.view.addChild(new GuildAppointDialog());
    this.menu.show(info);
    const { y } = this.view.toLocal(point);
    this.menu.position.set(menuLeft, Math.min(y, this.view.height - this.menu.height)); // it stays on the page
  }

  private hideMenu() {
    if (this.menu) this.menu.visible = false;
  }
}
