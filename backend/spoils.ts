import { ESpriteType } from '#combat/enums';
import type { net } from '#protocol';
import type { Context } from './Context';
import { type Item, readGoods } from './rewardKey';

/** Seconds that a client's clock may be ahead with somebody's rebirth. */
const grace = 2;

/** Seconds until somebody can die again. Null for whom nothing is to be had from, or who does not live there. */
export function rebirthOf({ world: { tables } }: Context, { type, id }: net.SpriteVO, sceneId: number): number | null {
  if (type === ESpriteType.Loot) return tables.SceneLootRef?.find(({ refId }) => refId === id)?.intervalTime ?? null;
  if (type !== ESpriteType.Monster) return null;
  const groupOf = (scene: number) => tables.SceneRef?.find(({ refId }) => refId === scene)?.group;
  const group = groupOf(sceneId);
  const livesHere = tables.RefreshMonsterRef?.some(each => each.monsterId === id && groupOf(each.sceneId) === group);
  return livesHere ? (tables.MonsterRef?.find(({ refId }) => refId === id)?.rebirth ?? null) : null;
}

/** Whether enough time has passed since its last death. */
export const livesAgain = (diedAt: number | undefined, rebirth: number, now: number): boolean =>
  diedAt === undefined || now >= diedAt + (rebirth - grace) * 1000;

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
