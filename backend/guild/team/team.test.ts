import { expect, test } from 'vitest';
import { ESpriteType } from '#combat/enums';
import { EAttrType } from '#frame/enums/EAttrType';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { hourLength, mondayOf, weekOf } from '../../calendar';
import { ErrorCode } from '../../ErrorCode';
import { TestGame, type TestPlayer } from '../../testing';

const { Team } = net.ChatChannel;
const day = 24 * hourLength;

const command = (player: TestPlayer, name: string, arg = '') => player.ask(CmdCode.GmCommand, { command: name, arg });
const infoOf = (player: TestPlayer) => player.ask(CmdCode.TeamInfo);
const lettersOf = (player: TestPlayer, refId: number) =>
  player.ask(CmdCode.EmailList).email.filter(({ i18n }) => i18n?.title?.refId === refId);

async function twoPlayers() {
  const game = new TestGame();
  const [anne, mary] = [await game.enter('anne'), await game.enter('mary')];
  for (const player of [anne, mary]) command(player, 'addItem', '1_111_9999#1_101_9999');
  return { game, anne, mary };
}

const found = (player: TestPlayer, name = '浪里白条') => player.ask(CmdCode.TeamCreate, { name, avatarRefId: 2 }).team;

test('a team is founded, joined with and without its leader, handed over, and left', async () => {
  const { anne, mary } = await twoPlayers();
  const team = found(anne);
  expect([team.leaderId, team.members?.length, team.lessHp]).toEqual([anne.playerId, 1, -1]);
  expect(mary.refusal(CmdCode.TeamCreate, { name: '浪里白条', avatarRefId: 2 })).toBeDefined(); // the name is taken

  anne.ask(CmdCode.TeamSet, { ...team, playerId: 0, autoJoin: false });
  mary.ask(CmdCode.TeamApply, { id: team.id });
  expect(infoOf(mary).teamPlayer.appliedTeamList).toEqual([team.id]);
  expect(
    anne
      .heard(CmdCode.TeamApplyListBc)
      .at(-1)
      ?.member?.map(({ id }) => id),
  ).toEqual([mary.playerId]);
  anne.ask(CmdCode.TeamApplyOpera, { id: mary.playerId, opera: 1 });
  expect(infoOf(mary)).toMatchObject({ team: { id: team.id }, teamPlayer: { appliedTeamList: [] } });

  expect(mary.refusal(CmdCode.TeamKickOut, { targetId: anne.playerId })).toBeDefined();
  expect(anne.refusal(CmdCode.TeamDisband)).toBeDefined();
  anne.ask(CmdCode.TeamLeaderTransfer, { newLeaderId: mary.playerId });
  expect(mary.heard(CmdCode.TeamInfoBc).at(-1)?.team?.leaderId).toBe(mary.playerId);
  mary.ask(CmdCode.TeamKickOut, { targetId: anne.playerId });
  expect([anne.heard(CmdCode.TeamKickOutBc).length, infoOf(anne).team]).toEqual([1, undefined]);
  mary.ask(CmdCode.TeamDisband);
  expect(infoOf(mary).team).toBeUndefined();
});

test('whoever looks for a team finds friends of his own strength, and the teams of other players', async () => {
  const { game, anne, mary } = await twoPlayers();
  const { id } = found(mary);
  game.skip(7 * day);
  for (const [name, arg] of [['level', '50'], ['openAllFunc'], ['crew', '6'], ['generalMax', '60']])
    command(anne, name, arg);
  const teams = anne.ask(CmdCode.TeamList).team;
  expect(teams.map(team => team.id)).toContain(id);
  const own = 300_000;
  const mates = teams.filter(team => team.id !== id).flatMap(({ members = [] }) => members);
  const equals = mates.filter(({ base }) => base!.power > own / 3 && base!.power < own * 3);
  expect(equals.length / mates.length).toBeGreaterThan(0.9);
  expect(teams.some(({ autoJoin, members }) => autoJoin && members!.length < 4)).toBe(true);
});

