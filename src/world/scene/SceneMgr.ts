/*
 * Drives all loaded scenes from one clock loop and ties them to the squad, the map view and the
 * server. A scene is created, entered in the map that `whereabouts` keeps, announced to the server
 * and set running; `onLoadEnd` then finds the squad its place and makes that scene the current
 * one. Each tick reaches every loaded scene, while people, chests and decoration get their turn
 * less often. Moves only raise a flag, which a separate timer turns into position messages. The
 * current scene and map are kept in `whereabouts`, so the getters here just read what is shared
 * there.
 */
import type { IOwnSprite } from '#combat/ISprite';
import { clock } from '#engine/clock';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { SceneTick, Second } from '#frame/settings/ClientConst';
import { GameSetting } from '#frame/settings/GameSetting';
import { StrUtil } from '#frame/util/StrUtil';
import { single } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import { BoxProxy } from '../box/BoxProxy';
import type { BoxVO } from '../box/BoxVO';
import { cast, type General, type ISceneNpc } from '../cast';
import { MapFacade } from '../facade/MapFacade';
import type { InsType } from '../IScene';
import { ELayerName } from '../map/mapEnums';
import { MapGroupData } from '../path/MapGroupData';
import { applyDamage } from './applyDamage';
import { bareScene } from './bareScene';
import { clearFog } from './clearFog';
import type { Scene } from './Scene';
import { ScenePos } from './ScenePos';
import { SceneProxy } from './SceneProxy';
import { SceneRefMgr } from './SceneRefMgr';
import { squad } from './squad';
import { whereabouts } from './whereabouts';

/** People and chests look at every fourth tick who is near; a part of the decoration at every second. */
const [npcTurn, thingTurn] = [4, 2];
/** Decoration is shown as far as this many windows away. */
const thingReach = 1.5;
/** The server hears of the squad's place this often, and in instances. */
const [syncInterval, fastSyncInterval] = [2 * Second, 100];
/** How many records travel in one message. */
const batch = 50;

/** The world's main loop, and the owner of all loaded scenes. */
export class SceneMgr {
  /** The journey's end nearest to the squad, as of the last `updateNearTransferId`. */
  nearTransferId = 0;
  /**
   * Both turn counters are raised before they are tested, so from -1 the first tick counts as 0
   * and does its work at once.
   */
  private tickNpcIdx = -1;
  private tickObjIdx = -1;
  private tickObjChkIdx = 0;
  private needSyncPos = false;

  static get it(): SceneMgr {
    return single(SceneMgr);
  }

  constructor() {
    whereabouts.clear();
    const { dsp } = AppFacade;
    for (const code of [CmdCode.GeneralUpdateBc, CmdCode.GeneralFight, CmdCode.GeneralDown])
      dsp.on(code, this, changed => {
        // The server is told again only if `changeHeroes` reports a change; the heroes sent are
        // those of the current scene.
        if (squad.changeHeroes(changed)) this.syncActorSprites();
      });
    dsp.on(CmdCode.DamageBc, this, applyDamage);
    // The fog has to go first: `wakeUp` asks for each sprite whether its place is still foggy.
    dsp.on(NotifyName.MapRegionUnlock, this, regions => {
      clearFog(regions);
      this.wakeUp();
    });
    dsp.on(NotifyName.MapActorMountChange, this, squad.changeMounts);
    dsp.on(NotifyName.MapSceneBoxNew, this, this.onSceneBoxNew);
    dsp.on(NotifyName.PetSetAppear, this, () => {
      squad.changePet();
      AppFacade.it.eventAll(NotifyName.MapHeroChange); // it needs a place of its own
    });
    this.syncPosTimer();
  }

  get sceneMap() {
    return whereabouts.sceneMap;
  }

  get curScene(): number {
    return whereabouts.curScene;
  }

  get curMapId(): number {
    return whereabouts.curMapId;
  }

  get curSceneObj(): Scene | null {
    return whereabouts.curSceneObj;
  }

  // ---- scenes

  /** One that is loaded already comes back as it is. Null when its map is missing: then the main screen hears of it. */
  loadScene(sceneId: number, sync = true, insSprites?: net.SpriteVO[], insType: InsType = null): Scene | null {
    // This comes before everything else, so a second call neither announces the scene again nor
    // looks at `insSprites` or `insType`.
    const present = this.sceneMap.get(sceneId);
    if (present) return present;
    const scene = insSprites ? cast.createInsScene(sceneId, insSprites, insType) : this.createScene(sceneId);
    if (!scene) {
      clock.callLater(this, this.tellLoadError);
      return null;
    }
    this.addScene(scene);
    if (sync) this.syncSprite(scene);
    scene.startFrameUpdate();
    return scene;
  }

  private createScene(sceneId: number): Scene | null {
    const ref = SceneRefMgr.it.getSceneRef(sceneId);
    if (!ref || !MapFacade.it.getMapView(ref.mapId)) return null;
    // `bareScene` steps in only where `cast` has no scene of its own for this id.
    return cast.createScene(sceneId) ?? bareScene(sceneId);
  }

