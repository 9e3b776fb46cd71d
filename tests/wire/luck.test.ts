import '#engine/headless';

import { expect, test } from 'vitest';
import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import { EggMachineProxy } from '#activity/eggMachine/EggMachineProxy';
import { FireworksProxy } from '#activity/fireworks/FireworksProxy';
import { LuckyTurnProxy } from '#activity/luckyTurn/LuckyTurnProxy';
import { NewQuestionnaireProxy } from '#activity/questionnaire/NewQuestionnaireProxy';
import { random, seedRandom } from '#engine/random';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { CmdCode } from '#net/CmdCode';
import { FnProxy } from '#player/fn/FnProxy';
import { net } from '#protocol';
import { Context } from '../../backend/Context';
import { writeGoods } from '../../backend/items/rewardKey';
import { Post } from '../../backend/Post';
import { lettersOf } from '../../backend/social/letters';
import { TestGame, type TestPlayer } from '../../backend/testing';
import { capsules, fireworks, wheel, wheelSteps } from '../../content/balance/luck';
import { item } from '../../content/tables/ids';
import { startLocalGame } from './LocalGame';

const { LuckyTurn, EggMachine, Fireworks, Question } = net.CmdEnumActivityType;
const { Ten_Times, One_Times } = net.CmdBuyType;
const draws = 10_000;
const day = 24 * 3_600_000;

/** Everything that happens by chance has its seed. */
async function enter(activityId: string, activityType: number) {
  seedRandom(7);
  const game = new TestGame({ random });
  const player = await game.enter();
  game.backend.command('activity', { activityId, activityType });
  return { game, player };
}

/** Each as often as its chance says, within three standard deviations. */
function expectChances(hits: readonly number[], chances: readonly number[]) {
  const total = hits.reduce((all, count) => all + count, 0);
  const whole = chances.reduce((all, chance) => all + chance, 0);
  const strange = hits.flatMap((count, index) => {
    const share = chances[index] / whole;
    const expected = total * share;
    return Math.abs(count - expected) > 3 * Math.sqrt(expected * (1 - share)) ? [{ index, count, expected }] : [];
  });
  expect(strange).toEqual([]);
}

test('the wheel keeps its chances, and its promise of a great prize', async () => {
  const { game, player } = await enter('LuckyTurn', LuckyTurn);
  game.give(item('wheel-ticket'), draws);
  const hits = wheel.map(() => 0);
  let without = 0;
  for (let turn = 0; turn < draws; turn += 10) {
    const { refs, info } = player.ask(CmdCode.LuckyTurnDigs, { activityId: 'LuckyTurn', buyType: Ten_Times });
    for (const refId of refs) {
      // What is promised comes whatever the chances are.
      if (without < 49) hits[refId - 1]++;
      without = wheel[refId - 1].bigReward ? 0 : without + 1;
      expect(without).toBeLessThan(50);
    }
    expect(info.minCount).toBe(without);
  }
  expectChances(
    hits,
    wheel.map(({ of10000 }) => of10000),
  );
  expect(player.ask(CmdCode.ItemCount, { refId: item('wheel-ticket') }).item!.count).toBe(0);
});

test('gifts for turns that nobody has taken come with the end of the wheel, those of the next stretch too', async () => {
  const { game, player } = await enter('LuckyTurn', LuckyTurn);
  game.give(item('wheel-ticket'), 30);
  for (let times = 0; times < 3; times++)
    player.ask(CmdCode.LuckyTurnDigs, { activityId: 'LuckyTurn', buyType: Ten_Times });
  player.ask(CmdCode.LuckyTurnProcessReward, { activityId: 'LuckyTurn', refId: 1 });
  game.skip(2 * day);
  const { world } = game.backend;
  const letters = lettersOf(new Context(world, world.player(player.playerId)!, new Post()));
  const gifts = letters.filter(({ text }) => text.length === 1 && text[0] === '幸运大转盘');
  // 30 turns: all three gifts of the first ten, and two of the twenty that follow.
  const left = new Map<number, number>();
  for (const { reward } of wheelSteps.slice(1, 5)) {
    const [name, count] = reward;
    left.set(item(name), (left.get(item(name)) ?? 0) + count);
  }
  expect(gifts.map(({ attachment }) => attachment)).toEqual([
    writeGoods([...left].map(([refId, count]) => ({ refId, count }))),
  ]);
});

