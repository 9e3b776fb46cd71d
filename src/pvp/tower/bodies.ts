import type { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.TowerInfo]: undefined;
    [CmdCode.TowerChangeTeam]: undefined;
    [CmdCode.TowerStart]: undefined;
    [CmdCode.TowerEnd]: [isWin: boolean, reward: readonly net.CmdItemVO[]];
    [CmdCode.TowerProcessReward]: undefined;
    [CmdCode.TowerRankReward]: undefined;
    /** The player goes back to the tower; else straight on to another floor. */
    TowerClose: boolean;
  }
}
