import { expect, test } from 'vitest';
import { ConditionType } from '#frame/enums/ConditionType';
import { EModifyType } from '#guild/guild/enums';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { dayLength } from '../calendar';
import { ErrorCode } from '../ErrorCode';
import { doneOf } from '../progress';
import { TestGame, type TestPlayer } from '../testing';

const { PRESIDENT, VICE_PRESIDENT, ELITE } = net.CmdMemberType;
const { ALLOW, REJECT_ALL } = net.CmdApplyAction;
const hour = dayLength / 24;

const wishes = { name: '海风船团', declaration: '', autoApply: true, badgeRefId: 1, baseMapRefId: 1 };

/** Anne leads a guild, Bob and Carl are in it. */
async function start() {
  const game = new TestGame();
  const players: TestPlayer[] = [];
  for (const name of ['anne', 'bob', 'carl']) players.push(await join(game, name));
  const [anne, bob, carl] = players;
  for (const { playerId } of players) game.backend.command(`addItem@${playerId}`, '1_101_9000#1_111_9000');
  const { guildInfo } = anne.ask(CmdCode.GuildCreate, wishes);
  const { guildId } = guildInfo.guild.guild;
  for (const each of [bob, carl]) each.ask(CmdCode.GuildApply, { guildId });
  return { game, anne, bob, carl, guildId };
}

/** Somebody who has come far enough to belong to a guild. */
async function join(game: TestGame, name = 'anne') {
  const player = await game.enter(name);
  game.backend.command('openAllFunc');
  return player;
}

const infoOf = (player: TestPlayer) => player.ask(CmdCode.GuildInfo).guildInfo;

test('there is a guild for whoever sails alone, with equals who greet him and give their part', async () => {
  const game = new TestGame();
  const anne = await join(game);
  const { guildInfos, totalSize } = anne.ask(CmdCode.GuildInfoList, { page: 1 });
  expect([guildInfos.length, totalSize]).toEqual([7, 7]);
  expect(guildInfos.map(({ rank }) => rank)).toEqual([1, 2, 3, 4, 5, 6, 7]);
  expect(anne.ask(CmdCode.GuildApply).isSuccess).toBe(true);
  const joined = infoOf(anne)!;
  expect(joined.guild.guild).toMatchObject({ name: '炖菜锅船团', memberCount: 25, level: 1 });
  for (let second = 0; second < 20; second++) game.skip(1000);
  const greetings = anne.heard(CmdCode.ChatBc).filter(({ chat }) => chat?.channel === net.ChatChannel.Guild);
  expect(greetings.length).toBeGreaterThan(0);
  expect(anne.heard(CmdCode.EmailAddBc)).toHaveLength(1);
  game.skip(dayLength);
  const { dailyGuildExp, guildExp } = infoOf(anne)!.guild;
  expect(guildExp).toBeGreaterThan(500);
  expect(guildExp).toBeLessThan(1300);
  expect(dailyGuildExp).toBeLessThan(guildExp);
  const all = anne.ask(CmdCode.GuildMemberList).memberInfos;
  expect(new Set(all.map(({ baseInfo }) => baseInfo.playerId)).size).toBe(25);
});

