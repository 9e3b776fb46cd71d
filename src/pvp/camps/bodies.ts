import type { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    /** The player's records of the battles are up to date. */
    [CmdCode.VarazizazuInfo]: undefined;
    [CmdCode.VuzOzozuzInfo]: undefined;
    [CmdCode.VarazizazuHistory]: readonly net.CmdVarazizazuReport[];
    [CmdCode.VuzOzozuzHistory]: readonly net.CmdVuzOzozuzReport[];
    /** It is over: the proxy keeps the settlement. */
    [CmdCode.VarazizazuSettlementBc]: undefined;
    [CmdCode.VuzOzozuzSettlementBc]: undefined;
    /** The player has given up. */
    [CmdCode.VarazizazuLeave]: undefined;
    [CmdCode.VuzOzozuzLeave]: undefined;
    [CmdCode.Match]: undefined;
    [CmdCode.MatchBc]: undefined;
    [CmdCode.MatchCancel]: undefined;
    /** Whether he comes. */
    [CmdCode.MatchConfirm]: boolean;
  }
}
