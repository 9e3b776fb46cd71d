import type { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    /** The blocked words are due. */
    LoadShieldWord: undefined;
    /** A message has been sent. */
    [CmdCode.SendChat]: undefined;
    /** A message has come, also one that still waits for its talk. */
    [CmdCode.ChatBc]: net.CmdChatVO;
    [CmdCode.GetChat]: net.ChatChannel;
    [CmdCode.GetPrivateChatTab]: undefined;
    [CmdCode.GetPrivateChatInfo]: undefined;
    [CmdCode.ReadPrivateChat]: undefined;
    /** The partner whose talk was closed. */
    [CmdCode.ClearPrivateChat]: number;
    [CmdCode.SetChatRead]: undefined;
    [CmdCode.ChatRevocationBc]: net.CmdChatRevocationBC;
    /** A face was chosen: its code. */
    ChatEmoji: string;
    ChatPrivateSelect: [playerId: number, serverId: number];
    /** The chat's window has closed. */
    ChatViewClose: undefined;
  }
}
