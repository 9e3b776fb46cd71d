import { EInsType } from '#combat/enums';
import { ConditionType } from '#frame/enums/ConditionType';
import { PrivilegeEnum } from '#frame/enums/shared';
import type { InsRef } from '#instance/ins/insRefs';
import { isOpenDay } from '#instance/ins/openDays';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import type { Context } from '../Context';
import { dayOf, wallOf } from '../calendar';
import { heroesOf } from '../combat/fighters';
import { battleOf, fightOf, leaveFight, openFight, plannerOf, plansFights } from '../combat/fights';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { readGoods } from '../items/rewardKey';
import { openFunctions } from '../player/functions';
import { profile } from '../player/player';
import { progress } from '../progress';
import { privilegeNum } from '../shop/privileges';

/** Instances that are entered by their number, and the daily dungeons among them. */
export const instancesFeature = new Feature('instances');

/** By instance: the highest level that was won, after which the next one is open, and when tickets were last given. */
const data = instancesFeature.data({
  won: {} as Record<number, number>,
  supplied: {} as Record<number, number>,
  /** The same for those that a card adds. */
  added: {} as Record<number, number>,
});

const rowOf = ({ world }: Context, refId: number, level: number) =>
  world.tables.InsLvRef?.find(({ insId, lv }) => insId === refId && lv === level);
const wonIn = ({ player }: Context, refId: number) => data(player).won[refId] ?? 0;
const openIn = (context: Context, refId: number) => {
  const won = wonIn(context, refId);
  return rowOf(context, refId, won + 1) ? won + 1 : Math.max(1, won);
};
const describe = (context: Context, refId: number): net.CmdInsVO => ({ refId, lv: openIn(context, refId) });

instancesFeature.handle(CmdCode.InsInfo, (_, _request, context) => ({
  infos: (context.world.tables.InsRef ?? []).map(({ refId }) => describe(context, refId)),
}));

instancesFeature.handle(CmdCode.InsEnter, (_, { refId, generals, lv }, context) => {
  const ins = context.row('InsRef', refId);
  const level = rowOf(context, refId, lv || 1);
  const planner = plannerOf(ins.type);
  if (!level || !planner) return context.fail(ErrorCode.NotFound);
  const plan = planner(context, level, ins);
  const heroes = plan.heroes ?? heroesOf(context, level.sceneId, generals.length ? { ids: generals } : {});
  return { data: openFight(context, { insId: refId, lv: level.lv, ...plan, heroes }).describe() };
});

instancesFeature.handle(CmdCode.InsStart, (player, { uid }, context) => {
  const fight = fightOf(player);
  if (fight?.uid !== uid) return context.fail(ErrorCode.NotFound);
  fight.start(context);
});

/** He leaves before the end; or asks how it ended. */
instancesFeature.handle(CmdCode.InsSettlement, (player, { uid }, context) => {
  const fight = fightOf(player);
  if (fight?.uid !== uid) return context.fail(ErrorCode.NotFound);
  if (fight.won === null) fight.conclude(context, false);
  leaveFight(context);
  return { infos: describe(context, fight.ins.refId), data: fight.describe(), success: !!fight.won };
});

// ---- the daily dungeons

const daily = [EInsType.InsHJC, EInsType.InsKC, EInsType.InsYS, EInsType.InsExp, EInsType.Test];

for (const type of daily)
  plansFights(type, (context, { lv, reward, lootConfig }, ins) => {
    checkOpen(context, ins);
    if (lv > openIn(context, ins.refId)) return context.refuse('先通关前一级');
    for (const { refId, count } of readGoods(ins.cost))
      if (context.countOf(refId) < count) return context.fail(ErrorCode.NotEnoughItems);
    let isPaid = false;
    return {
      fallen(inside, { uid }, fight) {
        // Whoever turns back at the door, or loses his line there, keeps his ticket.
        if (!isPaid) payEntry(inside, ins);
        isPaid = true;
        return fight.isLastFoe(uid) ? `${lootConfig}#${reward}` : lootConfig; // the counter ends at what the result tells
      },
      verdict(inside, isWon) {
        if (!isWon) return;
        data(inside.player).won[ins.refId] = Math.max(lv, wonIn(inside, ins.refId));
      },
      record: inside => describe(inside, ins.refId),
    };
  });

