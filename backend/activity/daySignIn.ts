import { ConditionType } from '#frame/enums/ConditionType';
import { CmdCode } from '#net/CmdCode';
import type { Context } from '../Context';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { progress } from '../progress';

/** Sign-ins in rounds of so many days. Whoever has paid something today may take the day's gift twice. */
export const daySignInFeature = new Feature('daySignIn');

const data = daySignInFeature.data({ groupId: 1, days: [] as number[], signCount: 0, pay: false });

const rowsOf = ({ world }: Context, groupId: number) =>
  world.tables.DaySignInRef?.filter(row => row.groupId === groupId) ?? [];

daySignInFeature.handle(CmdCode.DaySignInInfo, player => ({ info: data(player) }));

daySignInFeature.handle(CmdCode.DaySignInReward, (player, _, context) => {
  const kept = data(player);
  if (kept.signCount > (kept.pay ? 1 : 0)) return context.fail(ErrorCode.AlreadyTaken);
  const day = kept.days.length + (kept.signCount ? 0 : 1);
  const row = rowsOf(context, kept.groupId).find(each => each.day === day);
  if (!row) return context.fail(ErrorCode.NotFound);
  if (!kept.signCount) kept.days.push(day);
  kept.signCount++;
  const reward = context.give(row.reward);
  progress(context, ConditionType.SignIn);
  return { info: data(player), reward };
});

daySignInFeature.on('daily', (player, context) => {
  const kept = data(player);
  kept.signCount = 0;
  kept.pay = false;
  if (kept.days.length < rowsOf(context, kept.groupId).length) return;
  kept.days = [];
  kept.groupId = rowsOf(context, kept.groupId + 1).length ? kept.groupId + 1 : 1;
});

daySignInFeature.on('paid', (player, context) => {
  if (data(player).pay) return;
  data(player).pay = true;
  context.push(CmdCode.DaySignInBc, { info: data(player) });
});
