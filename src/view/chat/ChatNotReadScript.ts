import { callSeldom } from '#engine/callSeldom';
import { clock } from '#engine/clock';
import type { Label } from '#engine/text/Label';
import { SMediator } from '#frame/window/SMediator';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { ChatProxy } from '#social/chat/ChatProxy';

const { ChatChannel } = net;
const most = 99;
const pause = 400;

/**
 * How much has not been read: of one channel, of several together, of the talk with one player, or of all when nothing is
 * said. It sits on the badge, whose number is `lblCount`.
 */
export class ChatNotReadScript extends SMediator {
  static override readonly NAME = '#ChatNotReadScript';

  channel: net.ChatChannel | null = null;
  pvpChannel: readonly net.ChatChannel[] | null = null;
  playerId = 0;

  protected override reactions(): Reactions {
    const flush = () => this.flush();
    return {
      [CmdCode.GetChat]: flush,
      [CmdCode.ChatBc]: () => callSeldom(pause, this, this.flush), // many may come at once
      [CmdCode.GetPrivateChatTab]: flush,
      [CmdCode.ReadPrivateChat]: flush,
      [CmdCode.SetChatRead]: flush,
    };
  }

  flush() {
    const count = this.pvpChannel
      ? this.pvpChannel.reduce((sum, channel) => sum + ChatProxy.re.getChannelNotRead(channel), 0)
      : this.count;
    this.owner.visible = count > 0;
    const label = this.owner.getNodeByName('lblCount') as Label | null;
    if (label) label.text = String(Math.min(count, most));
  }

  private get count(): number {
    const { re } = ChatProxy;
    if (this.channel === null) return re.getNotReadCount();
    if (this.channel === ChatChannel.Private && this.playerId) return re.getPrivateNotRead(this.playerId);
    return re.getChannelNotRead(this.channel);
  }

  protected override onDestroy() {
    clock.clearAll(this);
    this.channel = this.pvpChannel = null;
    this.playerId = 0;
    super.onDestroy();
  }
}