  private tellLoadError() {
    AppFacade.it.eventAll(NotifyName.MapLoadError);
  }

  addScene(scene: Scene) {
    this.sceneMap.set(scene.ref.refId, scene);
  }

  async preLoadMapUI(sceneId: number): Promise<void> {
    const ref = SceneRefMgr.it.getSceneRef(sceneId);
    const mapRef = ref && SceneRefMgr.it.getMapRef(ref.mapId);
    if (!mapRef) return;
    // A scene without `splice` is laid at 0, 0.
    const [x, y] = StrUtil.split2Int(ref!.splice || '0_0', '_');
    await MapFacade.it.createMap(sceneId, mapRef, x, y, ref!.zOrder);
  }

  /** Puts the squad into a scene that has just been loaded. */
  onLoadEnd(sceneId: number) {
    const scene = this.sceneMap.get(sceneId);
    const view = scene && MapFacade.it.getMapView(scene.ref.mapId);
    if (!scene || !view) return;
    const { x: mapX, y: mapY } = scene.initActorPoint();
    // `initPos` is taken as world coordinates already and goes before the scene's own starting
    // point, which is in map positions and has to be converted.
    const { x, y } = scene.context.initPos ?? view.mapPos2worldPos(mapX, mapY);
    MapFacade.it.initActorPoint(x, y, 0);
    scene.context.initMapPos = new ScenePos(x, y);
    this.onSceneChange(sceneId, scene.ref.mapId);
  }

  onSceneChange(sceneId: number, mapId: number) {
    whereabouts.curScene = sceneId;
    whereabouts.curMapId = mapId;
    BoxProxy.re.sendBoxInfo();
  }

  onDestroy() {
    cast.clear();
    clock.clearAll(this);
    // The scenes are stopped while the map still lists them; `whereabouts` is cleared last.
    for (const scene of this.sceneMap.values) scene.stopFrameUpdate();
    whereabouts.clear();
  }

  // ---- the tick

  startTick() {
    // Stopping first keeps a second start from leaving two loops. It also means that the current
    // scene gets `whenSceneChange` at every start, not just when the tick ends.
    this.stopTick();
    GameSetting.isGameStop = false;
    clock.loop(SceneTick, this, this.tick);
  }

  stopTick() {
    clock.clear(this, this.tick);
    this.curSceneObj?.whenSceneChange();
  }

  /**
   * Only marks the contexts of the scenes loaded now. The tick goes on calling every scene, so
   * heeding the mark is up to whoever reads the context.
   */
  pauseMapScene() {
    this.sceneMap.forEach(scene => void (scene.context.pause = true));
  }

  resumeMapScene() {
    this.sceneMap.forEach(scene => void (scene.context.pause = false));
  }

  tick() {
    for (const scene of this.sceneMap.values) scene.tick();
    this.tickNpc();
    this.tickObjSprite();
  }

  private tickNpc() {
    const current = this.curSceneObj;
    // Without a current scene the counter stands still. With one, ticks 0, 4, 8 and so on pass, as
    // the remainder is 0 there.
    if (!current || ++this.tickNpcIdx % npcTurn) return;
    // All loaded scenes of the current one's group take part, and those not loaded are skipped;
    // boxes are looked at in the current scene alone.
    for (const { refId } of SceneRefMgr.it.getSceneRefs(current.ref.group)) this.sceneMap.get(refId)?.tickNpc();
    current.tickBox();
  }

  private tickObjSprite() {
    if (++this.tickObjIdx % thingTurn) return;
    const layer = MapFacade.it.getMapView(this.curMapId)?.getLayerByName(ELayerName.building);
    // One chunk is checked per turn, to spread the work. Past the last chunk there is nothing to
    // find, and that turn only goes back to the start: with 3 chunks a thing is looked at again
    // after 4 turns, which is 8 ticks.
    const things = layer?.noneDataObjChunk[this.tickObjChkIdx];
    if (!things) {
      this.tickObjChkIdx = 0;
      return;
    }
    for (const thing of things)
      if (!thing.destroyed) thing.visible = MapFacade.it.inMapWindow(thing.x, thing.y, thingReach);
    this.tickObjChkIdx++;
  }

  // ---- telling the server

  sendSceneEnter(sceneId = this.curScene) {
    return SceneProxy.re.sendSceneEnter(sceneId);
  }

  sendSceneLeave() {
    return SceneProxy.re.sendSceneLeave();
  }

  /** Announces all who stand in a scene; the pet is nobody's business. */
  syncSprite(scene: Scene | null = this.curSceneObj) {
    if (!scene) return;
    this.syncActorSprites(scene);
    const { monsters, loots } = scene;
    // Monsters and finds go in separate messages of at most `batch` records: 120 monsters make 50,
    // 50 and 20. An empty list sends nothing.
    for (const part of partsOf(monsters.values)) SceneProxy.re.sendCreateSync([], part);
    for (const part of partsOf(loots.values)) SceneProxy.re.sendCreateSync([], [], part);
  }

