import { Dictionary } from '#frame/containers/Dictionary';
import type { Scene } from './Scene';

/** Where the squad is, and which scenes are loaded. `SceneMgr` writes it, everybody may read it. */
class Whereabouts {
  /** 0 for none. */
  curScene = 0;
  curMapId = 0;
  readonly sceneMap = new Dictionary<Scene>();

  get curSceneObj(): Scene | null {
    return this.sceneMap.get(this.curScene);
  }

  clear() {
    this.curScene = 0;
    this.curMapId = 0;
    this.sceneMap.clear();
  }
}

export const whereabouts = new Whereabouts();
