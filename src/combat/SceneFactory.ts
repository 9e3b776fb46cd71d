import { grouped } from '#frame/containers/arrays';
import { MonsterRefMgr } from '#frame/tables/MonsterRefMgr';
import { TimeUtil } from '#frame/util/TimeUtil';
import type { net } from '#protocol';
import { cast } from '#world/cast';
import { MapFacade } from '#world/facade/MapFacade';
import type { InsType } from '#world/IScene';
import type { MapView } from '#world/map/MapView';
import { MapGroupData } from '#world/path/MapGroupData';
import { Scene } from '#world/scene/Scene';
import { ScenePos } from '#world/scene/ScenePos';
import { SceneProxy } from '#world/scene/SceneProxy';
import { SceneRefMgr } from '#world/scene/SceneRefMgr';
import type { RefreshMonsterRef } from '#world/scene/sceneRefs';
import type { Sprite } from './actor/Sprite';
import { EActorState, ESpriteType } from './enums';
import { createInsMonster, createInsSprite } from './insSprites';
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
    addPeople(scene, view);
    return scene;
  }

  /** A scene of an instance: fighters and things are those whom the server names. Its map must be there. */
  static createInsScene(sceneId: number, records: readonly net.SpriteVO[], insType: InsType): Scene | null {
    const ref = SceneRefMgr.it.getSceneRef(sceneId);
    const view = ref && MapFacade.it.getMapView(ref.mapId);
    if (!view) return null;
    const scene = new Scene(sceneId);
    const { context } = scene;
    context.insType = insType;
    const things = grouped(view.createObjSprites(), ({ refId }) => Number(refId));
    const now = TimeUtil.serverTime;
    let [monsters, bosses] = [0, 0];
    for (const record of records) {
      const sprite = createInsSprite(record, now, things);
      if (!sprite) continue;
      if (record.campId) sprite.camp = record.campId;
      put(sprite, scene);
      if (sprite.type === ESpriteType.Monster) monsters++;
      if (sprite.isBoss) bosses++;
      if (sprite.isBoss) context.allBoss.set(sprite.getID(), sprite);
      if (sprite.type === ESpriteType.Loot) context.addLootTotalNum(sprite.id);
    }
    context.setMonsterNum(monsters, bosses);
    addPeople(scene, view);
    return scene;
  }

  /** One more, in a scene of whatever kind. */
  static addInsMonster(scene: Scene, record: net.SpriteVO): Sprite | null {
    const monster = createInsMonster(record);
    if (!monster) return null;
    if (record.campId) monster.camp = record.campId;
    put(monster, scene);
    return monster;
  }
}

/** Onto his place. Who has no life left lies there. */
function put(sprite: Sprite, scene: Scene) {
  const { birthPos } = sprite;
  if (birthPos) sprite.setPos(birthPos.x, birthPos.y);
  sprite.enterScene(scene);
  sprite.addToMap();
  sprite.changeState(sprite.hpInfo?.isDead() === false ? EActorState.Idle : EActorState.Dead);
  sprite.changeVisible();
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
    const fell = SceneProxy.re.bossFellAt(scene.ref.refId, ref.refId);
    if (fell + monster.rebirthInterval > TimeUtil.serverTime) waitForRebirth(monster, scene, fell);
    else put(monster, scene);
    monster.setHideAndStop(MapGroupData.it.isFoggy(place.x, place.y)); // until it clears
  }
}

/** He fell before this scene was loaded. */
function waitForRebirth(monster: Sprite, scene: Scene, lastDeadTime: number) {
  if (monster.context) Object.assign(monster.context, { canTimeRebirth: scene.canTimeRebirth, lastDeadTime });
  scene.enterRebirth(monster);
}

/** Those of the tables. */
function addPeople(scene: Scene, { mapRoot, mapData }: MapView) {
  const { refId, monsterPosition } = scene.ref;
  for (const ref of SceneRefMgr.it.getNpcRefs(refId)) {
    const npc = SceneProxy.re.showNpc(ref) ? cast.createNpc(ref) : null;
    if (!npc) continue;
    const mark = monsterPosition === 1 ? mapData.npcPosMap.get(String(ref.mapIndex)) : null;
    npc.position.set(mapRoot.x + (mark?.x ?? npc.x), mapRoot.y + (mark?.y ?? npc.y));
    npc.zOrder = npc.y;
    MapFacade.it.objLayer?.addChild(npc);
    scene.npcList.push(npc);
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
    put(loot, scene);
    loot.setHideAndStop(MapGroupData.it.isFoggy(x, y));
  }
}
