import type { CmdCode } from '#net/CmdCode';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    /** A reward is taken. */
    [CmdCode.RewardFirstCharge]: undefined;
  }
}
