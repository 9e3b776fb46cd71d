import { EAttrType } from '#frame/enums/EAttrType';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import type { Context } from '../Context';
import { describeAnybody } from '../captains/describe';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { serverIds } from '../login/servers';
import { profile } from '../player/player';
import { listRanks, pageOf, ranksBy } from './rankings';

/** Lists of ranks, and what there is for all when somebody is the first to get somewhere. */
export const ranksFeature = new Feature('ranks');

const data = ranksFeature.data({ claimed: [] as number[] });
/** By list: of how many first ones the client knows. */
const told = ranksFeature.memory(() => new Map<number, number>());
/** Who it was, by "server_row". */
const worldData = ranksFeature.worldData({ firsts: {} as Record<string, number> });

ranksBy(net.CmdRankType.rank_power, {
  ofPlayer: player => profile(player).attrs[EAttrType.power] ?? 0,
  ofCaptain: ({ power }) => power,
});
ranksBy(net.CmdRankType.rank_lv, {
  ofPlayer: player => profile(player).level,
  ofCaptain: ({ level }) => level,
});

ranksFeature.handle(CmdCode.RankInfo, (player, { type, index }, { world }) => ({
  type,
  ...pageOf(player, listRanks(world, type, profile(player).serverId), index),
}));

/** Across all servers. */
function remotePageOf({ player, world }: Context, type: number, index: number) {
  const { rankInfos, ...page } = pageOf(player, listRanks(world, type), index);
  return {
    ...page,
    rankInfos: rankInfos.flatMap(({ playerId, playerScore, reportTime }) => {
      const desc = describeAnybody(world, playerId);
      return desc ? { desc, playerScore, recordTime: reportTime } : [];
    }),
  };
}

ranksFeature.handle(CmdCode.RemoteSystemRankInfo, (_, { type, index }, context) => ({
  type,
  ...remotePageOf(context, type, index),
}));

/** The list that opens with a function. */
ranksFeature.handle(CmdCode.FuncRankInfo, (_, { functionId, index }, context) => {
  const { RankTypeRef = [] } = context.world.tables;
  const { type } = RankTypeRef.find(({ fnId }) => fnId === functionId) ?? context.fail(ErrorCode.NotFound);
  return { ...remotePageOf(context, type, index ?? 1), serverIds };
});

// ---- the first ones

const rowsOf = ({ world }: Context, type: number) =>
  world.tables.RankFirstPassRef?.filter(({ rankType }) => rankType === type) ?? [];

/** Whoever leads when somebody asks has been the first. */
function firstPasses(context: Context, type: number): net.CmdRankFirstPass[] {
  const { world, player } = context;
  const { serverId } = profile(player);
  const { firsts } = worldData(world);
  const [leader] = listRanks(world, type, serverId);
  return rowsOf(context, type).flatMap(({ refId, need }) => {
    const key = `${serverId}_${refId}`;
    if (!firsts[key] && leader && leader.playerScore >= need) firsts[key] = leader.playerId;
    const who = firsts[key] ? describeAnybody(world, firsts[key]) : null;
    if (!who) return [];
    return { refId, playerId: who.playerId, playerName: who.nickname, cmdPersonalityVO: who.personality };
  });
}

/** The other captains get on by the hour, without a word: then whoever plays on hears of it. */
ranksFeature.on('hourly', (player, context) => {
  for (const [rankType, known] of told(player)) {
    const passed = firstPasses(context, rankType);
    if (passed.length === known) continue;
    told(player).set(rankType, passed.length);
    context.push(CmdCode.RankFirstPassBc, { rankType, firstPasses: passed });
  }
});

ranksFeature.handle(CmdCode.RankFirstPassInfo, (player, { type }, context) => {
  const passed = firstPasses(context, type);
  told(player).set(type, passed.length);
  const rewardIds = rowsOf(context, type).map(({ refId }) => refId);
  return { firstPasses: passed, rewardIds: rewardIds.filter(id => data(player).claimed.includes(id)) };
});

ranksFeature.handle(CmdCode.RankFirstPassReward, (player, { type }, context) => {
  const { claimed } = data(player);
  const passed = firstPasses(context, type).map(({ refId }) => refId);
  const due = rowsOf(context, type).filter(({ refId }) => passed.includes(refId) && !claimed.includes(refId));
  if (!due.length) return context.refuse('暂无可领取的奖励');
  claimed.push(...due.map(({ refId }) => refId));
  const reward = context.give(due.map(row => row.reward).join('#'));
  return { rewardIds: due.map(({ refId }) => refId), reward };
});
