import { MiscUtil } from '#frame/util/MiscUtil';
import { ServersVO } from '#login/account/ServersVO';
import { C_Player } from '#player/player/PlayerVO';
import { net } from '#protocol';
import { ChatProxy } from './ChatProxy';
import { ChatVO } from './ChatVO';

/** Somebody with whom the player talks in private. What has been said stands in the proxy. */
export class PrivateChatTabVO {
  playerId = 0;
  playerName = '';
  /** Messages of his that have not been read. */
  notReadCount = 0;
  lastMsg: net.CmdPrivateChatInfo | null = null;
  lastSendTime = 0;
  vipLevel = 0;
  level = 0;
  personality: net.CmdPersonalityVO | null = null;
  gender: net.CmdGenderEnum | null = null;
  serverId = 0;

  static create(source: Partial<net.CmdPrivateChatTab>): PrivateChatTabVO {
    return new PrivateChatTabVO().take(source);
  }

  take(source: Partial<net.CmdPrivateChatTab>): this {
    return MiscUtil.mergeSrc(this, source);
  }

  getVOs(): readonly ChatVO[] {
    return ChatProxy.re.getPrivateChatVOs(this.playerId);
  }

  /** A new message. While the talk is open it is read at once. `isCounted` when the server's count has it already. */
  setChat(message: Partial<net.CmdChatVO>, isCounted = false) {
    const { re } = ChatProxy;
    if (re.curPrivate?.playerId === this.playerId) re.sendReadPrivateChat([this.playerId]);
    else if (!isCounted) this.notReadCount++;
    re.setPrivateChatVOs(ChatVO.create(message), this.playerId);
  }

  /** The whole talk, as the server keeps it. */
  setChatVOs({ privateChatInfos, targetChatPlayer }: net.CmdGetPrivateChatInfoRspMsg): ChatVO[] {
    return privateChatInfos.map(info => this.setChatVO(info, targetChatPlayer));
  }

  setChatVO(
    { playerId, sendTime, uuid, i18nMsg, revocation }: net.CmdPrivateChatInfo,
    partner: net.CmdChatPlayer,
  ): ChatVO {
    return ChatVO.create({
      sender: playerId === C_Player.playerId ? ownRecord() : partner,
      channel: net.ChatChannel.Private,
      type: net.ChatType.NormalMsg,
      isRead: true,
      sendTime,
      uuid,
      i18nMsg,
      revocation,
    });
  }
}

function ownRecord(): net.CmdChatPlayer {
  const server = ServersVO.curServer;
  return { ...C_Player.toChatPlayer(), serverName: server?.getName() ?? '', serverId: server?.getId() ?? 0 };
}
