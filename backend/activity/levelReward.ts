import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { levelRewards } from '../../content/balance/occasions';
import { planOf } from '../../content/balance/week';
import { reward } from '../../content/tables/values';
import type { Context } from '../Context';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { profile } from '../player/player';
import { activityOf, followActivity, planActivity, roundOf, sendLeftovers, tablesOf } from './activities';

/** A reward for each level on a list. */
export const levelRewardFeature = new Feature('levelReward');

const type = net.CmdEnumActivityType.LevelReward;

planActivity({
  id: 'LevelReward',
  type,
  ...planOf('LevelReward'),
  tables: {
    levelRewardRef: levelRewards.map(({ level, reward: gifts }) => ({
      refId: level,
      desc: `你升到${level}级`,
      reward: reward(...gifts),
    })),
  },
});

const newRound = () => ({ claimed: [] as number[] });
const data = levelRewardFeature.data({ rounds: {} as Record<string, ReturnType<typeof newRound>> });

function enter(context: Context, activityId: string) {
  const { info, rowsOf } = activityOf(context, activityId, type);
  return {
    rows: rowsOf('levelRewardRef'),
    round: roundOf(data(context.player).rounds, info, newRound),
  };
}

levelRewardFeature.handle(CmdCode.LevelRewardInfo, (_, { activityId }, context) => ({
  refIds: enter(context, activityId).round.claimed,
}));

levelRewardFeature.handle(CmdCode.LevelRewardGet, (player, { activityId, refId }, context) => {
  const { rows, round } = enter(context, activityId);
  const row = rows.find(each => each.refId === refId) ?? context.fail(ErrorCode.NotFound);
  if (round.claimed.includes(refId)) return context.fail(ErrorCode.AlreadyTaken);
  if (profile(player).level < refId) return context.fail(ErrorCode.NotAllowed);
  round.claimed.push(refId);
  return { refIds: round.claimed, reward: context.give(row.reward) };
});

/** What has been reached and never taken comes by mail. */
followActivity(type, {
  ends(context, info) {
    const { level } = profile(context.player);
    const { rounds } = data(context.player);
    const claimed = rounds[info.activityId]?.claimed ?? [];
    const left = tablesOf(info)('levelRewardRef').filter(({ refId }) => refId <= level && !claimed.includes(refId));
    sendLeftovers(
      context,
      info.activityName,
      left.map(({ reward }) => reward),
    );
    delete rounds[info.activityId];
  },
});
