import { SysLog } from '#frame/log/loggers';
import { MonsterRefMgr } from '#frame/tables/MonsterRefMgr';
import { attributesOf } from '#hero/attr/attributes';
import { GeneralVO } from '#hero/general/GeneralVO';
import type { net } from '#protocol';
import type { ObjectSprite } from '#world/map/render/ObjectSprite';
import { ScenePos } from '#world/scene/ScenePos';
import type { ActorSprite } from './actor/ActorSprite';
import type { LootSprite } from './actor/LootSprite';
import type { MonsterSprite } from './actor/MonsterSprite';
import type { Sprite } from './actor/Sprite';
import { ESpriteType } from './enums';
import { calcDistance, type Point } from './rules/geometry';
import { SpriteFactory } from './SpriteFactory';

// Sprites of instances, as the server describes them.

const placeOf = ({ labile: { pos } }: net.SpriteVO) => new ScenePos(pos?.x, pos?.y);

/** A hero of any player; the records of our own heroes stay as they are. */
export function createInsActor(record: net.SpriteVO): ActorSprite | null {
  const general = new GeneralVO(record.id);
  attributesOf(record.attrs).forEach((value, key) => void general.attr.set(key, value));
  general.skillIds = record.skillList;
  const hero = SpriteFactory.createActor(record.playerId, general, record.uid, record.campId);
  if (!hero) return null;
  hero.birthPos = placeOf(record);
  hero.setPos(hero.birthPos.x, hero.birthPos.y);
  const { hp } = record.labile;
  if (hp) hero.hpInfo?.setHp(hp.cur);
  return hero;
}

export function createInsMonster(record: net.SpriteVO): MonsterSprite | null {
  const ref = MonsterRefMgr.it.getMonsterRef(record.id);
  return ref && SpriteFactory.createMonster(ref, null, record);
}

/** A thing of the map shows it. */
export function createInsLoot(record: net.SpriteVO, time: number, thing: ObjectSprite): LootSprite | null {
  const loot = SpriteFactory.createLoot(record.id, placeOf(record), time, true, record.uid);
  if (!loot) return null;
  const { hp } = record.labile;
  if (hp) loot.initHp(hp.max, hp.cur);
  loot.objSprite = thing;
  return loot;
}

/** Takes the nearest one out of the list: each shows one find. */
export function findNearLoot(things: ObjectSprite[], x: number, y: number): ObjectSprite | null {
  const place: Point = { x, y };
  let least = -1;
  for (const [index, thing] of things.entries())
    if (least < 0 || calcDistance(thing, place) < calcDistance(things[least], place)) least = index;
  return least < 0 ? null : things.splice(least, 1)[0];
}

/** Null for what cannot be made; the log tells why. */
export function createInsSprite(
  record: net.SpriteVO,
  time: number,
  things: ReadonlyMap<number, ObjectSprite[]>,
): Sprite | null {
  const { type, id, uid, gid = 0, labile } = record;
  if (type === ESpriteType.Actor) return createInsActor(record);
  if (type === ESpriteType.Monster) return createInsMonster(record);
  if (type !== ESpriteType.Loot) {
    SysLog.warn(`未处理的副本精灵类型：${type}`);
    return null;
  }
  const { x = 0, y = 0 } = labile.pos ?? {};
  const thing = findNearLoot(things.get(id) ?? [], x, y);
  if (!thing) SysLog.warn(`创建采集物没有匹配到对象：${[uid, id, gid].join('#')} x=${x} y=${y}`);
  return thing && createInsLoot(record, time, thing);
}