  syncActorSprites(scene: Scene | null = this.curSceneObj) {
    if (scene) SceneProxy.re.sendCreateSync(scene.myActors.map(hero => hero.toSpriteVO()));
  }

  syncPosition(): Promise<void> {
    const scene = this.curSceneObj;
    if (!scene) return Promise.resolve();
    // Ids whose monster is no longer in the scene become empty lists here and so drop out.
    const watched = scene.context.syncMonsters.flatMap(id => scene.monsters.get(id) ?? []);
    const records = [...scene.myActors, ...watched].map(sprite => sprite.toLabileVO());
    return SceneProxy.re.sendMoveSync(MapFacade.it.actorPoint.toCmd(), records);
  }

  /** Somebody of the squad has moved. */
  syncPositionLater() {
    this.needSyncPos = true;
  }

  syncPosTimer(fast = false) {
    clock.loop(fast ? fastSyncInterval : syncInterval, this, this.laterSyncPos);
  }

  /**
   * However many moves came since the last round, one message tells them all. While there is no
   * current scene the flag stays up, so the report is put off and not lost. The records are
   * gathered before `syncPosition` returns, so a move made while the request is under way raises
   * the flag anew.
   */
  private laterSyncPos() {
    if (!this.needSyncPos || !this.curScene) return;
    this.syncPosition();
    this.needSyncPos = false;
  }

  // ---- the squad, and who is around

  addonBattleHeroes() {
    squad.enter();
  }

  createPlayerSprite(general: General, create = true): IOwnSprite | null {
    return squad.heroOf(general, create);
  }

  addPlayerSprite2scene(sprite: IOwnSprite, scene: Scene, point: { x: number; y: number }) {
    squad.place(sprite, scene, point);
  }

  findNpc(npcId?: number): ISceneNpc | null {
    // No id, or 0, means nobody.
    if (!npcId) return null;
    for (const scene of this.sceneMap.values) {
      const npc = scene.npcList.find(each => each.refId === npcId);
      if (npc) return npc;
    }
    return null;
  }

  updateNearTransferId() {
    this.nearTransferId = 0;
    const ref = this.curSceneObj?.ref;
    const { x, y } = MapFacade.it.actorPoint;
    // The squad's point is in world pixels, the journeys' ends are in map positions, so it is
    // converted before distances are taken.
    const place = ref && MapFacade.it.getMapView(ref.mapId)?.worldPos2mapPos(x, y);
    if (!place) return;
    let least = Number.POSITIVE_INFINITY;
    for (const { refId, sceneId, pos } of SceneRefMgr.it.getTransferRefs(ref.group)) {
      if (sceneId !== ref.refId) continue;
      const [toX, toY] = StrUtil.split2Int(pos, '_');
      const distance = Math.hypot(toX - place.x, toY - place.y);
      // Only a smaller distance replaces the found one, so of two equally near the first stays.
      // From 10, 10 an end at "13_14" is 5 away and beats one at "10_16", which is 6 away. With no
      // end in this scene the id stays 0.
      if (distance < least) [least, this.nearTransferId] = [distance, refId];
    }
  }

  /** Who lived in the fog that has cleared. */
  private wakeUp() {
    // The set sees to it that a sprite listed both among the living and in `rebirths` is handled
    // once.
    for (const { monsters, loots, rebirths } of this.sceneMap.values)
      for (const sprite of new Set([...monsters.values, ...loots.values, ...rebirths.values]))
        if (sprite.isHideAndStop() && !MapGroupData.it.isFoggy(sprite.x, sprite.y)) sprite.setHideAndStop(false);
  }

  private onSceneBoxNew(boxes: BoxVO[]) {
    if (!this.curSceneObj) return; // the squad is not there yet
    // A boss's box goes to the current scene at 0, 0 and plays its drop; others go to their own
    // scene, if it is loaded. Only the latter are kept for the hint, and only the first of them is
    // named: one boss box and two others give a single notification.
    const placed = boxes.flatMap(box => {
      const scene = box.boss ? this.curSceneObj : this.sceneMap.get(box.sceneId);
      if (!scene) return [];
      const sprite = box.boss ? cast.newBox2scene(scene, box, 0, 0) : cast.newBox2scene(scene, box);
      if (box.boss) sprite?.bossDropBoxAni();
      return sprite && !box.boss ? [sprite] : [];
    });
    if (placed.length) AppFacade.it.eventAll(NotifyName.MapSceneBoxTips, placed[0]);
  }
}

/**
 * Yields the sprites in runs of `batch`, turning each run into records only when it is asked for.
 */
function* partsOf(sprites: readonly { toSpriteVO(): net.SpriteVO }[]): Generator<net.SpriteVO[]> {
  for (let start = 0; start < sprites.length; start += batch)
    yield sprites.slice(start, start + batch).map(sprite => sprite.toSpriteVO());
}
