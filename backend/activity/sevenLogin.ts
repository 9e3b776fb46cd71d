import { ConditionType } from '#frame/enums/ConditionType';
import { CmdCode } from '#net/CmdCode';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { profile } from '../player/player';
import { progress } from '../progress';

/** A gift for each of the first seven days on which somebody comes. */
export const sevenLoginFeature = new Feature('sevenLogin');

const data = sevenLoginFeature.data({ taken: [] as number[] });
const taken = 2;

const describe = (player: Player) => ({
  loginDays: profile(player).loginDays,
  rewards: data(player).taken.map(day => ({ day, status: taken })),
});

sevenLoginFeature.handle(CmdCode.SevenLoginInfo, player => ({ infos: describe(player) }));

sevenLoginFeature.handle(CmdCode.SevenLoginReward, (player, { days }, context) => {
  const row = context.world.tables.SevenLoginRef?.find(({ refId }) => refId === days);
  if (!row) return context.fail(ErrorCode.NotFound);
  if (data(player).taken.includes(days)) return context.fail(ErrorCode.AlreadyTaken);
  if (profile(player).loginDays < row.loginDay) return context.fail(ErrorCode.NotAllowed);
  data(player).taken.push(days);
  const rewards = context.give(row.reward);
  progress(context, ConditionType.LoginGift);
  return { infos: describe(player), rewards };
});
