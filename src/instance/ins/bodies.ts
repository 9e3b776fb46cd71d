import type { Sprite } from '#combat/actor/Sprite';
import type { ESpriteType } from '#combat/enums';
import type { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import type { InsArg } from './InsArg';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.InsInfo]: undefined;
    [CmdCode.InsDataBc]: undefined;
    /** Whether the fight was won. */
    [CmdCode.InsSettlement]: boolean;
    [CmdCode.InsStart]: undefined;
    [CmdCode.InsStartBc]: undefined;
    [CmdCode.InsSwitch]: undefined;
    [CmdCode.InsPlayerDescBc]: undefined;
    [CmdCode.InsSettlementBc]: undefined;

    /** With what the instance opens. */
    MapInsOpen: InsArg;
    /** The server has let the crew in: `InsProxy.insData` says what is there. */
    MapInsEnter: undefined;
    /** It has not. */
    MapInsInitError: undefined;
    /** Until when it is counted down. */
    MapInsCDStart: number;
    /** The limit that has run out, in ms. */
    MapInsTimeEnd: number;
    /** Whether the fight was won. */
    MapInsClose: boolean | undefined;
    /** A boss on the islands is beaten, or has won. */
    MapNpcBossSettle: net.CmdInsDataBC;
    /** Who has felled the last of the crew. */
    MapFbActorAllDead: Sprite | null;
    /** Whom to attack: a monster by its number in the scene, or a player by his own. */
    MapWorldBossAtkOther: readonly [id: number, type: ESpriteType];
    /** Another player is attacked now, or nobody in particular. */
    MapActorSelect: undefined;
  }
}
