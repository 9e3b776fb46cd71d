import type { CmdCode } from '#net/CmdCode';
import type { FnVO } from './FnVO';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    /** The server has opened a function, and the player may use it. */
    FnOpen: FnVO;
    /** Which rewards for new functions are taken. */
    [CmdCode.FuncPreview]: undefined;
    /** Announcements of new functions are due. */
    FnTipsOpen: undefined;
    /** The function whose activity begins soon, or has ended. */
    ActivityStartCD: number;
    ActivityEnd: number;
    /** A row of `ActivityQuickOpen` to remind of. */
    LoginDialogShow: number;
  }
}
