import { EItemRefId } from '#frame/enums/EItemRefId';
import { PrivilegeEnum } from '#frame/enums/shared';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import type { Context } from '../Context';
import { dayLength } from '../calendar';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { type Goods, readGoods } from '../items/rewardKey';
import type { Player } from '../Player';
import type { Tables } from '../World';
import { offer } from './pay';

/** The privilege cards that players have, and what they have switched on. */
export const privilegesFeature = new Feature('privileges');

const data = privilegesFeature.data({
  cards: {} as Record<number, { since: number; times: number }>,
  /** Rows of `PrivilegeFuncRef`. */
  auto: [] as number[],
});

function describe(player: Player, refId: number): net.CmdPrivilegeInfo {
  const { cards, auto } = data(player);
  const { since = 0, times = 0 } = cards[refId] ?? {};
  const funcInfos = auto.map(funcId => ({ funcId, auto: true }));
  return { refId, effectTime: since, buyTimes: times, funcInfos };
}

privilegesFeature.handle(CmdCode.PrivilegeInfo, (player, _, { world }) => ({
  infos: (world.tables.PrivilegeRef ?? []).map(({ refId }) => describe(player, refId)),
}));

privilegesFeature.handle(CmdCode.PrivilegeAutoChange, (player, { funcId }, context) => {
  const { privilegeRefId, auto } = context.row('PrivilegeFuncRef', funcId);
  const card = data(player).cards[privilegeRefId];
  const length = context.row('PrivilegeRef', privilegeRefId).day * dayLength;
  if (!auto || !card || card.since + card.times * length < context.now()) return context.fail(ErrorCode.NotAllowed);
  const own = data(player);
  const isOn = !own.auto.includes(funcId);
  own.auto = isOn ? [...own.auto, funcId] : own.auto.filter(id => id !== funcId);
  return { funcInfo: { funcId, auto: isOn } };
});

const names = ['水手特权卡', '舵手特权卡', '船长特权卡'];

const cardOf = ({ PrivilegeRef = [] }: Tables, productId: number) =>
  PrivilegeRef.find(row => row.productId === productId)!;

offer(net.CmdPayType.PrivilegeType, {
  products: ({ PrivilegeRef = [] }) =>
    PrivilegeRef.map(({ productId, refId }) => ({ rechargeId: productId, name: names[refId - 1] })),
  /** While it lasts, another purchase adds its days. */
  grant(context, { productId }) {
    const { refId, day } = cardOf(context.world.tables, productId);
    const { cards } = data(context.player);
    const card = cards[refId];
    const isActive = !!card && card.since + card.times * day * dayLength > context.now();
    cards[refId] = isActive ? { ...card, times: card.times + 1 } : { since: context.now(), times: 1 };
    context.push(CmdCode.PrivilegeInfoBc, { info: describe(context.player, refId) });
  },
});

/** What all active cards add together, by `PrivilegeEnum`. */
export function privilegeNum(context: Context, type: number): number {
  const { tables } = context.world;
  const isActive = (refId: number) => {
    const card = data(context.player).cards[refId];
    const day = tables.PrivilegeRef?.find(row => row.refId === refId)?.day ?? 0;
    return !!card && card.since + card.times * day * dayLength > context.now();
  };
  const rows = tables.PrivilegeFuncRef?.filter(row => row.type === type && isActive(row.privilegeRefId)) ?? [];
  return rows.reduce((sum, { effect }) => sum + effect, 0);
}

const resources: readonly number[] = [EItemRefId.Gold, EItemRefId.Meat, EItemRefId.Wood];

/** What somebody has fought for, with what his cards add. Of a small amount it adds a piece now and then. */
export function enriched(context: Context, goods: Goods): Goods {
  const percent = privilegeNum(context, PrivilegeEnum.PrivilYw);
  if (!percent) return goods;
  return readGoods(goods).map(({ refId, count }) => ({
    refId,
    count: resources.includes(refId) ? count + Math.floor((count * percent) / 100 + context.random()) : count,
  }));
}

/** For testers: a card, all of them if none is named. */
privilegesFeature.command('privilege', (player, argument, context) => {
  for (const { refId } of context.world.tables.PrivilegeRef ?? []) {
    if (argument && refId !== Number(argument)) continue;
    data(player).cards[refId] = { since: context.now(), times: 1 };
    context.push(CmdCode.PrivilegeInfoBc, { info: describe(player, refId) });
  }
});
