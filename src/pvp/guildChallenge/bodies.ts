import type { CmdCode } from '#net/CmdCode';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    /** Whether it can be fought may have changed. */
    [CmdCode.GuildChallengeStatusBc]: undefined;
  }
}
