import { ConditionType } from '#frame/enums/ConditionType';
import { PrivilegeEnum } from '#frame/enums/shared';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import type { BoxRef } from '#world/scene/sceneRefs';
import { asksNow } from '../activity/tasks/tasks';
import type { Context } from '../Context';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { readGoods } from '../items/rewardKey';
import { profile } from '../player/player';
import { progress } from '../progress';
import { privilegeNum } from '../shop/privileges';

/** The chests on the islands. Each place has one, and some time after it was opened another. */
export const boxesFeature = new Feature('boxes');

const data = boxesFeature.data({
  /** Today. */
  opened: 0,
  boxes: [] as net.BoxVO[],
  /** When the last one was opened there, by place. */
  emptied: {} as Record<string, number>,
});

/** Whether he may open more today, as the client knows it. */
const told = boxesFeature.memory(() => ({ mayOpen: true }));

const refill = 3 * 60_000;
/** A time that has passed: what ends then is gone from the map. */
const over = 1;

/** Who may open chests for twice the reward: filled in by whatever sells that. */
export const doubles = { isOpen: (_context: Context): boolean => false };

const placeOf = ({ sceneId, x, y }: net.BoxVO) => `${sceneId}_${x}_${y}`;
const refOf = ({ world }: Context, { refId }: net.BoxVO) => world.tables.BoxRef?.find(row => row.refId === refId);

/** All that lie there now: new ones have come to empty places. */
function boxesOf(context: Context): net.BoxVO[] {
  const own = data(context.player);
  const now = context.now();
  own.boxes = own.boxes.filter(({ expire }) => !expire || expire > now);
  const taken = new Set(own.boxes.map(placeOf));
  const rows = context.world.tables.BoxRef ?? [];
  for (const [key, kinds] of byPlace(rows)) {
    if (taken.has(key) || now < (own.emptied[key] ?? Number.NEGATIVE_INFINITY) + refill) continue;
    const [sceneId, x, y] = key.split('_').map(Number);
    own.boxes.push(make(context, pick(context, kinds), { sceneId, x, y }));
  }
  return own.boxes;
}

function byPlace(rows: readonly BoxRef[]): Map<string, BoxRef[]> {
  const places = new Map<string, BoxRef[]>();
  for (const row of rows)
    for (const place of row.places.split('#').filter(Boolean)) {
      const key = `${row.sceneId}_${place}`;
      places.set(key, [...(places.get(key) ?? []), row]);
    }
  return places;
}

function pick(context: Context, kinds: readonly BoxRef[]): BoxRef {
  let luck = context.random() * kinds.reduce((sum, { weight }) => sum + weight, 0);
  return kinds.find(({ weight }) => (luck -= weight) < 0) ?? kinds[0];
}

const make = (context: Context, { refId, aliveTime }: BoxRef, place: Pick<net.BoxVO, 'sceneId' | 'x' | 'y'>) => ({
  uid: context.world.nextUid(),
  refId,
  expire: aliveTime && context.now() + aliveTime * 1000,
  ...place,
});

/** What a boss leaves where it falls, a place in the world. */
export function dropBox(context: Context, place: Pick<net.BoxVO, 'sceneId' | 'x' | 'y'>): net.BoxVO[] {
  const kinds = (context.world.tables.BoxRef ?? []).filter(({ sceneId }) => !sceneId);
  if (!kinds.length) return [];
  const box = make(context, pick(context, kinds), { ...place, x: Math.round(place.x), y: Math.round(place.y) });
  data(context.player).boxes.push(box);
  return [box];
}

function limitOf(context: Context): number {
  const { tables } = context.world;
  const { level, vipLevel } = profile(context.player);
  const more = tables.BoxCountRef?.findLast(({ lv }) => lv <= level)?.add ?? 0;
  const forVip = tables.VipLevelRef?.find(({ refId }) => refId === vipLevel)?.addOpenCount ?? 0;
  const first = tables.BoxConfigRef?.[0]?.initCount ?? 0;
  return first + more + forVip + privilegeNum(context, PrivilegeEnum.PrivilYwBx);
}

const isFind = (context: Context, box: net.BoxVO) => !!refOf(context, box)?.sceneId;

/** What a boss leaves has been fought for, and the story goes on, however many he has opened. */
const mayOpen = (context: Context): boolean =>
  data(context.player).opened < limitOf(context) || asksNow(context, ConditionType.Box);

/** As the client shall know them: no island calls anybody to a chest that he may not open. */
function shownBoxes(context: Context): net.BoxVO[] {
  const isOpen = mayOpen(context);
  told(context.player).mayOpen = isOpen;
  return boxesOf(context).map(box => (isOpen || !isFind(context, box) ? box : { ...box, expire: over }));
}

const tell = (context: Context) => context.push(CmdCode.BoxRefreshBc, { vos: shownBoxes(context) });

/** The last one of a day takes the others along; a level, a task that asks for them and the next day bring them back. */
function tellChange(context: Context) {
  if (told(context.player).mayOpen !== mayOpen(context)) tell(context);
}

const changing: readonly ConditionType[] = [
  ConditionType.Box,
  ConditionType.MainTask,
  ConditionType.Level,
  ConditionType.VipLevel,
];

boxesFeature.on('progressed', (_, context, type) => {
  if (changing.includes(type)) context.afterwards(tellChange);
});

boxesFeature.handle(CmdCode.BoxInfo, (player, _, context) => {
  const vos = shownBoxes(context);
  return { sceneCount: data(player).opened, vos };
});

boxesFeature.handle(CmdCode.BoxOpen, (player, { uid, rate, sceneId }, context) => {
  const own = data(player);
  const box = boxesOf(context).find(each => each.uid === uid && each.sceneId === sceneId);
  const ref = box && refOf(context, box);
  if (!box || !ref) return context.fail(ErrorCode.NotFound);
  if (rate !== 1 && !(rate === 2 && doubles.isOpen(context))) return context.fail(ErrorCode.NotAllowed);
  if (ref.sceneId && !mayOpen(context)) return context.refuse('今天的宝箱都打开了，明天再来');
  if (ref.sceneId) own.opened++;
  own.boxes = own.boxes.filter(each => each !== box);
  if (ref.sceneId) {
    own.emptied[placeOf(box)] = context.now();
    context.later(refill, tell);
  }
  const rewards = context.earn(readGoods(ref.reward).map(item => ({ ...item, count: item.count * rate })));
  progress(context, ConditionType.Box, ref.refId);
  return { rewards, sceneCount: own.opened };
});

boxesFeature.on('daily', (player, context) => {
  data(player).opened = 0;
  context.afterwards(tellChange);
});
