import { EInsType } from '#combat/enums';
import { ConditionType } from '#frame/enums/ConditionType';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import type { Context } from '../Context';
import { heroesOf } from '../combat/fighters';
import { plansFights } from '../combat/fights';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { fitting, teamOf } from '../hero/crew';
import { progress, reach } from '../progress';
import { type Ranking, ranksBy } from '../social/rankings';

/** The tower: one floor after the other, a chest on every tenth, and a reward for each day. */
export const towerFeature = new Feature('tower');

const data = towerFeature.data({
  /** The highest floor that he has passed. */
  floor: 0,
  /** Empty as long as he climbs with his line-up. */
  team: [] as number[],
  chests: [] as number[],
  hasDaysReward: false,
});

/** What the last floor has brought, until the client asks for it. */
const spoils = towerFeature.memory(() => ({ reward: [] as net.CmdItemVO[] }));

const ownTeam = (context: Context): number[] => teamOf(context, data(context.player).team);

function describe(context: Context): net.CmdTowerInfo {
  const { floor, chests, hasDaysReward } = data(context.player);
  return { refId: floor, generalIds: ownTeam(context), processIds: chests, rankReward: hasDaysReward };
}

towerFeature.handle(CmdCode.TowerInfo, (_player, _request, context) => ({ info: describe(context) }));

towerFeature.handle(CmdCode.TowerChangeTeam, (player, { generalIds }, context) => {
  const team = fitting(context, generalIds);
  if (!team.length) return context.refuse('至少保留一个上阵船员');
  if (generalIds.length > team.length) return context.refuse('上阵位已满');
  data(player).team = team;
  return { info: describe(context) };
});

// ---- a floor

const ticketOf = ({ world }: Context) => world.tables.TowerConfigRef?.[0].costItemId ?? 0;

/** The ticket is paid by the victory: who loses may try again. */
plansFights(EInsType.Tower, (context, { lv, sceneId, reward }) => {
  if (lv !== data(context.player).floor + 1) return context.refuse('先登上前一层');
  if (!context.countOf(ticketOf(context))) return context.fail(ErrorCode.NotEnoughItems);
  spoils(context.player).reward = [];
  return {
    heroes: heroesOf(context, sceneId, { ids: ownTeam(context) }),
    verdict(inside, isWon) {
      progress(inside, ConditionType.Instance, EInsType.Tower);
      if (!isWon) return;
      inside.pay([{ refId: ticketOf(inside), count: 1 }]);
      data(inside.player).floor = lv;
      reach(inside, ConditionType.Floor, EInsType.Tower, lv);
      spoils(inside.player).reward = inside.earn(reward);
    },
  };
});

towerFeature.handle(CmdCode.TowerStart, () => {});

/** The client says how it ended; what counts is what the fight has found. */
towerFeature.handle(CmdCode.TowerEnd, (player, _request, context) => {
  const last = spoils(player);
  const { reward } = last;
  last.reward = [];
  return { info: describe(context), reward };
});

// ---- ranks

/** As high as his crew would be strong enough. */
const ranking: Ranking = {
  ofPlayer: player => data(player).floor,
  ofCaptain: ({ power }, { tables }) =>
    tables.TowerLevelRef?.reduce((highest, row) => (row.power <= power ? Math.max(highest, row.refId) : highest), 0) ??
    0,
};
ranksBy(net.CmdRankType.rank_tower, ranking);
ranksBy(net.CmdRankType.rank_tower_reward, ranking);

// ---- chests and the day's reward

towerFeature.handle(CmdCode.TowerProcessReward, (player, { processId }, context) => {
  const { floor, chests } = data(player);
  const { reward } = context.row('TowerProcessRef', processId);
  if (floor < processId) return context.refuse(`登上第${processId}层后可领取`);
  if (chests.includes(processId)) return context.fail(ErrorCode.AlreadyTaken);
  chests.push(processId);
  return { info: describe(context), reward: context.earn(reward) };
});

towerFeature.handle(CmdCode.TowerRankReward, (player, _request, context) => {
  const own = data(player);
  const band = context.world.tables.TowerRankRewardRef?.find(
    ({ minRank, maxRank }) => minRank <= own.floor && own.floor <= maxRank,
  );
  if (!band) return context.refuse('先登上第1层');
  if (own.hasDaysReward) return context.fail(ErrorCode.AlreadyTaken);
  own.hasDaysReward = true;
  return { info: describe(context), reward: context.earn(band.reward) };
});

towerFeature.on('daily', player => {
  data(player).hasDaysReward = false;
});

/** For testers: so many floors are passed. */
towerFeature.command('tower', (player, argument, context) => {
  const floor = Number(argument);
  if (!context.world.tables.TowerLevelRef?.some(({ refId }) => refId === floor) && floor !== 0)
    return context.fail(ErrorCode.NotFound);
  data(player).floor = floor;
  reach(context, ConditionType.Floor, EInsType.Tower, floor);
});
