import { CmdCode } from '#net/CmdCode';
import type { Context } from '../Context';
import { Feature } from '../Feature';
import { learned } from '../hero/worldLevel';
import { readGoods } from '../items/rewardKey';
import type { Player } from '../Player';
import { profile } from '../player/player';

/** The crew works on while its captain is away, so many minutes of a day. */
export const onHookFeature = new Feature('onHook');

/** Minutes of today's limit that are used, and when he was last seen. */
const data = onHookFeature.data({ useTime: 0, seen: 0 });

const minute = 60_000;
/** Whoever only looked away finds nothing. */
const least = 5;

function limitOf({ player, world }: Context): number {
  const { vipLevel } = profile(player);
  const more = world.tables.OnHookVipRef?.findLast(({ vipLv }) => vipLevel >= vipLv)?.addTime ?? 0;
  return (world.tables.OnHookRef?.[0].offlineTime ?? 0) + more;
}

onHookFeature.handle(CmdCode.OnHookInfo, player => ({ useTime: data(player).useTime }));

/** A computer that sleeps cuts no line: he has been away since his last word. */
onHookFeature.on('left', (player, context) => {
  const now = context.world.realTime();
  data(player).seen = context.now() - (now - (player.session?.heardAt || now));
});
onHookFeature.on('daily', player => {
  data(player).useTime = 0;
});

for (const occasion of ['entered', 'resumed'] as const) onHookFeature.on(occasion, payForAbsence);

function payForAbsence(player: Player, context: Context) {
  const kept = data(player);
  const away = kept.seen ? Math.floor((context.now() - kept.seen) / minute) : 0;
  kept.seen = context.now();
  const offlineTime = Math.min(away, limitOf(context) - kept.useTime);
  const row = context.world.tables.OnHookLvRef?.find(({ lv }) => lv === profile(player).level);
  if (away < least || offlineTime <= 0 || !row) return;
  kept.useTime += offlineTime;
  const earned = readGoods(row.reward).map(({ refId, count }) => ({ refId, count: count * offlineTime }));
  context.push(CmdCode.OnHookBc, {
    offlineTime,
    useTime: kept.useTime,
    itemVO: context.give(learned(context, earned)),
  });
}