const capsulesOf = (player: TestPlayer) => player.ask(CmdCode.EggMachineInfo, { activityId: 'EggMachine' }).info;

test('whoever stands before the machine sees what others take out of it', async () => {
  const { game, player } = await enter('EggMachine', EggMachine);
  const [near, far] = [await game.enter('bob'), await game.enter('carl', 2)];
  game.backend.command(`addItem@${player.playerId}`, `1_${item('capsule-coin')}_10`);
  const { info } = player.ask(CmdCode.EggMachineBuy, { activityId: 'EggMachine', type: Ten_Times });
  expect(near.heard(CmdCode.EggMachineChangeBc)).toEqual([{ info }]);
  expect([capsulesOf(near), far.heard(CmdCode.EggMachineChangeBc)]).toEqual([info, []]);
  game.pass(40_000); // somebody tries his luck as well
  expect(countOf(near.heard(CmdCode.EggMachineChangeBc).at(-1)!.info!)).toBe(countOf(info!) - 1);
});

const countOf = ({ rewards }: net.CmdEggMachineInfo) => rewards.reduce((all, { leftTimes }) => all + leftTimes, 0);

test('a machine gives exactly what is in it, in any order, and is filled again', async () => {
  const { game, player } = await enter('EggMachine', EggMachine);
  game.give(item('capsule-coin'), draws);
  const before = capsulesOf(player);
  game.backend.command('capsules', countOf(before));
  const hits = capsules.map(() => 0);
  const early = capsules.map(() => 0);
  let left = capsulesOf(player).rewards;
  for (let draw = 0; draw < draws; draw++) {
    const { info } = player.ask(CmdCode.EggMachineBuy, { activityId: 'EggMachine', type: One_Times });
    const isNew = left.every(({ leftTimes }) => !leftTimes);
    const hit = info.rewards.findIndex(({ leftTimes }, index) =>
      isNew ? leftTimes < capsules[index].count : leftTimes < left[index].leftTimes,
    );
    hits[hit]++;
    if (countOf(info) >= 100) early[hit]++;
    left = info.rewards;
  }
  // Ten thousand are fifty machines.
  expect(hits).toEqual(capsules.map(({ count }) => 50 * count));
  expectChances(
    early,
    capsules.map(({ count }) => count),
  );
});

test('fireworks keep their chances, and the great kind lights the sky for everybody', async () => {
  const { game, player } = await enter('Fireworks', Fireworks);
  const other = await game.enter('bob');
  const refId = item('firework');
  game.backend.command(`addItem@${player.playerId}`, `1_${refId}_${draws}`);
  const hits = fireworks.map(() => 0);
  for (let lit = 0; lit < draws; lit++) {
    const { rewards } = player.ask(CmdCode.ItemUse, { refId, useCount: 1, extParams: '' });
    hits[fireworks.findIndex(({ gifts: [[name]] }) => item(name) === rewards[0].refId)]++;
  }
  expectChances(
    hits,
    fireworks.map(({ of10000 }) => of10000),
  );
  expect(other.heard(CmdCode.FireworksBigRewardBc)).toHaveLength(hits[0]);
});

const proxies = [
  FnProxy,
  ExpireTimerProxy,
  DActivityProxy,
  LuckyTurnProxy,
  NewQuestionnaireProxy,
  EggMachineProxy,
  FireworksProxy,
];