const isUnlocked = ({ player }: Context, { fnId }: InsRef) => !fnId || openFunctions(player).includes(fnId);

/** Every day begins with so many tickets for each instance. */
const dailyTickets = 2;

function supply(context: Context) {
  const { supplied, added } = data(context.player);
  const today = dayOf(context.now());
  const more = privilegeNum(context, PrivilegeEnum.PrivilFuBen);
  for (const ins of context.world.tables.InsRef ?? []) {
    if (!ins.show || !isUnlocked(context, ins)) continue;
    if (supplied[ins.refId] !== today) {
      supplied[ins.refId] = today;
      fillUp(context, ins, dailyTickets);
    }
    if (more && added[ins.refId] !== today) {
      added[ins.refId] = today;
      const held = Math.max(...readGoods(ins.cost).map(({ refId }) => context.countOf(refId)));
      fillUp(context, ins, Math.min(held, dailyTickets) + more);
    }
  }
}

function fillUp(context: Context, { cost }: InsRef, tries: number) {
  const lacking = readGoods(cost).map(({ refId, count }) => ({
    refId,
    count: Math.max(0, count * tries - context.countOf(refId)),
  }));
  context.give(lacking.filter(({ count }) => count));
}

for (const occasion of ['entered', 'daily', 'progressed', 'paid'] as const)
  instancesFeature.on(occasion, (_, context) => supply(context));

function checkOpen(context: Context, ins: InsRef) {
  const { openConfig } = ins;
  if (!isUnlocked(context, ins)) return context.fail(ErrorCode.NotBuilt);
  const today = wallOf(context.now());
  if (!isOpenDay(openConfig, today.getUTCDay() || 7, today.getUTCDate())) return context.refuse('今天没有开放');
}

function payEntry(context: Context, { type, cost }: InsRef, times = 1) {
  context.pay(readGoods(cost).map(({ refId, count }) => ({ refId, count: count * times })));
  progress(context, ConditionType.Instance, type, times);
}

/** Whoever has won may take the reward of his highest level without a fight. */
instancesFeature.handle(CmdCode.InsSwitch, (player, { refId, count }, context) => {
  const ins = context.row('InsRef', refId);
  const level = rowOf(context, refId, wonIn(context, refId));
  if (!level || !daily.includes(ins.type) || !ins.cost || !(count > 0)) return context.fail(ErrorCode.NotAllowed);
  if (!context.row('VipLevelRef', profile(player).vipLevel).insSwitch) return context.fail(ErrorCode.NotAllowed);
  checkOpen(context, ins);
  payEntry(context, ins, count);
  const rewards = readGoods(level.switchReward).map(item => ({ ...item, count: item.count * count }));
  return { rewards: context.earn(rewards) };
});

/** For testers: a level is open as if all before it had been won. */
instancesFeature.handle(CmdCode.InsSetLv, (player, { refId, lv }, context) => {
  if (!context.world.isGmAllowed || !rowOf(context, refId, lv)) return context.fail(ErrorCode.NotAllowed);
  data(player).won[refId] = lv - 1;
  return { infos: describe(context, refId) };
});

/** Whom a crew has been told to attack, and spells on others' heroes. */
instancesFeature.handle(CmdCode.BehaviorPush, (player, data, context) => battleOf(player)?.pass?.(context, data));

/** Hits that the server judges, in whatever fight. */
instancesFeature.handle(CmdCode.DamageApply, (player, { vo }, context) => battleOf(player)?.strike(context, vo));
