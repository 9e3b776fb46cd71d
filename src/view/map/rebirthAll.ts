import { cast } from '#world/cast';
import { MapFacade } from '#world/facade/MapFacade';
import { SceneMgr } from '#world/scene/SceneMgr';
import { SceneProxy } from '#world/scene/SceneProxy';

export enum Rebirth {
  /** The dead stand up where they fell. */
  OnTheSpot = 1,
  /** And all come to the squad. */
  Join = 2,
}

/** Brings the own heroes back to life, and tells the server. */
export function rebirthAll(how: Rebirth) {
  const scene = SceneMgr.it.curSceneObj;
  if (!scene) return;
  void SceneProxy.re.syncDeadSprites500ms(); // who stands up has fallen before, also for the server
  const heroes = cast.heroes();
  for (const hero of heroes) {
    if (hero.isDead()) {
      const { x, y } = hero;
      hero.onRebirth(scene);
      if (how === Rebirth.OnTheSpot) hero.setPos(x, y);
    }
    if (how === Rebirth.Join) hero.fly2ap();
  }
  const records = heroes.map(hero => hero.toLabileVO());
  SceneProxy.re.sendMoveSync(MapFacade.it.actorPoint.toCmd(), records);
}