test('after any cut both sides know the same turns, stock and fireworks', async () => {
  const { client, game } = await startLocalGame({ proxies });
  const start = (activityId: string, activityType: number) =>
    game.backend.command('activity', { activityId, activityType });
  start('LuckyTurn', LuckyTurn);
  start('EggMachine', EggMachine);
  start('Fireworks', Fireworks);
  for (const name of ['wheel-ticket', 'capsule-coin']) game.give(item(name), 200);
  game.give(item('diamond'), 5000);
  await client.pass(1000);
  const [turn, machine, fire] = [LuckyTurnProxy.re, EggMachineProxy.re, FireworksProxy.re];
  let taken = 0;
  for (let round = 0; round < 24; round++) {
    const requests = [
      turn.sendLuckyTurnDigs('LuckyTurn', round % 4 ? One_Times : Ten_Times).then(() => (taken += round % 4 ? 1 : 10)),
      machine.sendEggMachineBuy('EggMachine', One_Times),
      fire.sendFireworksBuy('Fireworks', 1, round < 3),
    ];
    if (round % 3 === 0) client.wire.cut(round % 2 ? 1 : 40);
    game.backend.command('capsules', 1);
    await client.finish(Promise.all(requests));
  }
  await client.pass(5000);
  const known = [turn.getInfo(), machine.getEggMachineInfo(), fire.getFireworksInfo()].map(info =>
    structuredClone(info),
  );
  await client.finish(
    Promise.all([
      turn.sendLuckyTurnInfo('LuckyTurn'),
      machine.sendEggMachineInfo('EggMachine'),
      fire.sendFireworksInfo('Fireworks'),
    ]),
  );
  expect(known).toEqual([turn.getInfo(), machine.getEggMachineInfo(), fire.getFireworksInfo()]);
  expect(fire.getFireworksInfo()).toEqual({ freeCount: 3 });
  const { myRank } = await client.finish(turn.sendLuckyTurnRankLocalInfo('LuckyTurn'));
  expect([myRank!.myScore, turn.getInfo()!.processCount]).toEqual([taken, taken]);
});

test('gifts for turns come in stretches; turns beyond the end count for the next', async () => {
  const { game, player } = await enter('LuckyTurn', LuckyTurn);
  game.give(item('wheel-ticket'), 20);
  const take = (refId: number) => ({ activityId: 'LuckyTurn', refId });
  const turnTen = () => player.ask(CmdCode.LuckyTurnDigs, { activityId: 'LuckyTurn', buyType: Ten_Times }).info!;
  expect(player.refusal(CmdCode.LuckyTurnProcessReward, take(1))).toBeDefined();
  turnTen();
  expect(turnTen()).toMatchObject({ processTurn: 1, processCount: 20 });
  player.ask(CmdCode.LuckyTurnProcessReward, take(3));
  expect(player.refusal(CmdCode.LuckyTurnProcessReward, take(3))).toBeDefined();
  player.ask(CmdCode.LuckyTurnProcessReward, take(1));
  const { info } = player.ask(CmdCode.LuckyTurnProcessReward, take(2));
  expect(info).toMatchObject({ processTurn: 2, processCount: 10, processIds: [] });
});

test('the free turn comes each day, then tickets are taken, then diamonds', async () => {
  const { game, player } = await enter('LuckyTurn', LuckyTurn);
  const held = (name: string) => player.ask(CmdCode.ItemCount, { refId: item(name) }).item!.count;
  const turn = () => player.ask(CmdCode.LuckyTurnDigs, { activityId: 'LuckyTurn', buyType: One_Times });
  game.give(item('wheel-ticket'), 1);
  game.give(item('diamond'), 100);
  const purses = Array.from({ length: 3 }, () => {
    turn();
    return [held('wheel-ticket'), held('diamond')];
  });
  expect(purses).toEqual([
    [1, 100],
    [0, 100],
    [0, 40],
  ]);
  expect(player.refusal(CmdCode.LuckyTurnDigs, { activityId: 'LuckyTurn', buyType: Ten_Times })).toBeDefined();
  game.backend.command('activity', {
    activityId: 'LuckyTurn',
    endTime: game.time + 3 * day,
    closeTime: game.time + 3 * day,
  });
  game.skip(day);
  turn();
  expect(held('diamond')).toBe(40);
});

