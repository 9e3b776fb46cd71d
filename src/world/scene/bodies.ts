import type { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import type { BoxVO } from '../box/BoxVO';
import type { ISceneBox } from '../cast';
import type { SceneTransferArg } from './SceneTransferArg';
import type { SceneRegionRef } from './sceneRefs';

/** Another player's client tells whose heroes are to fight which camp. */
export interface LockCamp {
  /** Who says so. */
  s: number;
  wc: number;
  c: number;
}

/** Another player's client tells of a spell: who has put which buff on whom, by what, and when. */
export interface PushedBuff {
  b: number;
  f: number;
  t: number;
  s: number;
  e: number;
  at: number;
}

/** Something that was dropped, and who dropped it where. */
export interface Drop {
  who: net.SpriteLabileVO;
  item: net.OutputVO;
}

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.SceneEnter]: undefined;
    [CmdCode.SceneLeave]: undefined;
    [CmdCode.MoveSync]: undefined;
    [CmdCode.CreateSync]: undefined;
    [CmdCode.Rebirth]: undefined;
    [CmdCode.DeadSync]: undefined;
    [CmdCode.BehaviorPush]: undefined;
    [CmdCode.SceneAoiBc]: net.CmdSceneAoiBC;
    [CmdCode.DamageBc]: net.CmdDamageBC;
    [CmdCode.RebirthBc]: net.CmdRebirthBC;
    [CmdCode.HatredInfo]: net.CmdHatredVO[];
    [CmdCode.SceneNpcUnlock]: undefined;
    [CmdCode.SceneNpcUnlockBc]: undefined;
    /** The instance that somebody on the map leads to. */
    [CmdCode.SceneNpcEnterIns]: net.CmdInsData;

    MapTransfer: SceneTransferArg;
    /** Who has died, by his id in the scene. */
    MapActorDead: number;
    /** The tile whose picture is there. */
    MapTileLoaded: number;
    MapSceneBoxNew: BoxVO[];
    /** By their own numbers. */
    MapSceneBoxDel: number[];
    /** One to be pointed at. */
    MapSceneBoxTips: ISceneBox;
    /** Asks for another try; the main screen knows which journey it was. */
    MapLoadError: undefined;
    MapDropItem: Drop[];
    MapRegionUnlock: SceneRegionRef[];
    /** From 0 to 1. */
    MapMainResLoadPrg: number;
    MapMainResLoadPrgAuto: number;
    /** What the new area is (`ETileProperty`). */
    MapAreaChange: number | undefined;
    MapLockCamp: LockCamp;
    AddBuffBhv: PushedBuff;
    GuideNearNpc: number;
    /** Radians, 0 to the right, y downwards. */
    UpdateJoystickAngle: number;
    /** General ids; nothing means all of them. */
    MapActorMountChange: number[] | undefined;
    /** A place in the window. */
    MapGuideUIShow: [x: number, y: number];
    MiniMapLocationScene: { x: number; y: number };
    MiniMapOpenBuild: number;
  }
}
