import { loader } from '#engine/load/Loader';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { CellPixel } from '#frame/settings/ClientConst';
import type { MapView } from '../map/MapView';
import { flipUnit } from '../map/render/ObjectSprite';
import type { MapGroupData } from '../path/MapGroupData';

/** As far as this around the squad the ground must be there before a scene is shown, in cells. */
const [reachX, reachY] = [16, 34];
/** The loader keeps them under this name until the maps themselves hold them. */
const group = 'mapGround';

/** Loads the pictures of the ground around a cell, and of what stands there. Without any `done` runs at once. */
export function loadGround(
  data: MapGroupData,
  column: number,
  row: number,
  views: readonly MapView[],
  done?: () => void,
) {
  const paths = [...pathsAround(data, column, row, views)];
  if (!paths.length) {
    done?.();
    return;
  }
  const progress = (share: number) => AppFacade.it.sendNotification(NotifyName.MapMainResLoadPrg, share);
  void loader.load(paths, { type: 'image', group, progress }).then(() => done?.());
}

export const dropGround = () => loader.clearGroup(group);

function pathsAround(data: MapGroupData, column: number, row: number, views: readonly MapView[]): Set<string> {
  const paths = new Set<string>();
  const known = new Set<string>();
  for (let x = Math.max(0, column - reachX); x <= column + reachX; x++)
    for (let y = Math.max(0, row - reachY); y <= row + reachY; y++) {
      const cell = data.getTData(x, y);
      if (!cell?.g || !cell.s || known.has(`${cell.s}:${cell.g}`)) continue;
      known.add(`${cell.s}:${cell.g}`);
      const path = views.find(view => view.mapData.sceneId === cell.s)?.mapData.getTile(cell.g)?.imagePath;
      if (path) paths.add(path);
    }
  for (const view of views.filter(each => each.worldPosInMap(column * CellPixel, row * CellPixel)))
    for (const path of [...view.groundPictures, ...thingsAround(view, column, row)]) paths.add(path);
  return paths;
}

function* thingsAround({ mapData, mapRoot }: MapView, column: number, row: number): Generator<string> {
  const [left, top] = [column * CellPixel - mapRoot.x, row * CellPixel - mapRoot.y];
  for (const { objects = [] } of mapData.layers)
    for (const { gid, x, y } of objects) {
      if (Math.abs(x - left) > reachX * CellPixel || Math.abs(y - top) > reachY * CellPixel) continue;
      const path = mapData.getTile(gid % flipUnit)?.imagePath;
      if (path) yield path;
    }
}
