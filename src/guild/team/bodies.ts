import type { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    /** The team, or the player's part in it, is another one. */
    [CmdCode.TeamInfo]: undefined;
    [CmdCode.TeamList]: net.CmdTeamVO[];
    [CmdCode.TeamCreate]: undefined;
    /** The player has asked a team, or has thought better of it. */
    [CmdCode.TeamApply]: undefined;
    [CmdCode.TeamApplyList]: undefined;
    [CmdCode.TeamApplyOpera]: undefined;
    [CmdCode.TeamBuildLvReward]: undefined;
    [CmdCode.TeamBossInfo]: undefined;
    [CmdCode.TeamBossLeave]: net.CmdTeamBossLeaveRspMsg;
    [CmdCode.TeamBossSettleBc]: net.CmdTeamBossSettleBC;
    [CmdCode.TeamBossReward]: undefined;
    [CmdCode.TeamBossInspire]: undefined;
    [CmdCode.TeamArenaInfo]: undefined;
    [CmdCode.TeamArenaReport]: undefined;
    [CmdCode.TeamArenaLeave]: undefined;
    [CmdCode.TeamArenaSettleBc]: net.CmdTeamArenaSettleBC;
    /** The player has fought bosses: he has less time left today. */
    TeamPlayerUpdate: undefined;
    /** The horn has died away. */
    TeamBossUpdate: undefined;
    /** The arena has come to another stage. */
    TeamArenaStage: undefined;
  }
}
