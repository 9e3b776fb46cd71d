import { clock } from '#engine/clock';
import { loader } from '#engine/load/Loader';
import { SysLog } from '#frame/log/loggers';
import { PathUtil } from '#frame/tables/PathUtil';
import { Lang } from '#frame/texts/Lang';
import { single } from '#mvc/instances';
import { MapData } from './MapData';

/** How long a map stays after it was left, and how often that is looked at, in ms. */
const keepTime = 600_000;
const sweepTime = 30_000;

/** The maps that have been read, by name. One that was left stays for ten minutes. */
export class MapModel {
  private readonly maps = new Map<string, MapData>();
  private readonly leftAt = new Map<string, number>();

  static get it(): MapModel {
    return single(MapModel);
  }

  constructor() {
    clock.loop(sweepTime, this, this.sweep);
  }

  /** Fails when the map cannot be had; the next call tries again. */
  async getMapData(name: string): Promise<MapData> {
    this.leftAt.delete(name);
    let map = this.maps.get(name);
    if (map) return map;
    map = new MapData();
    try {
      await map.loadJson(name);
    } catch (error) {
      loader.clear(PathUtil.getMapPath(name)); // a damaged file is fetched anew
      throw error;
    }
    this.maps.set(name, map);
    return map;
  }

  exitMap(name: string) {
    if (this.maps.has(name)) this.leftAt.set(name, clock.now);
  }

  private sweep() {
    for (const [name, left] of this.leftAt) {
      if (clock.now - left <= keepTime) continue;
      SysLog.info(Lang.z1 + name);
      this.maps.get(name)?.destroy();
      this.maps.delete(name);
      loader.clear(PathUtil.getMapPath(name));
      this.leftAt.delete(name);
    }
  }
}