test('each role may do what is its own, whatever a client sends', async () => {
  const { game, anne, bob, carl } = await start();
  const stranger = await join(game, 'dora');
  const promote = (who: TestPlayer, type: net.CmdMemberType) => ({ targetId: who.playerId, type });
  anne.ask(CmdCode.GuildNominate, promote(bob, VICE_PRESIDENT));
  const change = (type: EModifyType, param: string) => [CmdCode.GuildChangeBaseInfo, { type, param }] as const;
  // For the president, his deputy, a member, and somebody without a guild: whether he may.
  const table = [
    [...change(EModifyType.Name, '新名字'), [1, 0, 0, 0]],
    [...change(EModifyType.Badge, '2'), [1, 0, 0, 0]],
    [...change(EModifyType.baseMap, '2'), [1, 0, 0, 0]],
    [...change(EModifyType.Declaration, '出\u202e海\n'), [1, 1, 0, 0]],
    [...change(EModifyType.FreeAdd, 'false'), [1, 1, 0, 0]],
    [CmdCode.GuildApplyList, null, [1, 1, 0, 0]],
    [CmdCode.GuildProcessApply, { type: REJECT_ALL }, [1, 1, 0, 0]],
    [CmdCode.GuildMemberList, null, [1, 1, 1, 0]],
    [CmdCode.GuildLogInfo, null, [1, 1, 1, 0]],
    [CmdCode.GuildConstruct, { refId: 1 }, [1, 1, 1, 0]],
    [CmdCode.GuildNominate, promote(carl, VICE_PRESIDENT), [1, 0, 0, 0]],
    [CmdCode.GuildNominate, promote(carl, ELITE), [1, 0, 0, 0]],
    [CmdCode.GuildNominate, promote(anne, ELITE), [0, 0, 0, 0]],
    [CmdCode.GuildExit, { disband: true }, [0, 0, 0, 0]],
    [CmdCode.GuildKickMember, { targetPlayerId: anne.playerId }, [0, 0, 0, 0]],
    [CmdCode.GuildKickMember, { targetPlayerId: stranger.playerId }, [0, 0, 0, 0]],
    [CmdCode.GuildKickMember, { targetPlayerId: bob.playerId }, [0, 0, 0, 0]],
    [CmdCode.GuildKickMember, { targetPlayerId: carl.playerId }, [1, 0, 0, 0]],
  ] as const;
  for (const [code, fields, allowed] of table) {
    const refusals = [anne, bob, carl, stranger].map(player => player.refusal(code, fields as never));
    expect(
      refusals.map(refusal => Number(refusal === undefined)),
      `${code} ${JSON.stringify(fields)}`,
    ).toEqual(allowed);
  }
  expect([infoOf(anne)!.guild.guild.declaration, infoOf(carl)]).toEqual(['出海', undefined]);
  expect(carl.refusal(CmdCode.GuildApply, { guildId: infoOf(anne)!.guild.guild.guildId })).toBe(ErrorCode.Explained);
});

test('whoever is sent away or asked in hears of it, and so do all others', async () => {
  const { game, anne, bob, carl, guildId } = await start();
  anne.ask(CmdCode.GuildChangeBaseInfo, { type: EModifyType.FreeAdd, param: 'false' });
  for (const each of [anne, bob, carl]) each.pushes.length = 0;
  anne.ask(CmdCode.GuildKickMember, { targetPlayerId: bob.playerId });
  const gone = [{ targetPlayerId: bob.playerId }];
  expect([anne, bob, carl].map(each => each.heard(CmdCode.GuildExitBc))).toEqual([[], gone, gone]);
  expect(bob.heard(CmdCode.EmailAddBc)).toHaveLength(1);
  expect(carl.heard(CmdCode.GuildChangeBaseInfoBc).at(-1)!.guildOptInfo).toEqual({ memberCount: 2 });
  game.skip(hour);
  bob.ask(CmdCode.GuildApply, { guildId });
  anne.ask(CmdCode.GuildProcessApply, { type: REJECT_ALL });
  expect(bob.refusal(CmdCode.GuildCancelApply, { guildId })).toBeUndefined(); // nobody has told him
  expect(bob.ask(CmdCode.GuildApply, { guildId }).isSuccess).toBe(false);
  expect(
    anne
      .heard(CmdCode.GuildApplyBc)
      .at(-1)!
      .applies.map(({ playerId }) => playerId),
  ).toContain(bob.playerId);
  const { memberInfos } = anne.ask(CmdCode.GuildProcessApply, { type: ALLOW, targetId: bob.playerId });
  expect(memberInfos.map(({ baseInfo, type }) => [baseInfo.playerId, type])).toEqual([[bob.playerId, ELITE]]);
  expect(bob.heard(CmdCode.GuildJoinBc)[0].guildInfo.guild.guild).toMatchObject({ guildId, memberCount: 3 });
});

