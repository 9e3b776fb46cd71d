import type { net } from '#protocol';
import type { SceneTransferArg } from './SceneTransferArg';
import type { SceneRegionRef } from './sceneRefs';

/** Another player's client tells whose heroes are to fight which camp. */
export interface LockCamp {
  /** Who says so. */
  s: number;
  wc: number;
  c: number;
}

/** Something that was dropped, and who dropped it where. */
export interface Drop {
  who: net.SpriteLabileVO;
  item: net.OutputVO;
}

declare module '#mvc/bodies' {
  interface NotificationBodies {
    MapTransfer: SceneTransferArg;
    /** Asks for another try; the main screen knows which journey it was. */
    MapLoadError: undefined;
    MapDropItem: Drop[];
    MapRegionUnlock: SceneRegionRef[];
    MapHeroChange: undefined;
    /** From 0 to 1. */
    MapMainResLoadPrg: number;
    MapMainResLoadPrgAuto: number;
    MapMainResLoad: undefined;
    MapEnterSafe: undefined;
    /** What the new area is (`ETileProperty`). */
    MapAreaChange: number | undefined;
    MapLockCamp: LockCamp;
    GuideNearNpc: number;
    StartJoystickAngle: undefined;
    /** Radians, 0 to the right, y downwards. */
    UpdateJoystickAngle: number;
    StopJoystickAngle: undefined;
    MapInsSetStartTime: undefined;
    MapInsSetEndTime: undefined;
    /** General ids; nothing means all of them. */
    MapActorMountChange: number[] | undefined;
    /** A place in the window. */
    MapGuideUIShow: [x: number, y: number];
    MiniMapLocationScene: { x: number; y: number };
    MiniMapOpenBuild: number;
  }
}
