import type { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import type { WorldBossVO } from './WorldBossVO';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    /** All bosses, or those of one kind, are up to date. */
    [CmdCode.WorldBossInfo]: undefined;
    [CmdCode.WorldBossLeave]: undefined;
    [CmdCode.WorldBossEndBc]: net.CmdWorldBossEndBC;
    /** Who has struck last blows. */
    [CmdCode.WorldBossRecord]: net.CmdBossRecordVO[];
    /** The server has told of one. */
    [CmdCode.WorldBossChangeBc]: WorldBossVO;
    /** One is back. */
    MapWorldBossRebirth: WorldBossVO;
    /** Whoever fights may also fight who is near. */
    MapWorldBossNearest: undefined;
  }
}
