import type { CmdCode } from '#net/CmdCode';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.GuildChallengeInfo]: undefined;
    [CmdCode.GuildChallengeEnter]: undefined;
    [CmdCode.GuildChallengeLeave]: undefined;
    /** Whether it can be fought may have changed. */
    [CmdCode.GuildChallengeStatusBc]: undefined;
    [CmdCode.GuildChallengeAddBuffInfo]: undefined;
    [CmdCode.GuildChallengeAddBuff]: undefined;
    [CmdCode.GuildChallengeRankInfo]: undefined;
    [CmdCode.GuildChallengeRankInfoBc]: undefined;
    [CmdCode.GuildChallengeBuffInfoBc]: undefined;
    /** It is over for today. */
    GuildChallengeEnd: undefined;
  }
}
