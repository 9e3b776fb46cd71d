import { EInsType } from '#combat/enums';
import { EFnId } from '#frame/enums/EFnId';
import { FunctionId } from '#frame/enums/shared';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';

const { CmdMatchType, CmdInsSettlementType, ChatChannel } = net;

/**
 * The two battles of camps are twins: one is fought for places, one for bosses. Here is all in which they differ for whoever
 * only runs them, client and server.
 */
export const campModes = {
  varazizazu: {
    name: 'Varazizazu',
    fnId: EFnId.Varazizazu,
    insType: EInsType.Varazizazu,
    functionId: FunctionId.Varazizazu,
    matchType: CmdMatchType.VARAZIZAZU,
    recordType: CmdInsSettlementType.TYPE_VARAZIZAZU,
    channels: [ChatChannel.Varazizazu, ChatChannel.VarazizazuCamp],
    codes: {
      Info: CmdCode.VarazizazuInfo,
      EnterBc: CmdCode.VarazizazuEnterBc,
      SettlementBc: CmdCode.VarazizazuSettlementBc,
      Match: CmdCode.VarazizazuMatch,
      Leave: CmdCode.VarazizazuLeave,
      Bc: CmdCode.VarazizazuBc,
      SetFight: CmdCode.VarazizazuSetFight,
      KillBc: CmdCode.VarazizazuKillBc,
      History: CmdCode.VarazizazuHistory,
      ChatInfo: CmdCode.VarazizazuChatInfo,
      SendChat: CmdCode.VarazizazuSendChat,
      ChatBc: CmdCode.VarazizazuChatBc,
      Reconnect: CmdCode.VarazizazuReconnect,
    },
  },
  vuzOzozuz: {
    name: 'VuzOzozuz',
    fnId: EFnId.VuzOzozuz,
    insType: EInsType.VuzOzozuz,
    functionId: FunctionId.VuzOzozuz,
    matchType: CmdMatchType.VUZOZOZUZ,
    recordType: CmdInsSettlementType.TYPE_VUZOZOZUZ,
    channels: [ChatChannel.VuzOzozuz, ChatChannel.VuzOzozuzCamp],
    codes: {
      Info: CmdCode.VuzOzozuzInfo,
      EnterBc: CmdCode.VuzOzozuzEnterBc,
      SettlementBc: CmdCode.VuzOzozuzSettlementBc,
      Match: CmdCode.VuzOzozuzMatch,
      Leave: CmdCode.VuzOzozuzLeave,
      Bc: CmdCode.VuzOzozuzBc,
      SetFight: CmdCode.VuzOzozuzSetFight,
      KillBc: CmdCode.VuzOzozuzKillBc,
      History: CmdCode.VuzOzozuzHistory,
      ChatInfo: CmdCode.VuzOzozuzChatInfo,
      SendChat: CmdCode.VuzOzozuzSendChat,
      ChatBc: CmdCode.VuzOzozuzChatBc,
      Reconnect: CmdCode.VuzOzozuzReconnect,
    },
  },
} as const;

export type CampModeName = keyof typeof campModes;
export type CampMode = (typeof campModes)[CampModeName];
