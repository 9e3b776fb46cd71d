import { loader } from '#engine/load/Loader';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import type { MapView } from '../map/MapView';
import type { MapGroupData } from '../path/MapGroupData';

/** As far as this around the squad the ground must be there before a scene is shown, in cells. */
const [reachX, reachY] = [16, 34];
/** The loader keeps them under this name until the maps themselves hold them. */
const group = 'mapGround';

/** Loads the pictures of the ground around a cell. Resolves at once, in the same call, when there are none: `done` runs. */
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
  return paths;
}
