import { MapFacade } from '../facade/MapFacade';
import { Scene } from './Scene';

/** A scene with its trees and stones, and nobody in it. */
export function bareScene(sceneId: number): Scene {
  const scene = new Scene(sceneId);
  const { objLayer } = MapFacade.it;
  for (const thing of MapFacade.it.getMapView(scene.ref.mapId)?.createObjSprites() ?? []) objLayer?.addChild(thing);
  return scene;
}
