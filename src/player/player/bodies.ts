import type { PlayerDescVO } from './PlayerDescVO';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    /** The server has told the level, changed or not. */
    PlayerLevel: undefined;
    /** The new level. */
    PlayerUpLevel: number;
    openFirstCharge: undefined;
    /** Somebody wants to look at another player. */
    OtherPlayerInfo: PlayerDescVO;
    /** The menu on another player: id, server, place on the stage, kind of menu. */
    PlayerBtns: [playerId: number, serverId: number, x: number, y: number, menu?: number];
  }
}
