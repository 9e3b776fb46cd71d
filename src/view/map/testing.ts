import { ActorManager } from '#combat/ActorManager';
import { stage } from '#engine/Stage';
import { mui } from '#mui';
import { MapFacade } from '#world/facade/MapFacade';
import { Scene } from '#world/scene/Scene';
import { SceneMgr } from '#world/scene/SceneMgr';
import { whereabouts } from '#world/scene/whereabouts';

/** The squad stands in a scene of its own, on a map without ground. Its view must be destroyed. */
export function enterScene(sceneId: number, x: number, y: number) {
  const view = stage.addChild(new mui.ui.map.MapSceneViewUI());
  view.size(720, 1280);
  MapFacade.it.init(view.panel, view.bgUI, view.objUI, view.effectLayer, undefined, undefined, view.topLayer);
  MapFacade.it.scene2Layer(sceneId, view.objUI, view.topLayer);
  for (const layer of [view.bgUI, view.objUI, view.topLayer]) layer.size(4000, 4000);
  const { sceneMap } = SceneMgr.it; // it lays out the chests
  const scene = new Scene(sceneId);
  sceneMap.set(sceneId, scene);
  whereabouts.curScene = sceneId;
  MapFacade.it.updateActorPoint(x, y);
  return { view, scene };
}

/** Nobody of this test is known to the next one. */
export function leaveScene(view: { destroy(): void }) {
  view.destroy();
  ActorManager.it.clear();
}
