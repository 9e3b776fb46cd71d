import type { CmdCode } from '#net/CmdCode';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.LotteryInfo]: undefined;
    [CmdCode.LotterySetTimes]: undefined;
    [CmdCode.LotteryStart]: undefined;
    [CmdCode.LotteryRefreshCost]: undefined;
    [CmdCode.LotteryRefresh]: undefined;
    [CmdCode.LotteryGiveUp]: undefined;
    [CmdCode.LotteryAutoConfig]: undefined;
    [CmdCode.LotteryAutoInfo]: undefined;
    [CmdCode.LotteryAutoStart]: undefined;
    /** Opens the replay of the last draw. */
    LotteryGetDebris: undefined;
    /** The server has drawn by itself: there are other heroes on the stage. */
    LotteryRefresh: undefined;
    /** An option of that kind has changed (`ELotteryAutoType`). */
    LotteryAutoRefresh: number;
  }
}
