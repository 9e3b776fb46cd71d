import type { CmdCode } from './CmdCode';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    /** The hour that begins, of the server's day. */
    [CmdCode.HourRefreshBc]: number;
    [CmdCode.ServerGroup]: undefined;
    /** The activity. */
    [CmdCode.DynamicActivityServerGroup]: string;
  }
}
