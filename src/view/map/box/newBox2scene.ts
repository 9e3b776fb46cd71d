import type { BoxVO } from '#world/box/BoxVO';
import { MapFacade } from '#world/facade/MapFacade';
import type { Scene } from '#world/scene/Scene';
import { SceneBox } from './SceneBox';

/** Without a corner to count from, its place counts from that of the scene's map. */
export function newBox2scene(scene: Scene, vo: BoxVO, left?: number, top?: number): SceneBox | null {
  if (!vo.canOpen) return null;
  const corner = MapFacade.it.getMapView(scene.ref.mapId)?.mapRoot;
  const box = new SceneBox(vo);
  box.setBoxPos(vo.x + (left ?? corner?.x ?? 0), vo.y + (top ?? corner?.y ?? 0));
  scene.boxList.push(box);
  return box;
}
