import type { EPersonalityType } from '#frame/enums/shared';
import type { CmdCode } from '#net/CmdCode';
import type { PlayerDescVO } from './PlayerDescVO';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    /** The server has told the level, changed or not. */
    PlayerLevel: undefined;
    /** The new level. */
    PlayerUpLevel: number;
    /** The player's own record has changed. */
    [CmdCode.PlayerAttrChangeBc]: undefined;
    [CmdCode.PlayerInfoBc]: undefined;
    [CmdCode.PlayerChangeName]: undefined;
    [CmdCode.PlayerUseCdKey]: undefined;
    [CmdCode.PlayerWx2AppRewardGet]: undefined;
    [CmdCode.OtherPlayerInfo]: PlayerDescVO | null;
    /** What kind of thing the player wears another of. */
    [CmdCode.PersonalityUse]: EPersonalityType;
    [CmdCode.PersonalityActive]: undefined;
    [CmdCode.PersonalityChangeBc]: undefined;
    [CmdCode.PersonalityActiveBc]: undefined;
    /** Somebody wants to look at another player. */
    OtherPlayerInfo: PlayerDescVO;
    /** The menu on another player: id, server, place on the stage, kind of menu. */
    PlayerBtns: [playerId: number, serverId: number, x: number, y: number, menu?: number];
  }
}