test('who comes by the next floor has shares in it; a new week begins at the bottom and pays for the last one', async () => {
  const { game, anne } = await twoPlayers();
  command(anne, 'level', '50');
  const { id } = found(anne);
  command(anne, 'teamApply', '3');
  expect(infoOf(anne).team).toMatchObject({ id, members: { length: 4 }, curBossId: 1 });
  for (let times = 0; times < 20 && infoOf(anne).team!.maxBossId < 5; times++) command(anne, 'teamFight');
  expect(anne.ask(CmdCode.TeamBossReward, { bossRefId: 5 }).rewards).not.toEqual([]);
  expect(anne.refusal(CmdCode.TeamBossReward, { bossRefId: 5 })).toBeDefined();
  game.skip(7 * day);
  const { team, teamPlayer } = infoOf(anne);
  expect(team!.maxBossId).toBeLessThan(5);
  expect(teamPlayer.bossRewards).toEqual([]);
  expect(anne.heard(CmdCode.EmailAddBc).some(({ email }) => email.i18n?.title?.refId === 43)).toBe(true);
});

test('whoever is sent away gets by mail what he has not taken in the team, and not again in another one', async () => {
  const { anne, mary } = await twoPlayers();
  command(anne, 'level', '50');
  const { id } = found(anne);
  mary.ask(CmdCode.TeamApply, { id });
  command(anne, 'teamApply', '2');
  for (let times = 0; times < 20 && infoOf(anne).team!.maxBossId < 5; times++) command(anne, 'teamFight');
  command(anne, 'teamExp', '300'); // the second level
  for (const _ of [1, 2]) {
    anne.ask(CmdCode.TeamKickOut, { targetId: mary.playerId });
    expect(lettersOf(mary, 60)).toHaveLength(2);
    mary.ask(CmdCode.TeamApply, { id });
  }
  expect(mary.refusal(CmdCode.TeamBossReward, { bossRefId: 5 })).toBe(ErrorCode.AlreadyTaken);
  expect(mary.refusal(CmdCode.TeamBuildLvReward, { lv: 2 })).toBe(ErrorCode.AlreadyTaken);
});

test('whoever closes the page on the tower keeps the rest of the time that he has there each day', async () => {
  const { game, anne } = await twoPlayers();
  command(anne, 'level', '50');
  found(anne);
  anne.ask(CmdCode.TeamBossEnter, { generals: [] });
  anne.line.closed();
  for (let half = 0; half < 600; half++) game.pass(500);
  const { bossTime } = infoOf(await game.enter('anne')).teamPlayer;
  expect(bossTime).toBeLessThan(40);
});

test('a week of the arena: registration, three rounds, the best four', async () => {
  const { game, anne } = await twoPlayers();
  found(anne);
  const arena = () => anne.ask(CmdCode.TeamArenaInfo);
  expect(arena()).toMatchObject({ stage: 1, report: false, stageId: 'stage_report' });
  anne.ask(CmdCode.TeamArenaReport);
  expect(arena()).toMatchObject({ report: true, rank: expect.any(Number) });
  const rounds = ['stage_64_16', 'stage_16_4', 'stage_4_1'];
  for (const [index, round] of rounds.entries()) {
    game.backend.command('clock', new Date(arena().endStageTime));
    const { stageId, records = [] } = arena();
    expect(stageId).toBe(round);
    const isOver = (subId: string) => rounds.indexOf(subId) < index;
    for (const { subId, winTeam, teams = [] } of records)
      if (isOver(subId)) expect(teams.map(({ id }) => id)).toContain(winTeam);
  }
  game.backend.command('clock', new Date(arena().endStageTime));
  expect(arena()).toMatchObject({ stage: 3, team: { length: 4 } });
  expect(anne.heard(CmdCode.EmailAddBc).filter(({ email }) => email.i18n?.title?.refId === 44)).toHaveLength(1);
  game.skip(4 * day);
  expect(arena()).toMatchObject({ stage: 1, report: false, records: [] });
});

