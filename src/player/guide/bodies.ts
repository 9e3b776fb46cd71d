import type { GuideGroupVO } from './GuideGroupVO';
import type { GuideVO } from './GuideVO';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    /** Targets have come or gone, as the type "true" or "false" says: the present step looks again. */
    GuideUIShow: string | readonly string[] | null;
    /** The present step is done. */
    GuideNext: GuideVO;
    /** The player has had enough of the present group. */
    GuideEnd: GuideVO | undefined;
    GuideFinish: GuideGroupVO;
    /** While a hand points, the map waits. */
    GuideStopMapTick: undefined;
  }
}
