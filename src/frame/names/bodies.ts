import type { Node } from '#engine/Node';
import type { CmdCode } from '#net/CmdCode';
import type { EFnId } from '../enums/EFnId';
import type { ELimitTimeGiftCondType } from '../enums/shared';
import type { JumpDataOf } from '../JumpData';
import type { JumpFnVO } from '../JumpFnVO';
import type { BaseMediator } from '../window/BaseMediator';
import type { NotifyNameKey } from './NotifyName';
import type { CloseName } from './openNames';

type Jumps = { [F in EFnId as `OpenView_${F}`]: JumpFnVO<JumpDataOf<F>> } & Record<CloseName, JumpFnVO>;

/**
 * What the frame's own notifications carry. A feature tells the bodies of its names in its own folder, in the same way;
 * a name of `NotifyName` that nobody has told carries nothing. Command codes are names only when told: a proxy that announces a reply or
 * a push under its code declares it with `[CmdCode.ItemExpBookBc]: undefined`.
 */
declare module '#mvc/bodies' {
  interface KnownNames extends Record<NotifyNameKey, unknown> {}

  interface NotificationBodies extends Jumps {
    /** The key of what was saved. */
    [CmdCode.PlayerAppendInfoSave]: string;
    [CmdCode.PlayerDoneInfoSave]: number;

    /** The reason to tell the player, if there is one. */
    GameLogout: string | undefined;
    /** The server's error code; the type is the text to show. */
    NetError: number;
    JumpEvent: JumpFnVO;
    /** How far the login's progress bar moves on, in percent. */
    LoadingProgress: number;
    /** What to report: 2 role made, 3 game entered, 4 level changed, 5 about to leave. */
    SDK_Submit_Player_Data: number;
    /** What was tapped; nothing beside everything. */
    GlobalClick: Node | null;
    /** A window that tells of it. */
    MediatorOpen: BaseMediator;
    MediatorClose: BaseMediator;
    /** The window that is on top again. */
    ReActiveView: BaseMediator;
    /** Shows or hides the point of the path that is the type. */
    CheckRPToggle: boolean;
    /** A part of the main screen that is done with. */
    MainViewDestroyDynamicUI: string;
    /** A picture to pay by: PNG data as base64. */
    SDK_QrCode_Pay: string;
    /** What has happened that calls for a gift. */
    LimitTimeGiftActive: ELimitTimeGiftCondType;
  }
}
