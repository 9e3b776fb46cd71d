import { SysLog } from '#frame/log/loggers';
import { services } from '#frame/services';
import type { MonsterRef } from '#frame/tables/MonsterRefMgr';
import { ObjPool } from '#frame/util/ObjPool';
import type { GeneralVO } from '#hero/general/GeneralVO';
import type { PetRef } from '#hero/pet/petRefs';
import type { net } from '#protocol';
import type { ScenePos } from '#world/scene/ScenePos';
import { ActorManager } from './ActorManager';
import { ActorSprite } from './actor/ActorSprite';
import { LootSprite } from './actor/LootSprite';
import { MonsterSprite } from './actor/MonsterSprite';
import { PetSprite } from './actor/PetSprite';
import { PlayerSprite } from './actor/PlayerSprite';
import type { Sprite } from './actor/Sprite';
import { TraceTrajSprite } from './actor/TraceTrajSprite';
import { TrajectorySprite } from './actor/TrajectorySprite';
import { BehaviorMgr } from './ai/BehaviorMgr';
import { BehaviorRefMgr } from './ai/BehaviorRefMgr';
import { ESpriteType } from './enums';
import { ActorSpriteVO } from './records/ActorSpriteVO';
import { LootSpriteVO } from './records/LootSpriteVO';
import { MonsterSpriteVO } from './records/MonsterSpriteVO';
import { PetSpriteVO } from './records/PetSpriteVO';
import { TrajectorySpriteVO } from './records/TrajectorySpriteVO';
import { integersOf } from './rules/parameters';
import { genGeneralUID } from './rules/places';
import { sendOff } from './sendOff';

/**
 * Makes all sprites. Whoever asks for one puts it in its place, its state and its scene. Null for a row that no table
 * has.
 */
export class SpriteFactory {
  static createActor(playerId: number, general: GeneralVO, spriteId = 0, camp = 0): ActorSprite | null {
    const vo = new ActorSpriteVO(general.generalId, spriteId || genGeneralUID(playerId, general.generalId));
    const ref = vo.getRef();
    if (!ref) return missing('GeneralRef', general.generalId);
    const isOwn = playerId === services.player.playerId();
    const actor: ActorSprite = ObjPool.it.getObj(isOwn ? PlayerSprite : ActorSprite);
    actor.initActor(vo);
    if (actor instanceof PlayerSprite) actor.initPlayer(playerId, general, ref, camp);
    else actor.initActorSprite(playerId, general, ref, camp);
    actor.spriteAiComponent.behaviorTree = treeOf('bhv_player');
    actor.refreshMount();
    ActorManager.it.push(actor);
    return actor;
  }

  static createMonster(ref: MonsterRef, birthPos: ScenePos | null, record?: net.SpriteVO): MonsterSprite {
    const monster = ObjPool.it.getObj(MonsterSprite);
    monster.initActor(new MonsterSpriteVO(ref.refId, record?.uid));
    monster.initMonster(ref, birthPos, record);
    monster.spriteAiComponent.behaviorTree = treeOf(ref.bhvId);
    monster.camp = ESpriteType.Monster;
    ActorManager.it.push(monster);
    return monster;
  }

  /** Extra hits only count where there is a limit. */
  static createTrajSprite(
    refId: number,
    owner: Sprite,
    skillId: number,
    skillEffectId: number,
    time: number,
    extraHits = 0,
  ): TrajectorySprite | null {
    const vo = new TrajectorySpriteVO(refId);
    const ref = vo.getRef();
    const Kind = ref && { 1: TrajectorySprite, 2: TraceTrajSprite }[ref.type];
    if (!ref || !Kind) return missing('TrajectoryRef', refId);
    const shot: TrajectorySprite = ObjPool.it.getObj(Kind);
    shot.initActor(vo);
    shot.initTrajectory(ref, owner, skillId, skillEffectId, time);
    if (ref.attackCount > 0) shot.context.crushCount = ref.attackCount + extraHits;
    shot.initSkill(integersOf(ref.initSkill));
    shot.camp = owner.camp;
    ActorManager.it.push(shot);
    return shot;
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

sendOff.create = SpriteFactory.createTrajSprite;

const treeOf = (name: string) => BehaviorMgr.createBehaviorTree(BehaviorRefMgr.it.getBehivorTreeRef(name));

function missing(table: string, refId: number): null {
  SysLog.warn(`${table} has no row ${refId}: nobody is made of it`);
  return null;
}
