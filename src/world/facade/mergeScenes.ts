/*
 * Writes the filled cells of one placed map into a table indexed by column and then row of the
 * world, shifted by where the map's root stands. The barrier pass comes first, so the region and
 * area passes find its cells already made.
 */
import { CellPixel } from '#frame/settings/ClientConst';
import type { MapView } from '../map/MapView';
import { ELayerName, ETileProperty } from '../map/mapEnums';
import type { SceneCell, SceneCells } from '../path/SceneCell';

/** Lays the cells of a scene's map into the table of its group. Where maps overlap, the later one holds. */
export function mergeScene(cells: SceneCells, { mapData, mapRoot }: MapView, sceneId: number) {
  const left = Math.floor(mapRoot.x / CellPixel);
  const top = Math.floor(mapRoot.y / CellPixel);
  const { numColumnsTile: columns } = mapData;

  const each = (layer: string, write: (cell: SceneCell, gid: number, index: number) => void, fresh = {}) => {
    const gids = mapData.getLayerData(layer);
    for (let index = 0; index < gids.length; index++) {
      if (!gids[index]) continue;
      const x = left + (index % columns);
      const y = top + Math.trunc(index / columns);
      cells[x] ??= [];
      cells[x][y] ??= { s: sceneId, ...fresh };
      write(cells[x][y], gids[index], index);
    }
  };

  each(ELayerName.barrier, (cell, gid) => {
    cell.s = sceneId;
    cell.b = mapData.getBarrierProperty(gid);
  });
  // Counts just for cells that the region or area pass has to create; a cell that is already there
  // keeps the `b` it has, or stays without one.
  const free = { b: ETileProperty.green };
  each(ELayerName.region, (cell, _, index) => void (cell.r = mapData.getRegionId(index)), free);
  each(ELayerName.area, (cell, gid) => void (cell.a = mapData.getArenaProperty(gid)), free);
  each(ELayerName.bg, (cell, gid) => {
    cell.s = sceneId;
    cell.g = gid;
  });
}
