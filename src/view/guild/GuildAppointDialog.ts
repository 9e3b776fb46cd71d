import type { Button } from '#engine/controls/Button';
import type { Node } from '#engine/Node';
import { GuildMemberEvent } from '#frame/texts/captions';
import { tran } from '#frame/texts/translate';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { EMemberEvent } from '#guild/guild/enums';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { ServersVO } from '#login/account/ServersVO';
import { mui } from '#mui';
import { net } from '#protocol';
import { FriendProxy } from '#social/friend/FriendProxy';
import { FriendUtil } from '#social/friend/FriendUtil';

const { PRESIDENT, VICE_PRESIDENT, ELITE } = net.CmdMemberType;
const { VicePresident, Demotion, AddFriends, KickGuild, Abdication } = EMemberEvent;
/** Above and below the entries together. */
const rim = 40;

/** What the player may do with another member. Whatever he taps, the page hides it again. */
export class GuildAppointDialog extends mui.ui.guild.GuildAppointDialogUI {
  private member!: net.CmdGuildPlayerInfo;

  constructor() {
    super();
    this.list.renderHandler = (cell: Node, index) => this.showEntry(cell.findNode('btn') as Button, index);
  }

  show(member: net.CmdGuildPlayerInfo) {
    this.member = member;
    const entries = entriesFor(member);
    const { list } = this;
    const entryHeight = 54;
    list.height = entries.length * entryHeight + (entries.length - 1) * list.spaceY;
    list.array = entries;
    this.height = list.height + rim;
    this.visible = entries.length > 0;
  }

  private showEntry(button: Button, index: number) {
    const entry: EMemberEvent = this.list.getItem(index);
    const places = GuildProxy.re.getGuildInfoVO()?.getLastVicePresident() ?? 0;
    const label = tran(GuildMemberEvent[entry]) + (entry === VicePresident ? `(${places})` : '');
    button.label = label;
    button.labelSize = label.length > 5 ? 20 : 24;
    button.offAll('click');
    button.on('click', () => this.act(entry));
  }

  private act(entry: EMemberEvent) {
    const { re } = GuildProxy;
    const { baseInfo } = this.member;
    const { playerId, playerName } = baseInfo;
    const ask = (content: string, request: () => Promise<void>) =>
      UIUtil.showGameTips({ content, confirmCb: () => void request() });
    switch (entry) {
      case VicePresident: {
        const limit = re.getGuildInfoVO()?.getGuildLevelRef()?.vicePresidentLimit ?? 0;
        const current = re.getCurPositionTimes(VICE_PRESIDENT);
        if (limit <= current) return UIUtil.showTips('职位数量不足');
        const question = '是否任命[{0}]为副船长？\n当前副船长数量: {1}/{2}';
        return ask(StrUtil.format(question, playerName, current, limit), () =>
          re.sendGuildNominate(playerId, VICE_PRESIDENT),
        );
      }
      case Demotion:
        return ask(StrUtil.format('是否解除[{0}]的副船长职位？', playerName), () =>
          re.sendGuildNominate(playerId, ELITE),
        );
      case AddFriends:
        return void FriendProxy.re.sendFriendApply([FriendUtil.toPlayerServer3(baseInfo)]);
      case KickGuild:
        return ask(StrUtil.format('是否将[{0}]踢出船团？', playerName), () => re.sendGuildKickMember(playerId));
      case Abdication:
        return ask(StrUtil.format('是否禅让船长之位给[{0}]', playerName), () =>
          re.sendGuildNominate(playerId, PRESIDENT),
        );
    }
  }
}

function entriesFor({ baseInfo, type }: net.CmdGuildPlayerInfo): EMemberEvent[] {
  const { re } = GuildProxy;
  if (!re.isHaveGuild()) return [];
  const isNear = baseInfo.serverId === ServersVO.curServer?.getId();
  const friendly = isNear && !FriendProxy.re.checkIsMyFriends(baseInfo.playerId) ? [AddFriends] : [];
  if (re.isPresident())
    return type === VICE_PRESIDENT
      ? [Demotion, ...friendly, Abdication]
      : [VicePresident, ...friendly, KickGuild, Abdication];
  return re.isVicePresident() && type !== PRESIDENT ? [...friendly, KickGuild] : friendly;
}
