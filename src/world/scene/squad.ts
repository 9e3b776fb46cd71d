import { EActorState } from '#combat/enums';
import type { IOwnSprite } from '#combat/ISprite';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { cast, type General } from '../cast';
import { MapFacade } from '../facade/MapFacade';
import type { Scene } from './Scene';
import { ScenePos } from './ScenePos';
import { whereabouts } from './whereabouts';

interface Point {
  x: number;
  y: number;
}

const copyOf = ({ x, y, dir }: ScenePos) => new ScenePos(x, y, dir);

/** Keeps the heroes and the pet on the map in step with the line-up. */
export const squad = {
  /** The whole line-up, at the squad's point. */
  enter() {
    const scene = whereabouts.curSceneObj;
    if (!scene) return;
    const { actorPoint } = MapFacade.it;
    for (const general of cast.lineUp()) {
      const hero = squad.heroOf(general);
      if (!hero) continue;
      hero.birthPos = copyOf(actorPoint);
      squad.place(hero, scene, actorPoint);
    }
    squad.changePet();
    AppFacade.it.eventAll(NotifyName.MapHeroChange);
  },

  /** His sprite, with the skills that he has now; a new one if he has none. */
  heroOf(general: General, create = true): IOwnSprite | null {
    const present = cast.heroOf(general.generalId);
    if (!present) return create ? cast.createHero(general) : null;
    present.initSkill(general.getSkillIds());
    return present;
  },

  place(sprite: IOwnSprite, scene: Scene, { x, y }: Point) {
    sprite.setPos(x, y);
    sprite.changeState(EActorState.Idle);
    sprite.enterScene(scene);
  },

  /** Takes away for good: what is recycled will be somebody else. */
  dismiss(sprite: IOwnSprite) {
    const id = sprite.getID();
    for (const scene of whereabouts.sceneMap.values) scene.removeRebirth(id);
    sprite.leaveScene();
    cast.recycle(id);
  },

  /** Heroes have changed; true when some have joined the line-up or left it. */
  changeHeroes(generals: readonly General[] | null): boolean {
    const scene = whereabouts.curSceneObj;
    if (!scene || !generals?.length) return false;
    const { actorPoint } = MapFacade.it;
    let hasChanged = false;
    for (const general of generals) {
      const present = cast.heroOf(general.generalId);
      if (general.isSelect && present) present.initSkill(general.getSkillIds());
      if (general.isSelect === !!present) continue;
      const hero = present ?? cast.createHero(general);
      if (!hero) continue;
      hasChanged = true;
      if (present) squad.dismiss(hero);
      else {
        hero.birthPos ??= copyOf(actorPoint);
        squad.place(hero, scene, actorPoint);
      }
    }
    if (hasChanged) AppFacade.it.eventAll(NotifyName.MapHeroChange);
    return hasChanged;
  },

  changePet() {
    const scene = whereabouts.curSceneObj;
    if (!scene) return;
    const present = cast.pet(); // perhaps still in the scene from which the squad has come
    if (present) squad.dismiss(present);
    const { actorPoint } = MapFacade.it;
    const pet = cast.createPet(copyOf(actorPoint));
    if (pet) squad.place(pet, scene, actorPoint);
  },

  /** Without ids all of them. */
  changeMounts(generalIds?: readonly number[] | null) {
    for (const hero of cast.heroes()) if (!generalIds || generalIds.includes(hero.id)) hero.refreshMount();
  },
};
