import { SysLog } from '#frame/log/loggers';
import { services } from '#frame/services';
import type { MonsterRef } from '#frame/tables/MonsterRefMgr';
import { ObjPool } from '#frame/util/ObjPool';
import type { GeneralVO } from '#hero/general/GeneralVO';
import type { PetRef } from '#hero/pet/PetRef';
import type { net } from '#protocol';
import type { ScenePos } from '#world/scene/ScenePos';
import { ActorManager } from './ActorManager';
import { ActorSprite } from './actor/ActorSprite';
import { LootSprite } from './actor/LootSprite';
import { MonsterSprite } from './actor/MonsterSprite';
import { PetSprite } from './actor/PetSprite';
import { PlayerSprite } from './actor/PlayerSprite';
import { ESpriteType } from './enums';
import { RpgUtil } from './RpgUtil';
import { ActorSpriteVO } from './records/ActorSpriteVO';
import { LootSpriteVO } from './records/LootSpriteVO';
import { MonsterSpriteVO } from './records/MonsterSpriteVO';
import { PetSpriteVO } from './records/PetSpriteVO';

/**
 * Makes all sprites. Whoever asks for one puts it in its place, its state and its scene. Null for a row that no table
 * has.
 */
export class SpriteFactory {
  static createActor(playerId: number, general: GeneralVO, spriteId = 0, camp = 0): ActorSprite | null {
    const vo = new ActorSpriteVO(general.generalId, spriteId || RpgUtil.genGeneralUID(playerId, general.generalId));
    const ref = vo.getRef();
    if (!ref) return missing('GeneralRef', general.generalId);
    const isOwn = playerId === services.player.playerId();
    const actor: ActorSprite = ObjPool.it.getObj(isOwn ? PlayerSprite : ActorSprite);
    actor.initActor(vo);
    if (actor instanceof PlayerSprite) actor.initPlayer(playerId, general, ref, camp);
    else actor.initActorSprite(playerId, general, ref, camp);
    actor.refreshMount();
    ActorManager.it.push(actor);
    return actor;
  }

  static createMonster(ref: MonsterRef, birthPos: ScenePos | null, record?: net.SpriteVO): MonsterSprite {
    const monster = ObjPool.it.getObj(MonsterSprite);
    monster.initActor(new MonsterSpriteVO(ref.refId, record?.uid));
    monster.initMonster(ref, birthPos, record);
    monster.camp = ESpriteType.Monster;
    ActorManager.it.push(monster);
    return monster;
  }

  static createLoot(refId: number, pos: ScenePos, birthTime: number, lootable = true, spriteId = 0): LootSprite | null {
    const vo = new LootSpriteVO(refId, spriteId);
    const ref = vo.getRef();
    if (!ref) return missing('SceneLootRef', refId);
    const loot = ObjPool.it.getObj(LootSprite);
    loot.initActor(vo);
    loot.initLoot(ref, pos, birthTime, lootable);
    ActorManager.it.push(loot);
    return loot;
  }

  static createPetActor(ref: PetRef, birthPos: ScenePos | null, record?: net.SpriteVO): PetSprite {
    const pet = ObjPool.it.getObj(PetSprite);
    pet.initActor(new PetSpriteVO(ref.refId, record?.uid));
    pet.initPet(ref, birthPos, record);
    pet.camp = ESpriteType.Pet;
    ActorManager.it.push(pet);
    return pet;
  }
}

function missing(table: string, refId: number): null {
  SysLog.warn(`${table} has no row ${refId}: nobody is made of it`);
  return null;
}
