import type { JumpFnVO } from '../JumpFnVO';
import type { NotifyNameKey } from './NotifyName';
import type { CloseName, OpenName } from './openNames';

/**
 * What the frame's own notifications carry. A feature tells the bodies of its names in its own folder, in the same way;
 * a name that nobody has told takes anything.
 */
declare module '#mvc/bodies' {
  interface NotificationBodies extends Record<NotifyNameKey, unknown> {
    // Command codes: a proxy announces its reply under the code of the request.
    [code: `${number}`]: unknown;
    // The reward dialogs also take a plain record.
    [open: OpenName]: object | undefined;
    [close: CloseName]: JumpFnVO;

    Startup: undefined;
    GameInitPre: undefined;
    /** The reason to tell the player, if there is one. */
    GameLogout: string | undefined;
    /** The server's error code; the type is the text to show. */
    NetError: number;
    JumpEvent: JumpFnVO;
    StageResize: undefined;
    /** How far the login's progress bar moves on, in percent. */
    LoadingProgress: number;
    /** What to report: 2 role made, 3 game entered, 4 level changed, 5 about to leave. */
    SDK_Submit_Player_Data: number;
    RPInit: undefined;
    RPClear: undefined;
    GuideInit: undefined;
    GuideClear: undefined;
    BattlePause: undefined;
    BattleResume: undefined;
  }
}
