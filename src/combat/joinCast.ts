import { services } from '#frame/services';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import type { GeneralVO } from '#hero/general/GeneralVO';
import { PetProxy } from '#hero/pet/PetProxy';
import { PetRefMgr } from '#hero/pet/PetRefMgr';
import { cast } from '#world/cast';
import { ActorManager } from './ActorManager';
import type { PlayerSprite } from './actor/PlayerSprite';
import { LayoutMgr } from './layout/LayoutMgr';
import { RpgUtil } from './RpgUtil';
import { SceneFactory } from './SceneFactory';
import { SpriteFactory } from './SpriteFactory';

/** From now on scenes are full of life. */
export function joinCast() {
  const own = () => services.player.playerId();
  Object.assign(cast, {
    createScene: SceneFactory.createScene,
    createInsScene: SceneFactory.createInsScene,
    lineUp: () => GeneralProxy.re?.getGenerals() ?? [],
    createHero: general => SpriteFactory.createActor(own(), general as GeneralVO) as PlayerSprite | null,
    createPet: birthPos => {
      const ref = PetRefMgr.it.getPetRef(PetProxy.re?.getPetInfoVO().getAppearId() ?? 0);
      return ref && SpriteFactory.createPetActor(ref, birthPos);
    },
    heroes: () => ActorManager.it.getCurPlayerSprites(),
    pet: () => ActorManager.it.getCurPetSprites(),
    heroOf: generalId => ActorManager.it.get(RpgUtil.genGeneralUID(own(), generalId)) as PlayerSprite | null,
    isAllDead: () => ActorManager.it.isAllDead(),
    formationPoint: sprite => LayoutMgr.it.actorPoint(sprite.getID()),
    get: id => ActorManager.it.get(id),
    recycle: id => ActorManager.it.recycleById(id),
    clear: () => ActorManager.it.clear(),
  } satisfies Partial<typeof cast>);
}
