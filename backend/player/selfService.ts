import { CmdCode } from '#net/CmdCode';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { playersOf } from '../login/accounts';
import { partFromAccount } from '../login/login';
import { isNameTaken, legible } from './people';
import { profile } from './player';

/** What a player does with himself: a new name, gift codes, the end of his role. */
export const selfServiceFeature = new Feature('selfService');

const data = selfServiceFeature.data({ codes: [] as string[], transferRewardTaken: false });

/** Printed on leaflets in the harbour; each player may use each once. */
const giftCodes: Readonly<Record<string, string>> = {
  ORANGE: '1_101_100#1_105_5000',
  HARBOUR: '1_103_2000#1_104_2000',
};

selfServiceFeature.handle(CmdCode.PlayerChangeName, (player, { name }, context) => {
  const rules = context.world.tables.GlobalRef?.[0];
  const { length } = [...name];
  const fits = name === name.trim() && length >= (rules?.playerNicknameMinLen ?? 1);
  if (!fits || length > (rules?.playerNicknameMaxLen ?? 12)) return context.fail(ErrorCode.BadName);
  if (name !== legible(name)) return context.refuse('名字里有看不见的字符');
  if (isNameTaken(context.world, name)) return context.fail(ErrorCode.NameTaken);
  const own = profile(player);
  if (own.changeNameCount) context.pay(rules?.playerChangeNameCost ?? '');
  own.changeNameCount++;
  own.nickname = name;
});

selfServiceFeature.handle(CmdCode.PlayerUseCdKey, (player, { code }, context) => {
  const key = code.trim().toUpperCase();
  if (!Object.hasOwn(giftCodes, key)) return context.refuse('没有这个兑换码，看看有没有写错');
  const { codes } = data(player);
  if (codes.includes(key)) return context.refuse('这个兑换码已经用过了');
  codes.push(key);
  return { reward: context.give(giftCodes[key]) };
});

/** The account may begin anew on that server; what others have of the role stays. */
selfServiceFeature.handle(CmdCode.PlayerWriteOff, (player, _, { world }) => {
  const roles = playersOf(world, player.id);
  roles?.splice(
    roles.findIndex(({ playerId }) => playerId === player.id),
    1,
  );
  partFromAccount(player);
});

selfServiceFeature.handle(CmdCode.PlayerWx2AppRewardInfo, player => ({ getReward: data(player).transferRewardTaken }));

selfServiceFeature.handle(CmdCode.PlayerWx2AppRewardGet, (player, _, context) => {
  if (data(player).transferRewardTaken) return context.fail(ErrorCode.AlreadyTaken);
  data(player).transferRewardTaken = true;
  return { reward: context.give(context.world.tables.GlobalRef?.[0].wx2AppReward ?? '') };
});
