import { expect, test } from 'vitest';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { TestGame, type TestPlayer } from '../testing';

const { GUILD_BOSS_PREPARE, GUILD_BOSS_START, GUILD_BOSS_END } = net.CmdGuildBossStatus;
const hour = 3_600_000;

async function members(...names: string[]) {
  const game = new TestGame({ random: () => 0.5 });
  const players: TestPlayer[] = [];
  for (const name of names) {
    const player = await game.enter(name);
    players.push(player);
    for (const [command, arg] of [
      ['level', '50'],
      ['openAllFunc', ''],
      ['crew', '5'],
      ['addItem', '1_111_500'],
    ])
      player.ask(CmdCode.GmCommand, { command, arg });
  }
  players[0].ask(CmdCode.GmCommand, { command: 'guildGather', arg: '' });
  const pass = (ms: number) => {
    for (let passed = 0; passed < ms; passed += 500) game.pass(500);
  };
  const favour = (player: TestPlayer, command: string, arg = '') => player.ask(CmdCode.GmCommand, { command, arg });
  const hit = (player: TestPlayer, { sprites }: net.CmdInsData, damage: number) => {
    const own = sprites.find(({ playerId }) => playerId === player.playerId)!;
    const beast = sprites.find(({ playerId }) => !playerId)!;
    const blow = { leech: 0, miss: false, crit: false, block: false, baseAtk: 0, atk: 0 };
    player.ask(CmdCode.DamageApply, { vo: [{ ...blow, atkSpriteId: own.uid, tarSpriteId: beast.uid, damage }] });
  };
  const letters = (player: TestPlayer) => player.ask(CmdCode.EmailList).email.map(({ i18n }) => i18n!.title.refId);
  return { game, players, pass, favour, hit, letters };
}

test('only who leads a guild calls its beast; all gather, nobody strikes too early, and who was there is paid', async () => {
  const { players, pass, favour, hit } = await members('anne', 'mary');
  const [anne, mary] = players;
  expect(anne.refusal(CmdCode.GuildBossEnter)).toBeDefined();
  expect(mary.refusal(CmdCode.GuildBossSummon, { groupId: 1 })).toBeDefined();
  favour(anne, 'guildRole', '2');
  expect(anne.refusal(CmdCode.GuildBossSummon, { groupId: 99 })).toBeDefined();
  const { bossInfo } = anne.ask(CmdCode.GuildBossSummon, { groupId: 2 });
  expect(bossInfo).toMatchObject({ groupId: 2, status: GUILD_BOSS_PREPARE });
  expect(mary.heard(CmdCode.GuildBossStatusBc).at(-1)!.bossInfo).toEqual(bossInfo);
  expect(anne.refusal(CmdCode.GuildBossSummon, { groupId: 1 })).toBeDefined();

  const data = mary.ask(CmdCode.GuildBossEnter).data;
  anne.ask(CmdCode.GuildBossEnter);
  hit(mary, data, 1e12);
  expect(mary.ask(CmdCode.GuildBossInfo).bossInfo).toEqual(bossInfo);
  pass(61_000);
  expect(mary.heard(CmdCode.InsStartBc)).toEqual([expect.objectContaining({ uid: data.uid })]);
  pass(5000);
  const now = mary.ask(CmdCode.GuildBossInfo).bossInfo;
  expect(now.status).toBe(GUILD_BOSS_START);
  expect(now.lessHp).toBeLessThan(bossInfo.lessHp); // other members are at it
  hit(mary, data, 1e12);
  expect(mary.heard(CmdCode.GuildBossEndBc)).toMatchObject([{ isWin: true, reward: [{}, {}, {}, {}] }]);
  expect(anne.heard(CmdCode.GuildBossEndBc)).toEqual([{ isWin: true, reward: [] }]); // he has only looked on
  expect(mary.ask(CmdCode.GuildInfo).bossRewardCount).toBe(1);
  expect(mary.ask(CmdCode.GuildBossInfo)).toMatchObject({ summonBossCount: 1, bossInfo: { status: GUILD_BOSS_END } });
  mary.ask(CmdCode.GuildBossLeave);
  mary.ask(CmdCode.GuildBossLeave); // clients say it twice
});

test('three a week; whoever is sent away fights to the end, and cannot come back', async () => {
  const { game, players, pass, favour, hit } = await members('anne', 'mary');
  const [anne, mary] = players;
  favour(anne, 'guildRole', '1');
  for (let turn = 0; turn < 3; turn++) {
    anne.ask(CmdCode.GuildBossSummon, { groupId: 1 });
    const data = mary.ask(CmdCode.GuildBossEnter).data;
    pass(61_000);
    if (turn === 2) anne.ask(CmdCode.GuildKickMember, { targetPlayerId: mary.playerId });
    hit(mary, data, 1e12);
    mary.ask(CmdCode.GuildBossLeave);
  }
  expect(mary.heard(CmdCode.GuildBossEndBc).map(({ reward }) => reward.length > 0)).toEqual([true, true, true]);
  expect(mary.refusal(CmdCode.GuildBossEnter)).toBeDefined();
  expect(anne.refusal(CmdCode.GuildBossSummon, { groupId: 1 })).toBeDefined();
  game.skip(7 * 24 * hour);
  expect(anne.refusal(CmdCode.GuildBossSummon, { groupId: 1 })).toBeUndefined();
  game.skip(hour);
  expect(anne.ask(CmdCode.GuildBossInfo).bossInfo.status).toBe(GUILD_BOSS_END);
});

