import { MapFacade } from '../facade/MapFacade';
import { ELayerName } from '../map/mapEnums';
import { GridSprite } from '../map/render/GridSprite';
import { SceneRefMgr } from './SceneRefMgr';
import type { SceneRegionRef } from './sceneRefs';

/** Takes away the fog that is drawn over regions that have opened. What is drawn later asks for itself. */
export function clearFog(regions: readonly SceneRegionRef[]) {
  for (const sceneId of new Set(regions.map(region => region.sceneId))) {
    const view = MapFacade.it.getMapView(SceneRefMgr.it.getSceneRef(sceneId)?.mapId ?? 0);
    const opened = regions.filter(region => region.sceneId === sceneId).map(region => region.refId);
    const sprites = view?.getLayerByName(ELayerName.cloud)?.dictGrid.values.flat() ?? [];
    for (const sprite of sprites) {
      if (!(sprite instanceof GridSprite) || !sprite.mapLayer) continue;
      // A cloud belongs to the region up and to the right of its cell.
      const index = view!.mapData.getIndex(sprite.gridX + 2, sprite.gridY - 2);
      if (index < 0 || !opened.includes(view!.mapData.getRegionId(index))) continue;
      sprite.noShow = true;
      sprite.visible = false;
    }
  }
}
