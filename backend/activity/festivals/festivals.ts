import { ConditionType } from '#frame/enums/ConditionType';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { festivals } from '../../../content/balance/festivals';
import { planOf } from '../../../content/balance/week';
import type { Context } from '../../Context';
import { dayOf } from '../../calendar';
import { ErrorCode } from '../../ErrorCode';
import { Feature } from '../../Feature';
import { activityOf, allRunning, followActivity, planActivity, roundOf, sendLeftovers, tablesOf } from '../activities';
import { hubTables, partOf, signTables } from './festivalTables';

/** Three festivals: their hubs, and gifts for whoever comes on several days. The wishes have a feature of their own. */
export const festivalsFeature = new Feature('festivals');

const { ModuleActivity, ModuleSign } = net.CmdEnumActivityType;

for (const festival of festivals) {
  const plan = planOf(festival.fn);
  const tables = hubTables(festival);
  planActivity({ id: festival.fn, type: ModuleActivity, ...plan, description: festival.story, tables });
  planActivity({ id: partOf(festival, 'Sign'), type: ModuleSign, ...plan, tables: signTables(festival) });
}

const newRound = () => ({ day: 0, loginDays: 0, rewardIds: [] as number[] });
type Round = ReturnType<typeof newRound>;
const data = festivalsFeature.data({ rounds: {} as Record<string, Round> });

/** Whoever asks is here today. */
function countDay(context: Context, info: net.CmdDynamicActivityInfo): Round {
  const round = roundOf(data(context.player).rounds, info, newRound);
  const today = dayOf(context.now());
  if (round.day !== today && context.now() < info.endTime) {
    round.day = today;
    round.loginDays++;
  }
  return round;
}

function enter(context: Context, activityId: string) {
  const { info, rowsOf } = activityOf(context, activityId, ModuleSign);
  return { rows: rowsOf('moduleSignRef'), round: countDay(context, info) };
}

const describe = (activityId: string, { loginDays, rewardIds }: Round) => ({ activityId, loginDays, rewardIds });

festivalsFeature.handle(CmdCode.ModuleSignInfo, (_, { activityId }, context) =>
  describe(activityId, enter(context, activityId).round),
);

festivalsFeature.handle(CmdCode.ModuleSignReward, (_, { activityId, refId }, context) => {
  const { rows, round } = enter(context, activityId);
  const row = rows.find(each => each.refId === refId) ?? context.fail(ErrorCode.NotFound);
  if (round.rewardIds.includes(refId)) return context.fail(ErrorCode.AlreadyTaken);
  if (round.loginDays < row.days) return context.fail(ErrorCode.NotAllowed);
  round.rewardIds.push(refId);
  return { activityId, refId, reward: context.give(row.reward) };
});

/** A new day has begun for him. */
festivalsFeature.on('progressed', (_, context, type) => {
  if (type !== ConditionType.LoginDay) return;
  for (const info of allRunning(context, ModuleSign))
    context.push(CmdCode.ModuleSignInfoBc, describe(info.activityId, countDay(context, info)));
});

followActivity(ModuleSign, {
  ends(context, info) {
    const { activityId, activityName } = info;
    const { rounds } = data(context.player);
    const round = rounds[activityId];
    delete rounds[activityId];
    const rows = tablesOf(info)('moduleSignRef');
    const left = rows.filter(({ refId, days }) => round && round.loginDays >= days && !round.rewardIds.includes(refId));
    sendLeftovers(
      context,
      activityName,
      left.map(({ reward }) => reward),
    );
  },
});
