import type { CmdCode } from '#net/CmdCode';
import type { GeneralVO } from './GeneralVO';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    /** Opens the window of a hero, by his id. */
    GeneralRole: number;
    /** That window shows another hero now. */
    GeneralSwitch: undefined;
    /** Somebody has joined the crew: his id. */
    LotteryGetPlayerDebris: number;

    /** The heroes that are other than before. */
    [CmdCode.GeneralUpdateBc]: GeneralVO[];
    [CmdCode.GeneralFight]: GeneralVO[];
    [CmdCode.GeneralDown]: GeneralVO[];
    /** Ids of those who have joined. */
    [CmdCode.GeneralActiveBc]: number[];
    [CmdCode.GeneralList]: undefined;
    [CmdCode.GeneralUpgradeLevel]: undefined;
    [CmdCode.GeneralStar]: undefined;
    /** The place in the line-up that has opened. */
    [CmdCode.GeneralActiveFight]: undefined;
    [CmdCode.GeneralDevilFruitList]: undefined;
    [CmdCode.GeneralDevilFruitDress]: undefined;
    [CmdCode.GeneralDevilFruitUndress]: undefined;
    [CmdCode.GeneralDevilFruitUnlock]: undefined;
    [CmdCode.GeneralSwitchEquipType]: undefined;
  }
}
