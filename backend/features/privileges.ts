import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import type { Context } from '../Context';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import type { Player } from '../Player';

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
  const length = context.row('PrivilegeRef', privilegeRefId).day * 86_400_000;
  if (!auto || !card || card.since + card.times * length < context.now()) return context.fail(ErrorCode.NotAllowed);
  const own = data(player);
  const isOn = !own.auto.includes(funcId);
  own.auto = isOn ? [...own.auto, funcId] : own.auto.filter(id => id !== funcId);
  return { funcInfo: { funcId, auto: isOn } };
});

/** What all active cards add together, by `PrivilegeEnum`. */
export function privilegeNum(context: Context, type: number): number {
  const { tables } = context.world;
  const isActive = (refId: number) => {
    const card = data(context.player).cards[refId];
    const day = tables.PrivilegeRef?.find(row => row.refId === refId)?.day ?? 0;
    return !!card && card.since + card.times * day * 86_400_000 > context.now();
  };
  const rows = tables.PrivilegeFuncRef?.filter(row => row.type === type && isActive(row.privilegeRefId)) ?? [];
  return rows.reduce((sum, { effect }) => sum + effect, 0);
}

/** For testers: a card, all of them if none is named. */
privilegesFeature.command('privilege', (player, argument, context) => {
  for (const { refId } of context.world.tables.PrivilegeRef ?? []) {
    if (argument && refId !== Number(argument)) continue;
    data(player).cards[refId] = { since: context.now(), times: 1 };
    context.push(CmdCode.PrivilegeInfoBc, { info: describe(player, refId) });
  }
});