test('a player who founds a guild gets company, and the lead back that he has lent', async () => {
  const game = new TestGame();
  const anne = await join(game);
  game.backend.command('addItem', '1_111_9000');
  anne.ask(CmdCode.GuildCreate, { ...wishes, autoApply: false });
  expect(anne.refusal(CmdCode.GuildCreate, wishes)).toBe(ErrorCode.Explained);
  game.skip(60_000);
  const { applies } = anne.ask(CmdCode.GuildApplyList);
  expect(applies).toHaveLength(1);
  const [{ playerId: captain }] = applies;
  anne.ask(CmdCode.GuildProcessApply, { type: ALLOW, targetId: captain });
  anne.ask(CmdCode.GuildNominate, { targetId: captain, type: PRESIDENT });
  expect(infoOf(anne)).toMatchObject({ type: ELITE, guild: { presidentId: captain } });
  anne.pushes.length = 0;
  game.backend.command('level', 20);
  anne.ask(CmdCode.SendChat, { channel: net.ChatChannel.Guild, type: net.ChatType.NormalMsg, msg: '我想当回船长' });
  for (let second = 0; second < 10; second++) game.skip(1000);
  expect(anne.heard(CmdCode.GuildMemberTypeBc)).toEqual([{ targetId: anne.playerId, type: PRESIDENT }]);
  expect(infoOf(anne)!.type).toBe(PRESIDENT);
  game.skip(3 * dayLength);
  expect(anne.ask(CmdCode.GuildApplyList).applies.length).toBe(9); // of ten, one is in
});

test('a walk through the hall is no instance', async () => {
  const { game, anne } = await start();
  const entered = () => doneOf(game.backend.world.player(anne.playerId)!, `${ConditionType.Instance}_1`);
  const before = entered();
  anne.ask(CmdCode.GuildEnterScene);
  expect(entered()).toBe(before);
});

test('donations bring both sides something, chests open for all, and skills make the crew stronger', async () => {
  const { game, anne, bob } = await start();
  const power = () =>
    game.backend.world.player(anne.playerId)!.part('player', { attrs: {} as Record<number, number> }).attrs;
  const { constructInfo, reward } = anne.ask(CmdCode.GuildConstruct, { refId: 1 });
  expect([constructInfo.dailyCount, reward.length]).toEqual([1, 1]);
  expect(anne.refusal(CmdCode.GuildConstruct, { refId: 1 })).toBe(ErrorCode.Explained);
  expect(bob.heard(CmdCode.GuildChangeBaseInfoBc).at(-1)!.guildOptInfo).toMatchObject({ dailyGuildExp: 20 });
  expect(bob.refusal(CmdCode.GuildConstructBoxReward, { boxRefId: 1 })).toBe(ErrorCode.NothingToTake);
  game.backend.command('guildExp', 900);
  expect(bob.ask(CmdCode.GuildConstructBoxReward, { boxRefId: 1 }).reward).toHaveLength(1);
  expect(bob.refusal(CmdCode.GuildConstructBoxReward, { boxRefId: 1 })).toBe(ErrorCode.AlreadyTaken);
  game.backend.command(`addItem@${anne.playerId}`, '1_125_90000');
  const before = JSON.stringify(power());
  expect(anne.ask(CmdCode.GuildSkillLevelUp, { refId: 1 }).guildSkillInfo).toEqual({ refId: 1, level: 1 });
  expect(JSON.stringify(power())).not.toBe(before);
  while (anne.refusal(CmdCode.GuildSkillLevelUp, { refId: 1 }) === undefined);
  expect(anne.ask(CmdCode.GuildSkillList).guildSkillInfos).toEqual([{ refId: 1, level: 18 }]); // a guild of level 3
  game.skip(dayLength);
  expect(anne.ask(CmdCode.GuildConstructInfo)).toMatchObject({ constructInfos: [], boxRefIds: [] });
});
