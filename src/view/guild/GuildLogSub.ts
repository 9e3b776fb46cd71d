import type { List } from '#engine/controls/List';
import { HtmlUtil } from '#frame/ui/HtmlUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { GuildRefMgr } from '#guild/guild/GuildRefMgr';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { FadingSub } from './FadingSub';

const { GUILD_LOG_TYPE_KICK, GUILD_LOG_TYPE_LEVEL_UP } = net.CmdGuildLogType;

/** Something that has happened, and when. */
export class GuildLogItem extends mui.ui.guild.GuildLogItemUI {
  updateItem({ type, time, nickName, newLevel }: net.CmdGuildLog) {
    const template = GuildRefMgr.it.getGuildLogRef(type)?.content ?? '';
    this.lblTime.text = TimeUtil.format(time);
    if (type <= GUILD_LOG_TYPE_KICK) this.htmlDesc.innerHTML = HtmlUtil.fill(template, nickName, '');
    else this.htmlDesc.innerHTML = type === GUILD_LOG_TYPE_LEVEL_UP ? HtmlUtil.fill(template, newLevel) : '';
  }
}

/** The guild's log, the latest first. */
export class GuildLogSub extends FadingSub<mui.ui.guild.GuildLogSubUI> {
  static readonly NAME = 'GuildLogSub';

  init() {
    this.viewComponent = new mui.ui.guild.GuildLogSubUI();
  }

  protected get list(): List {
    return this.view.list;
  }

  protected override reactions(): Reactions {
    return {
      [CmdCode.GuildLogInfo]: logs => this.showRows([...logs].sort((one, other) => other.time - one.time)),
    };
  }

  onInitUI() {
    const { list } = this.view;
    list.itemRender = GuildLogItem;
    list.renderHandler = (cell: GuildLogItem, index) => cell.updateItem(list.getItem(index));
    void GuildProxy.re.sendGuildLogInfo();
  }
}
