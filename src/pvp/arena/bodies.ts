import type { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.ArenaInfo]: undefined;
    [CmdCode.ArenaMatch]: undefined;
    /** How a match has ended. */
    [CmdCode.ArenaLeave]: net.CmdArenaLeaveRspMsg;
    [CmdCode.ArenaSet]: undefined;
    [CmdCode.ArenaEnter]: undefined;
    [CmdCode.ArenaFinalRank]: undefined;
    /** The season has come to another phase, by the server's word or by its clock. */
    [CmdCode.ArenaStatueBc]: undefined;
    [CmdCode.ArenaStageReward]: undefined;
    [CmdCode.ArenaRankReward]: undefined;
    [CmdCode.ArenaFinalEndBc]: net.CmdArenaFinalEndBC;
    [CmdCode.ArenaFinalLeave]: undefined;
  }
}