test.each(['has fallen', 'has left by the button', 'has loaded the page anew', 'has closed the page'])(
  'who %s does not win the round, however strong he is',
  async how => {
    const { game, anne } = await twoPlayers();
    for (const [name, arg] of [['level', '100'], ['openAllFunc'], ['crew', '8'], ['generalMax', '100']])
      command(anne, name, arg);
    const { id } = found(anne);
    anne.ask(CmdCode.TeamArenaReport);
    command(anne, 'teamRegister');
    const arena = () => anne.ask(CmdCode.TeamArenaInfo);
    const roundOf = (subId: string) =>
      arena().records!.find(each => each.subId === subId && each.teams!.some(team => team.id === id))!;
    game.backend.command('clock', new Date(arena().endStageTime));
    if (roundOf('stage_64_16').teams!.length < 2) game.backend.command('clock', new Date(arena().endStageTime));
    const { stageId: subActivityId, startStageTime } = arena();
    const { data } = anne.ask(CmdCode.TeamArenaEnter, { subActivityId, generals: [], teamId: 0 });
    game.backend.command('clock', new Date(startStageTime + 600_000));
    game.pass(1000);
    const heroes = data.sprites!.filter(({ playerId }) => playerId === anne.playerId);
    const { endStageTime } = arena();
    if (how === 'has fallen')
      anne.ask(CmdCode.DeadSync, { vos: heroes.map(({ labile }) => labile), centerPos: heroes[0].labile.pos! });
    else if (how === 'has left by the button')
      anne.ask(CmdCode.TeamArenaLeave, { subActivityId, playerId: 0, teamId: 0 });
    else anne.line.closed();
    if (how === 'has loaded the page anew') await game.enter('anne');
    for (let half = 0; half < 80; half++) game.pass(500);
    game.backend.command('clock', new Date(endStageTime));
    const later = await game.enter('anne');
    const { records = [] } = later.ask(CmdCode.TeamArenaInfo);
    const own = records.find(({ subId, teams }) => subId === subActivityId && teams!.some(team => team.id === id));
    expect(own!.winTeam).not.toBe(id);
  },
);

test('whoever is beaten and joins those who go on has one prize of the week', async () => {
  const { game, anne } = await twoPlayers();
  found(anne);
  anne.ask(CmdCode.TeamArenaReport);
  const arena = () => anne.ask(CmdCode.TeamArenaInfo);
  const teams = [infoOf(anne).team!.id];
  while (arena().stage !== 3) {
    game.backend.command('clock', new Date(arena().endStageTime));
    if (teams.length > 1 || !lettersOf(anne, 44).length) continue;
    anne.ask(CmdCode.TeamDisband);
    for (const { winTeam } of arena().records!) anne.refusal(CmdCode.TeamApply, { id: winTeam });
    game.skip(20_000);
    teams.push(infoOf(anne).team!.id);
  }
  expect([teams.length, lettersOf(anne, 44).length]).toEqual([2, 1]);
});

test('who comes in the place of another one when the door is open fights on the side of his team', async () => {
  const { game, anne, mary } = await twoPlayers();
  const { id } = found(anne);
  command(anne, 'teamApply', '1');
  anne.ask(CmdCode.TeamArenaReport);
  command(anne, 'teamRegister');
  const arena = () => anne.ask(CmdCode.TeamArenaInfo);
  const enter = (player: TestPlayer) =>
    player.ask(CmdCode.TeamArenaEnter, { subActivityId: arena().stageId, generals: [], teamId: 0 }).data;
  game.backend.command('clock', new Date(arena().endStageTime));
  enter(anne);
  const targetId = infoOf(anne)
    .team!.members!.map(({ base }) => base!.id)
    .find(each => each !== anne.playerId)!;
  anne.ask(CmdCode.TeamKickOut, { targetId });
  mary.ask(CmdCode.TeamApply, { id });
  const camps = enter(mary).players!.filter(({ playerId }) => [anne, mary].some(who => who.playerId === playerId));
  expect(camps.map(({ campId }) => campId)).toEqual([id, id]);
});

test('a captain who leads a player registers his team each week: nobody else can', async () => {
  const { game, anne } = await twoPlayers();
  const { id } = anne.ask(CmdCode.TeamList).team.find(({ autoJoin, members }) => autoJoin && members!.length < 4)!;
  anne.ask(CmdCode.TeamApply, { id });
  const weeks = Array.from({ length: 8 }, () => {
    const nextWeek = weekOf(game.backend.world.now()) + 1;
    game.backend.command('clock', new Date(mondayOf(nextWeek) + 2.5 * day));
    return anne.ask(CmdCode.TeamArenaInfo);
  });
  expect(weeks.filter(({ stage, report }) => stage !== 1 || !report)).toEqual([]);
});