test('the wheel runs on days 3 and 4; then the prize for the place comes by mail, and what was not fetched', async () => {
  seedRandom(7);
  const game = new TestGame({ random });
  const player = await game.enter();
  const activities = () =>
    player.ask(CmdCode.GetDynamicActivityInfo).dynamicActivityInfo.map(({ activityId }) => activityId);
  expect(activities()).not.toContain('LuckyTurn');
  game.skip(2 * day);
  expect(activities()).toContain('LuckyTurn');
  game.give(item('wheel-ticket'), 10);
  player.ask(CmdCode.LuckyTurnDigs, { activityId: 'LuckyTurn', buyType: Ten_Times });
  const { myRank } = player.ask(CmdCode.LuckyTurnRankLocalInfo, { activityId: 'LuckyTurn', index: 1 });
  expect(myRank).toMatchObject({ myRank: 1, myScore: 10 });
  game.skip(1.5 * day);
  const { myRank: later } = player.ask(CmdCode.LuckyTurnRankLocalInfo, { activityId: 'LuckyTurn', index: 1 });
  expect(later!.myRank).toBeGreaterThan(1);
  game.skip(day);
  const letters = player.ask(CmdCode.EmailList).email.flatMap(({ i18n, attachment }) => {
    const { refId, params } = i18n!.content!;
    return params[0] === '幸运大转盘' ? [[refId, attachment.split('#').length]] : [];
  });
  expect(letters.sort()).toEqual([
    [60, 3],
    [7, 2],
  ]);
  expect(activities()).not.toContain('LuckyTurn');
});

test('on days of the wheel the second and the fourth chest hold a ticket', async () => {
  const { game, player } = await enter('LuckyTurn', LuckyTurn);
  game.give(item('daily-active'), 200);
  const tickets = [1, 2, 3, 4, 5].map(refId => {
    const { reward } = player.ask(CmdCode.TaskActiveReward, { type: net.CmdTaskType.Daily, refId });
    return reward.find(each => each.refId === item('wheel-ticket'))?.count ?? 0;
  });
  expect(tickets).toEqual([0, 1, 0, 1, 0]);
});

test('the questionnaire has its own page; whoever sends it finds his reward in the game', async () => {
  const { client, game } = await startLocalGame({ proxies });
  game.backend.command('activity', { activityId: 'Question', activityType: Question });
  await client.pass(1000);
  const { re } = NewQuestionnaireProxy;
  const { url } = re.getRef()!;
  const look = () => client.finish(re.sendCmdQuestionInfoReqMsg('Question'));
  const { Accepted, Achieved, Finished } = net.TaskState;
  await look();
  await client.finish(re.sendCmdQuestionAchieveReqMsg('Question'));
  expect([re.getTaskState(), re.isRed()]).toEqual([Accepted, false]);
  await expect(client.finish(re.sendCmdQuestionFinishReqMsg('Question'))).rejects.toEqual(expect.any(Number));
  expect(game.backend.page(url, '')).toContain('<form');
  const forged = url.replace(/.$/, last => (last === '0' ? '1' : '0'));
  expect(game.backend.page(forged, 'sent=1')).not.toContain('<form');
  await look();
  expect(re.getTaskState()).toBe(Accepted);
  expect(game.backend.page(url, 'best=1&words=%3Cb%3E&sent=1')).not.toContain('<b>');
  await look();
  expect([re.getTaskState(), re.isRed(), re.isOpen()]).toEqual([Achieved, true, true]);
  await client.finish(re.sendCmdQuestionFinishReqMsg('Question'));
  expect([re.getTaskState(), re.isOpen()]).toEqual([Finished, false]);
});
