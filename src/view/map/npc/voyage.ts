import { ActorManager } from '#combat/ActorManager';
import { clock } from '#engine/clock';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { GameSetting } from '#frame/settings/GameSetting';
import { ViewMgr } from '#frame/window/ViewMgr';
import { MapFacade } from '#world/facade/MapFacade';
import { AutoPathMgr } from '#world/path/AutoPathMgr';
import { SceneMgr } from '#world/scene/SceneMgr';
import { SceneRefMgr } from '#world/scene/SceneRefMgr';
import { SceneTransferArg } from '#world/scene/SceneTransferArg';
import type { NpcRef } from '#world/scene/sceneRefs';
import { SceneShip } from './SceneShip';

const lookInterval = 500;

/**
 * The squad crosses the sea by ship, hidden below deck. Without a way, or when something stops the ship, it is there at
 * once: nobody is left at sea behind a locked screen.
 */
export const voyage = {
  createShip(npcId: number) {
    const facade = MapFacade.it;
    const ref = SceneRefMgr.it.getNpcRef(npcId);
    if (facade.ship || !facade.objLayer || !ref) return;
    const { x, y } = SceneTransferArg.mapPos2worldPos(ref.sceneId, ref.shipStart);
    const target = SceneTransferArg.mapPos2worldPos(Number(ref.data), ref.shipEnd);
    if (AutoPathMgr.it.isAutoPath) AutoPathMgr.it.stop();
    const path = facade.findPathPos({ x, y }, target, false);
    if (!path.length) return arrive(ref);
    showSquad(false);
    const ship = new SceneShip();
    facade.ship = ship;
    facade.updateActorPoint(x, y);
    facade.objLayer.addChild(ship);
    GameSetting.isGameStop = true;
    SceneMgr.it.curSceneObj?.whenSceneChange();
    ViewMgr.it.enableLock(true);
    AutoPathMgr.it.findPathMoveTo(Number(ref.data), target, () => voyage.clearShip(ref), false, path);
    clock.loop(lookInterval, voyage, voyage.look, ref);
  },

  /** Whoever has stopped the ship has not told it. */
  look(ref: NpcRef) {
    if (!AutoPathMgr.it.isAutoPath || !MapFacade.it.objLayer) voyage.clearShip(ref);
  },

  clearShip(ref: NpcRef) {
    clock.clear(voyage, voyage.look);
    const facade = MapFacade.it;
    const { ship } = facade;
    if (!ship) return;
    facade.ship = null;
    if (!ship.destroyed) ship.destroy();
    ViewMgr.it.enableLock(false);
    GameSetting.isGameStop = false;
    if (!facade.objLayer) return; // the whole map has gone
    showSquad(true);
    arrive(ref);
  },
};

function arrive(ref: NpcRef) {
  const transfer = SceneTransferArg.argSceneId(Number(ref.data));
  transfer.isAni = false;
  AppFacade.it.sendNotification(NotifyName.MapTransfer, transfer);
}

function showSquad(visible: boolean) {
  ActorManager.it.showOrHiddenPlay(visible);
  const display = ActorManager.it.getCurPetSprites()?.display;
  if (display) display.visible = visible;
}
