import { MonsterRefMgr } from '#frame/tables/MonsterRefMgr';
import { TimeUtil } from '#frame/util/TimeUtil';
import { MapFacade } from '#world/facade/MapFacade';
import type { MapView } from '#world/map/MapView';
import { Scene } from '#world/scene/Scene';
import { ScenePos } from '#world/scene/ScenePos';
import { SceneRefMgr } from '#world/scene/SceneRefMgr';
import type { RefreshMonsterRef } from '#world/scene/sceneRefs';
import { EActorState } from './enums';
import { RpgUtil } from './RpgUtil';
import { SpriteFactory } from './SpriteFactory';

/** Fills scenes from the tables and from what stands on their maps. */
export class SceneFactory {
  /** A scene of the open world; null while its map is not there. */
  static createScene(sceneId: number): Scene | null {
    const ref = SceneRefMgr.it.getSceneRef(sceneId);
    const view = ref && MapFacade.it.getMapView(ref.mapId);
    if (!view) return null;
    const scene = new Scene(sceneId);
    for (const id of SceneRefMgr.it.getRefreshRefIds(sceneId)) {
      const refresh = SceneRefMgr.it.getRefreshRef(id);
      if (refresh) addMonsters(scene, refresh, view);
    }
    addThings(scene, view);
    return scene;
  }
}

function addMonsters(scene: Scene, refresh: RefreshMonsterRef, { mapRoot, mapData }: MapView) {
  const ref = MonsterRefMgr.it.getMonsterRef(refresh.monsterId);
  if (!ref) return;
  const mark = scene.ref.monsterPosition === 1 ? mapData.monsterPosMap.get(String(refresh.mapIndex)) : null;
  const x = mapRoot.x + (mark?.x || refresh.posX);
  const y = mapRoot.y + (mark?.y || refresh.posY);
  for (let count = 0; count < refresh.count; count++) {
    const place = RpgUtil.generateRandomPoint(scene.ref.refId, x, y, refresh.radius);
    if (!place) continue;
    const monster = SpriteFactory.createMonster(ref, new ScenePos(place.x, place.y));
    monster.setPos(place.x, place.y);
    monster.enterScene(scene);
    monster.addToMap();
    monster.changeState(EActorState.Idle);
    monster.changeVisible();
  }
}

/** Trees to fell and rocks to mine. */
function addThings(scene: Scene, view: MapView) {
  const now = TimeUtil.serverTime;
  for (const thing of view.createObjSprites()) {
    const { x, y } = thing;
    const lootable = MapFacade.it.worldXyMovable(x, y, scene.ref.refId);
    const loot = SpriteFactory.createLoot(Number(thing.refId), new ScenePos(x, y), now, lootable);
    if (!loot) {
      MapFacade.it.objLayer?.addChild(thing); // it can still be looked at
      continue;
    }
    loot.objSprite = thing;
    loot.setPos(x, y);
    loot.enterScene(scene);
    loot.changeState(EActorState.Idle);
    loot.addToMap();
    loot.changeVisible();
  }
}
