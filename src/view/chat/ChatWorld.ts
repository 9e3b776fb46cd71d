import { tran } from '#frame/texts/translate';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { TeamProxy } from '#guild/team/TeamProxy';
import { mui } from '#mui';
import { net } from '#protocol';
import { ChatItem } from './ChatItem';
import { ChatSystem, type TalkView } from './ChatSystem';

const { ChatChannel } = net;

/** What players say on a channel, in bubbles. */
export class ChatWorld<V extends TalkView = mui.ui.chat.ChatWorldUI> extends ChatSystem<V> {
  static override readonly NAME: string = 'ChatWorld';

  protected override readonly channel: net.ChatChannel = ChatChannel.World;
  protected override readonly cell = ChatItem;

  override init() {
    this.viewComponent = new mui.ui.chat.ChatWorldUI();
  }

  protected override get silence(): string {
    if (this.channel === ChatChannel.Guild && !GuildProxy.re.isHaveGuild()) return tran('请先加入大船团');
    if (this.channel === ChatChannel.Team && !TeamProxy.re.team) return tran('请先加入战队');
    return tran('海面很安静，说句话吧');
  }
}

/** The same page for another channel. */
const pageOf = (name: string, of: net.ChatChannel) =>
  class extends ChatWorld {
    static override readonly NAME = name;
    protected override readonly channel = of;
  };

export const ChatWorldKF = pageOf('ChatWorldKF', ChatChannel.KuaFuChat);
export const ChatGuild = pageOf('ChatGuild', ChatChannel.Guild);
export const ChatTeam = pageOf('ChatTeam', ChatChannel.Team);
export const ChatVarazizazu = pageOf('ChatVarazizazu', ChatChannel.Varazizazu);
export const ChatVarazizazuCamp = pageOf('ChatVarazizazuCamp', ChatChannel.VarazizazuCamp);
export const ChatVuzOzozuz = pageOf('ChatVuzOzozuz', ChatChannel.VuzOzozuz);
export const ChatVuzOzozuzCamp = pageOf('ChatVuzOzozuzCamp', ChatChannel.VuzOzozuzCamp);
