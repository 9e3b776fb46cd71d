import { clock } from '#engine/clock';
import { loader } from '#engine/load/Loader';
import { PathUtil } from '#frame/tables/PathUtil';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { SceneMgr } from '#world/scene/SceneMgr';
import { SceneRefMgr } from '#world/scene/SceneRefMgr';

/** A cover goes by itself after four seconds: the next one comes before that. */
const coverTime = 3500;
const mostCovers = 3;

/**
 * Loads the map that a journey or a fight begins with. Nobody looks at an empty screen meanwhile: as long as it does not
 * come the player is told, and `cover` is called again. After three covers it counts as missing, and false is returned;
 * the next try asks anew.
 */
export async function awaitMap(sceneId: number, isWanted: () => boolean, cover: () => void): Promise<boolean> {
  let covers = 1;
  const stop = clock.every(coverTime, () => {
    if (!isWanted()) return stop();
    if (covers++ >= mostCovers) giveUp(sceneId);
    else UIUtil.showTips(Lang.w3);
    cover();
  });
  await SceneMgr.it.preLoadMapUI(sceneId);
  stop();
  return covers <= mostCovers;
}

function giveUp(sceneId: number) {
  const map = SceneRefMgr.it.getMapRef(SceneRefMgr.it.getSceneRef(sceneId)?.mapId ?? 0);
  if (map) loader.cancel(PathUtil.getMapPath(map.name));
}
