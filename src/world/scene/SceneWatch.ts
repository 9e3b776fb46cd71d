import { CellPixel } from '#frame/settings/ClientConst';
import { MapFacade } from '../facade/MapFacade';
import { MapGroupData } from '../path/MapGroupData';
import type { SceneRef } from './sceneRefs';
import { whereabouts } from './whereabouts';

/**
 * Looks now and then where the squad walks: which neighbouring scene comes nearer, so that it is loaded ahead of time,
 * and on whose ground the squad stands.
 */
export class SceneWatch {
  /** By scene, when the squad last began to come nearer. */
  private readonly distances = new Map<number, number>();

  reset() {
    this.distances.clear();
  }

  /** The scene to enter or to load; null when all stays as it is. */
  look(sceneId: number, group: readonly SceneRef[]): { enter?: number; load?: number } | null {
    const { x, y } = MapFacade.it.actorPoint;
    const owner = MapGroupData.it.getTData(Math.floor(x / CellPixel), Math.floor(y / CellPixel))?.s;
    // Whoever was too quick for the rule below must not walk through an empty scene.
    if (owner && owner !== sceneId) return whereabouts.sceneMap.has(owner) ? { enter: owner } : { load: owner };
    return this.approach(sceneId, group);
  }

  private approach(sceneId: number, group: readonly SceneRef[]): { load: number } | null {
    const { x, y } = MapFacade.it.actorPoint;
    const near = group.filter(({ mapId }) => MapFacade.it.getMapView(mapId)?.worldPosInMap(x, y));
    if (near.length < 2) return null;
    if (!this.distances.size) {
      for (const ref of near) this.distances.set(ref.refId, distanceTo(ref));
      return null;
    }
    let [nearest, most] = [0, 0];
    for (const ref of near) {
      const gain = (this.distances.get(ref.refId) ?? 0) - distanceTo(ref);
      if (gain > most) [nearest, most] = [ref.refId, gain];
    }
    if (!nearest) this.distances.clear();
    return nearest && nearest !== sceneId ? { load: nearest } : null;
  }
}

/** From the squad to the middle of the scene's map. */
function distanceTo({ mapId }: SceneRef): number {
  const { mapRoot, mapData } = MapFacade.it.getMapView(mapId)!;
  const { x, y } = MapFacade.it.actorPoint;
  return Math.ceil(Math.hypot(mapRoot.x + mapData.width / 2 - x, mapRoot.y + mapData.height / 2 - y));
}
