import type { CmdCode } from '#net/CmdCode';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    /** All activities have come. Only told as a plain event. */
    [CmdCode.GetDynamicActivityInfo]: undefined;
    /** One has come, has changed or is gone. */
    DActivityUpdate: { id: string; type: number; isAdd: boolean };
    /** One has ended, or is shown no longer: its kind; the notification's type is its id. */
    DActivityEnd: number;
    DActivityClose: number;
  }
}
