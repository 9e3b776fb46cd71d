/*
 * Declares that the world level push carries no body.
 */
import type { CmdCode } from '#net/CmdCode';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.WorldLvBc]: undefined;
  }
}
