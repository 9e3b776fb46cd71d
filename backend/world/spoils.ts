import { ESpriteType } from '#combat/enums';
import { EAttrType } from '#frame/enums/EAttrType';
import type { net } from '#protocol';
import type { Context } from '../Context';
import { type Item, readGoods } from '../items/rewardKey';
import type { Player } from '../Player';
import { profile } from '../player/player';

/** Seconds that a client's clock may be ahead with somebody's rebirth. */
const grace = 2;

/** Trees and rocks of a kind that a crew finds around it, at most. */
const mostFinds = 30;

/** Who dies there: after how many seconds he can die again, how many of his kind are alive at once, and his power. */
interface Life {
  rebirth: number;
  kin: number;
  power: number;
}

/** Null for whom nothing is to be had from, or who does not live there. */
export function lifeOf({ world: { tables } }: Context, { type, id }: net.SpriteVO, sceneId: number): Life | null {
  if (type === ESpriteType.Loot) {
    const ref = tables.SceneLootRef?.find(({ refId }) => refId === id);
    return ref ? { rebirth: ref.intervalTime, kin: mostFinds, power: 0 } : null;
  }
  const ref = type === ESpriteType.Monster ? tables.MonsterRef?.find(({ refId }) => refId === id) : null;
  const groupOf = (scene: number) => tables.SceneRef?.find(({ refId }) => refId === scene)?.group;
  const group = groupOf(sceneId);
  const herds =
    tables.RefreshMonsterRef?.filter(each => each.monsterId === id && groupOf(each.sceneId) === group) ?? [];
  const kin = herds.reduce((sum, { count }) => sum + count, 0);
  return ref && kin ? { rebirth: ref.rebirth, kin, power: ref.power } : null;
}

/** Nobody beats whoever has so many times his power, however often he gets up again. */
const hopeless = 30;
/** About that of a captain who stands on the beach alone. */
const leastPower = 900;

export const canBeat = (player: Player, { power }: Life): boolean =>
  power <= hopeless * Math.max(leastPower, profile(player).attrs[EAttrType.power] ?? 0);

/**
 * So many times as many as live at once can be told dead together: a line that comes back tells all of its outage, and a
 * page that is loaded anew has everybody alive.
 */
const atOnce = 3;

/** How many of a kind can still die, and since when nobody has asked. */
export type Herds = Map<string, { alive: number; at: number }>;

/** Takes one from his herd. The client says who has died, but not more than can have come to life meanwhile. */
export function thinOut(herds: Herds, { type, id }: net.SpriteVO, { rebirth, kin }: Life, now: number): boolean {
  const key = `${type}_${id}`;
  const { alive, at } = herds.get(key) ?? { alive: atOnce * kin, at: now };
  const born = (Math.max(now - at, 0) / 1000 / Math.max(rebirth - grace, 1)) * kin;
  const left = Math.min(atOnce * kin, alive + born) - 1;
  herds.set(key, { alive: left < 0 ? left + 1 : left, at: now });
  return left >= 0;
}

/** Whether enough time has passed since its last death. */
export const livesAgain = (diedAt: number | undefined, rebirth: number, now: number): boolean =>
  diedAt === undefined || now >= diedAt + (rebirth - grace) * 1000;

/** What is told late has happened as early as it can have: then nobody who stands up for the player is dead for us. */
export const deathOf = (diedAt: number | undefined, rebirth: number, now: number, delay: number): number =>
  Math.min(now, Math.max(now - delay, (diedAt ?? 0) + rebirth * 1000));

type Extra = (context: Context, monsterId: number) => readonly Item[];
const extras: Extra[] = [];

/** What monsters drop beside their own things, such as an event's. */
export const alsoDrops = (extra: Extra) => void extras.push(extra);

/** What a monster or a find leaves behind: what it always gives, and with luck something rare. */
export function spoilsOf(context: Context, { type, id }: net.SpriteVO): Item[] {
  const { tables } = context.world;
  if (type === ESpriteType.Loot) {
    const ref = tables.SceneLootRef?.find(({ refId }) => refId === id);
    return readGoods(ref?.reward ?? '').map(({ refId, count }) => ({ refId, count: count * (ref?.count ?? 1) }));
  }
  const ref = tables.MonsterRef?.find(({ refId }) => refId === id);
  const finds = (ref?.finds ?? '').split('#').filter(Boolean);
  const lucky = finds.flatMap(find => {
    const [refId, count, chance] = find.split('_').map(Number);
    return context.random() < chance / 10_000 ? [{ refId, count }] : [];
  });
  return readGoods([...readGoods(ref?.reward ?? ''), ...lucky, ...extras.flatMap(extra => extra(context, id))]);
}
