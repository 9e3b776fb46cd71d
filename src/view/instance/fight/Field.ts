import { ActorManager } from '#combat/ActorManager';
import type { PlayerSprite } from '#combat/actor/PlayerSprite';
import { openWindow } from '#frame/window/openWindow';
import type { InsArg } from '#instance/ins/InsArg';
import type { mui } from '#mui';
import type { net } from '#protocol';
import { MapFacade } from '#world/facade/MapFacade';
import type { Scene } from '#world/scene/Scene';
import { SceneMgr } from '#world/scene/SceneMgr';
import { awaitMap } from '../../map/awaitMap';
import type { BaseInsCtrl } from '../BaseInsCtrl';
import { applyAoi } from './applyAoi';

/** The place of an instance, with its map and all who fight there. Whatever it has made, it takes away. */
export class Field {
  scene: Scene | null = null;
  private readonly sprites = new Set<number>();
  private isClosed = false;

  constructor(
    private readonly view: mui.ui.ins.InsMainViewUI,
    private readonly launch: InsArg,
  ) {}

  /** Null when it cannot be had, or is not wanted any more. */
  async open(data: net.CmdInsData, ctrl: BaseInsCtrl): Promise<Scene | null> {
    const { launch } = this;
    const { sceneId, sceneGroupId, sceneMapId } = launch;
    this.bindMap();
    await awaitMap(
      sceneId,
      () => !this.isClosed,
      () => openWindow('MapLoading', 2),
    );
    if (this.isClosed || !MapFacade.it.getMapView(sceneMapId)) return null;
    MapFacade.it.limitMapSize();
    MapFacade.it.createSceneBarrier(sceneGroupId);
    for (const { uid } of data.sprites) this.sprites.add(uid);
    const scene = SceneMgr.it.loadScene(sceneId, false, data.sprites, launch.insType);
    if (!scene) return null;
    this.scene = scene;
    ctrl.setScene(scene);
    scene.context.initPos = ctrl.initPos;
    SceneMgr.it.onLoadEnd(sceneId);
    return scene;
  }

  private bindMap() {
    const { panel, bgUI, objUI, effectLayer, effectBLayer, cloudLayer, topLayer } = this.view;
    MapFacade.it.init(panel, bgUI, objUI, effectLayer, effectBLayer, cloudLayer, topLayer);
    MapFacade.it.scene2Layer(this.launch.sceneGroupId, objUI, topLayer ?? effectLayer);
  }

  update(push: net.CmdSceneAoiBC) {
    if (this.scene) for (const uid of applyAoi(this.scene, push)) this.sprites.add(uid);
  }

  /** Those of ours who fight here; the others wait on the islands. */
  get heroes(): PlayerSprite[] {
    return ActorManager.it.getCurPlayerSprites().filter(hero => this.sprites.has(hero.getID()));
  }

  close() {
    if (this.isClosed) return;
    this.isClosed = true;
    const mgr = SceneMgr.it;
    mgr.stopTick();
    mgr.pauseMapScene();
    for (const uid of this.sprites) ActorManager.it.recycleById(uid);
    for (const shot of [...(this.scene?.trajectorys.values ?? [])]) ActorManager.it.recycleById(shot.getID());
    this.scene?.stopFrameUpdate();
    if (mgr.sceneMap.get(this.launch.sceneId) === this.scene) mgr.sceneMap.remove(this.launch.sceneId);
    this.scene = null;
    MapFacade.it.destroyMapView(this.launch.sceneMapId);
  }
}