test('what is said in a team is heard by its members alone', async () => {
  const { anne, mary } = await twoPlayers();
  for (const player of [anne, mary]) command(player, 'level', '50');
  const say = (player: TestPlayer, msg: string) =>
    player.refusal(CmdCode.SendChat, { channel: Team, type: net.ChatType.NormalMsg, msg, targetPlayerId: 0 });
  const heard = (player: TestPlayer) =>
    player.heard(CmdCode.ChatBc).flatMap(({ chat }) => (chat.channel === Team ? chat.i18nMsg?.content : []));
  expect(say(anne, '有人吗')).toBeDefined();
  const { id } = found(anne);
  expect(say(anne, '只有我')).toBeUndefined();
  expect([heard(anne), heard(mary)]).toEqual([['只有我'], []]);
  expect(mary.ask(CmdCode.GetChat, { channel: Team }).chats).toEqual([]);
  mary.ask(CmdCode.TeamApply, { id });
  expect(mary.ask(CmdCode.GetChat, { channel: Team }).chats).toHaveLength(1);
});

const blow = { leech: 0, miss: false, crit: false, block: false, baseAtk: 0, atk: 0 };
const attackOf = ({ attrs }: net.SpriteVO) => attrs.find(({ key }) => key === EAttrType.attack)!.value;

test('a boss keeps his wounds from one member to the next; a horn makes them stronger, and time runs out', async () => {
  const { game, anne, mary } = await twoPlayers();
  for (const player of [anne, mary]) command(player, 'level', '50');
  const { id } = found(anne);
  mary.ask(CmdCode.TeamApply, { id });
  const enter = (player: TestPlayer) => {
    const sprites = player.ask(CmdCode.TeamBossEnter, { generals: [], teamId: 0, useTime: 0 }).data.sprites ?? [];
    return {
      boss: sprites.find(({ type }) => type === ESpriteType.Monster)!,
      hero: sprites.find(({ playerId }) => playerId === player.playerId)!,
    };
  };
  const live = (seconds: number) => {
    for (let half = 0; half < 2 * seconds; half++) {
      game.pass(500);
      if (half % 60 === 0) for (const player of [anne, mary]) player.ask(CmdCode.HeartBeat); // else their lines end
    }
  };
  const first = enter(anne);
  const { max } = first.boss.labile.hp!;
  const vo = [{ ...blow, atkSpriteId: first.hero.uid, tarSpriteId: first.boss.uid, damage: 1000 }];
  anne.ask(CmdCode.DamageApply, { vo });
  live(10);
  expect(anne.ask(CmdCode.TeamBossLeave)).toEqual({ useTime: 10, curDamage: 1000 });

  const before = attackOf(first.hero);
  anne.ask(CmdCode.TeamBossInspire);
  expect(attackOf(enter(anne).hero)).toBe(Math.round(1.1 * before));
  anne.ask(CmdCode.TeamBossLeave);
  expect(enter(mary).boss.labile.hp).toMatchObject({ max, cur: max - 1000 });
  expect(infoOf(anne).team!.lessHp).toBe(max - 1000);

  live(301);
  expect(mary.heard(CmdCode.TeamBossSettleBc)).toMatchObject([{ useTime: 300, rewards: [], rank: 0 }]);
  expect(mary.refusal(CmdCode.TeamBossEnter, { generals: [], teamId: 0, useTime: 0 })).toBeDefined();
  game.skip(day);
  expect(infoOf(mary).teamPlayer.bossTime).toBe(0);

  const { boss, hero } = enter(anne);
  anne.ask(CmdCode.DamageApply, { vo: [{ ...vo[0], atkSpriteId: hero.uid, tarSpriteId: boss.uid, damage: 1e12 }] });
  const [{ totalDamage }] = anne.heard(CmdCode.TeamBossSettleBc);
  expect(anne.heard(CmdCode.TeamBossRankBc).at(-1)?.myRank?.myScore).toBe(totalDamage);
});