test('a captain who leads calls the beast on the third evening, soon after a player of his guild has come', async () => {
  const { game, players, pass } = await members('anne');
  const [anne] = players;
  game.skip(48 * hour + 7.9 * hour); // just before the evening
  expect(anne.heard(CmdCode.GuildBossStatusBc)).toEqual([]);
  game.skip(0.2 * hour);
  pass(1000);
  expect(anne.heard(CmdCode.GuildBossStatusBc)[0].bossInfo.status).toBe(GUILD_BOSS_PREPARE);
});

test('the guilds besiege one beast from noon to night: all climb by what they do, and the place brings a letter', async () => {
  const { game, players, pass, favour, hit, letters } = await members('anne', 'mary');
  const [anne, mary] = players;
  game.skip(6 * 24 * hour); // by then some are strong enough
  const info = (who = anne) => who.ask(CmdCode.GuildChallengeInfo).infos[0];
  expect(anne.refusal(CmdCode.GuildChallengeEnter, { refId: 1 })).toBeDefined(); // 10:00
  anne.pushes.length = 0;
  game.skip(6 * hour);
  expect(anne.heard(CmdCode.GuildChallengeStatusBc).map(({ info: { status } }) => status)).toEqual([GUILD_BOSS_START]);
  expect(info().hpRate).toBeLessThan(10_000);
  const ranks = (rankType: number, who = anne) => who.ask(CmdCode.GuildChallengeRankInfo, { refId: 1, rankType });
  const first = ranks(1001);
  expect(first.rankInfos.length).toBeGreaterThan(5);
  const { data } = anne.ask(CmdCode.GuildChallengeEnter, { refId: 1 }).info;
  hit(anne, data!, 100_000);
  const plain = ranks(1002).myRank!.myScore;
  expect(plain).toBeGreaterThanOrEqual(100_000);

  const buyers = () => anne.ask(CmdCode.GuildChallengeAddBuffInfo, { refId: 1 }).buffInfos.filter(({ buy }) => buy);
  const before = buyers().length;
  mary.ask(CmdCode.GuildChallengeAddBuff, { refId: 1 });
  expect(mary.refusal(CmdCode.GuildChallengeAddBuff, { refId: 1 })).toBeDefined();
  expect(buyers().length).toBe(before + 1);
  expect(anne.heard(CmdCode.GuildChallengeBuffInfoBc)).toHaveLength(1);
  hit(anne, data!, 100_000);
  expect(ranks(1002).myRank!.myScore - plain).toBe(100_000 + 1000 * (before + 1));

  pass(5000);
  expect(anne.heard(CmdCode.GuildChallengeRankInfoBc).length).toBeGreaterThan(2);
  hit(anne, data!, 3e7);
  expect(ranks(1001).myRank).toMatchObject({ myRank: 1 });
  const prizes = () => [anne, mary].map(who => letters(who).filter(refId => refId === 6).length);
  const [annes, marys] = prizes();
  favour(anne, 'siege', 'end');
  pass(1500);
  expect(anne.heard(CmdCode.GuildChallengeStatusBc).at(-1)!.info.status).toBe(GUILD_BOSS_END);
  expect(prizes()).toEqual([annes + 1, marys + 1]);
  anne.ask(CmdCode.GuildChallengeLeave, { refId: 1 });
});

test('whoever is sent away before he has come back for it still gets his prize of the siege', async () => {
  const { game, players, favour, letters } = await members('anne', 'mary');
  game.skip(6 * 24 * hour + 6 * hour);
  const mary = players[1];
  mary.line.closed();
  for (let minutes = 0; minutes < 15; minutes += 5) game.pass(5 * 60_000);
  const anne = await game.enter('anne');
  favour(anne, 'guildRole', '1');
  favour(anne, 'siege', 'end');
  anne.ask(CmdCode.GuildKickMember, { targetPlayerId: mary.playerId });
  const prizes = letters(await game.enter('mary')).filter(refId => refId === 6);
  expect(prizes).toHaveLength(1);
});

test('whoever is too small for the challenge hears nothing of it, and is not let in', async () => {
  const game = new TestGame();
  const player = await game.enter();
  game.backend.command('level', '30');
  game.backend.command('guildGather');
  game.skip(6 * hour);
  expect(player.heard(CmdCode.GuildChallengeStatusBc)).toEqual([]);
  expect(player.ask(CmdCode.GuildChallengeInfo)).toMatchObject({ infos: [] });
  expect(player.refusal(CmdCode.GuildChallengeEnter, { refId: 1 })).toBeDefined();
  expect(player.refusal(CmdCode.GuildChallengeAddBuff, { refId: 1 })).toBeDefined();
});
