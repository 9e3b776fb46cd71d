import type { CmdCode } from '#net/CmdCode';
import type { GeneralVO } from './GeneralVO';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    /** The heroes that are other than before. */
    [CmdCode.GeneralUpdateBc]: GeneralVO[];
    [CmdCode.GeneralFight]: GeneralVO[];
    [CmdCode.GeneralDown]: GeneralVO[];
    /** The place in the line-up that has opened. */
    [CmdCode.GeneralActiveFight]: undefined;
  }
}
