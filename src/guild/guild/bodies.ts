import type { CmdCode } from '#net/CmdCode';
import type { net, Replies } from '#protocol';
import type { EModifyType } from './enums';
import type { GuildBadgeRef } from './guildRefs';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.GuildInfoList]: Replies['2900'];
    /** The guild that was chosen; nothing when the server picks one. */
    [CmdCode.GuildApply]: number | undefined;
    [CmdCode.GuildCancelApply]: number;
    [CmdCode.GuildSearch]: net.CmdGuildBaseVO[];
    [CmdCode.GuildCreate]: undefined;
    [CmdCode.GuildInfo]: undefined;
    [CmdCode.GuildJoinBc]: undefined;
    /** The player has no guild any more, for whatever reason. */
    [CmdCode.GuildExit]: undefined;
    /** Another member has left. */
    [CmdCode.GuildExitBc]: undefined;
    [CmdCode.GuildKickMember]: undefined;
    [CmdCode.GuildMemberList]: undefined;
    [CmdCode.GuildNominate]: undefined;
    /** The player has another role. */
    [CmdCode.GuildMemberTypeBc]: undefined;
    [CmdCode.GuildChangeBaseInfo]: { type: EModifyType; param: string };
    [CmdCode.GuildChangeBaseInfoBc]: undefined;
    [CmdCode.GuildApplyList]: undefined;
    [CmdCode.GuildApplyBc]: undefined;
    [CmdCode.GuildProcessApply]: net.CmdApplyAction;
    [CmdCode.GuildConstructInfo]: undefined;
    /** The way of giving, and the chest. */
    [CmdCode.GuildConstruct]: number;
    [CmdCode.GuildConstructBoxReward]: number;
    [CmdCode.GuildSkillList]: undefined;
    [CmdCode.GuildSkillLevelUp]: number;
    [CmdCode.GuildLogInfo]: net.CmdGuildLog[];
    [CmdCode.GuildSendRecruitBroadcast]: undefined;
    /** These two also lead into the place, and out of it. */
    [CmdCode.GuildEnterScene]: undefined;
    [CmdCode.GuildLeaveScene]: undefined;
    [CmdCode.GuildBossEnter]: undefined;
    [CmdCode.GuildBossLeave]: undefined;
    [CmdCode.GuildBossSummon]: undefined;
    [CmdCode.GuildBossInfo]: undefined;
    [CmdCode.GuildBossStatusBc]: undefined;
    [CmdCode.GuildBossEndBc]: net.CmdGuildBossEndBC;

    GuildFoundDialog: undefined;
    /** The two halves of a flag that a new guild is to have. */
    GuildChangeIcon: { badgeRef: GuildBadgeRef; baseMapRef: GuildBadgeRef };
    /** Somebody's menu is asked for, at a place of the stage. */
    GuildMemberEvent: { point: { x: number; y: number }; info: net.CmdGuildPlayerInfo };
    /** The boss can be fought. */
    GuildBossTips: undefined;
  }
}
