import type { List } from '#engine/controls/List';
import type { View } from '#engine/scene/View';
import { mui } from '#mui';
import { net } from '#protocol';
import { ChatItem } from './ChatItem';
import { ChatSystem } from './ChatSystem';

const { ChatChannel } = net;

/** What players say on a channel, in bubbles. */
export class ChatWorld<V extends View & { listChat: List } = mui.ui.chat.ChatWorldUI> extends ChatSystem<V> {
  static override readonly NAME: string = 'ChatWorld';

  protected override readonly channel: net.ChatChannel = ChatChannel.World;
  protected override readonly cell = ChatItem;

  override init() {
    this.viewComponent = new mui.ui.chat.ChatWorldUI();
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
