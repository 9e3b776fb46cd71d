import { tran } from '#frame/texts/translate';
import { MiscUtil } from '#frame/util/MiscUtil';
import { C_Player } from '#player/player/PlayerVO';
import { net } from '#protocol';

const withdrawn = '该消息已被撤回';
const ownWithdrawn = '该消息存在敏感信息，已被撤回';

/** A message of any channel. Without a sender the server has written it. Times are the server's, in ms. */
export class ChatVO {
  sender: net.CmdChatPlayer | null = null;
  channel: net.ChatChannel = net.ChatChannel.World;
  type: net.ChatType = net.ChatType.NormalMsg;
  sendTime = 0;
  data = '';
  isRead = false;
  jsonString = '';
  uuid = '';
  i18nMsg: net.CmdI18nVO | null = null;
  revocation = false;

  static create(source: Partial<net.CmdChatVO>): ChatVO {
    const chat = MiscUtil.mergeSrc(new ChatVO(), source);
    // Who shows the message may withdraw it, which must not change the record of whoever else holds it.
    if (chat.i18nMsg) chat.i18nMsg = { ...chat.i18nMsg };
    return chat;
  }

  get isMy(): boolean {
    return !!this.sender && this.sender.playerId === C_Player.playerId;
  }

  setRevocation(flag: boolean) {
    this.revocation = flag;
    if (!this.sender) return;
    this.i18nMsg = { refId: 0, content: tran(this.isMy ? ownWithdrawn : withdrawn), params: [] };
  }
}
