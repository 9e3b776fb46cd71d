import { expect, test } from 'vitest';
import { ConditionType } from '#frame/enums/ConditionType';
import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { dayLength } from '../../calendar';
import { ErrorCode } from '../../ErrorCode';
import { readGoods, writeGoods } from '../../items/rewardKey';
import { progress } from '../../progress';
import { TestGame, type TestPlayer } from '../../testing';

const { Main, Daily, Weekly, Achievement, MapSmall, Carnival_Type: Carnival } = net.CmdTaskType;
const { Accepted, Achieved, Finished, UnAccepted } = net.TaskState;

const tasksOf = (player: TestPlayer, kind: number) =>
  player.ask(CmdCode.TaskInfoList).taskInfos.filter(({ type }) => type === kind);
const heardOf = (player: TestPlayer, kind: number) =>
  player
    .heard(CmdCode.TaskInfoVobc)
    .flatMap(({ taskInfos }) => taskInfos.filter(({ type }) => type === kind))
    .map(({ refId, state, progress }) => [refId, state, progress]);
const does = (game: TestGame, player: TestPlayer, type: ConditionType, subject = 0, amount = 1) => {
  const { world } = game.backend;
  world.act(world.player(player.playerId)!, context => progress(context, type, subject, amount));
};

test('a main task counts what is done from its beginning, and leads on to the next when its reward is fetched', async () => {
  const game = new TestGame();
  const crab = Number(game.backend.world.tables.TaskMainRef![0].finishCondition.split('_')[2]);
  const player = await game.enter();
  expect(tasksOf(player, Main)).toMatchObject([{ refId: 100110, state: Accepted, progress: 0 }]);
  does(game, player, ConditionType.Beat, 7, 5); // somebody else
  does(game, player, ConditionType.Beat, crab, 2);
  expect(player.refusal(CmdCode.TaskReward, { type: Main, refId: 100110 })).toBe(ErrorCode.NotAllowed);
  does(game, player, ConditionType.Beat, crab, 2);
  player.ask(CmdCode.TaskReward, { type: Main, refId: 100110 });
  expect(heardOf(player, Main)).toEqual([
    [100110, Accepted, 2],
    [100110, Achieved, 3],
    [100110, Finished, 0],
    [100120, Accepted, 0],
  ]);
  expect(player.refusal(CmdCode.TaskReward, { type: Main, refId: 100110 })).toBe(ErrorCode.NotFound);
  // The same crabs don't count again for a later task that asks for them.
  game.backend.command('mainTask', '100130');
  expect(tasksOf(player, Main)).toMatchObject([{ refId: 100130, state: Accepted, progress: 0 }]);
  expect(player.heard(CmdCode.FuncOpenBc)).toEqual([]);
  game.backend.command('mainTask', '100150'); // the heroes' window opens with the fourth
  expect(player.heard(CmdCode.FuncOpenBc)[0].refIds).toContain(200);
});

test('whoever had come to the end of the story goes on where it has grown since', async () => {
  const game = new TestGame();
  const player = await game.enter();
  const [first] = game.backend.world.tables.TaskMainRef!;
  const { nextTask, finishCondition } = first;
  does(game, player, ConditionType.Beat, Number(finishCondition.split('_')[2]), first.count);
  first.nextTask = 0;
  try {
    player.ask(CmdCode.TaskReward, { type: Main, refId: first.refId });
    expect(tasksOf(player, Main)).toMatchObject([{ refId: first.refId, state: Finished }]);
  } finally {
    first.nextTask = nextTask;
  }
  expect(tasksOf(player, Main)).toMatchObject([{ refId: nextTask, state: Accepted, progress: 0 }]);
});

test('places of the line-up that everybody has count for the task that asks for the fourth', async () => {
  const game = new TestGame();
  const player = await game.enter();
  game.backend.command('mainTask', '100240');
  expect(tasksOf(player, Main)).toMatchObject([{ refId: 100240, state: Accepted, progress: 3 }]);
});

test('a main task that asks once for what comes back late is content with what was done before', async () => {
  const game = new TestGame();
  const player = await game.enter();
  const crabKing = game.backend.world.tables.TaskMainRef!.find(({ refId }) => refId === 100260)!;
  does(game, player, ConditionType.Beat, Number(crabKing.finishCondition.split('_')[2]));
  does(game, player, ConditionType.TaskChest);
  for (const refId of [100260, 100350]) {
    game.backend.command('mainTask', String(refId));
    expect(tasksOf(player, Main)).toMatchObject([{ refId, state: Achieved }]);
  }
});

test('what a day asks for in the arena comes with the arena', async () => {
  const game = new TestGame();
  const player = await game.enter();
  const { refId } = game.backend.world.tables.TaskDailyRef!.find(({ eventId }) => eventId === EFnId.Arena)!;
  expect(tasksOf(player, Daily).some(task => task.refId === refId)).toBe(false);
  game.backend.command('openTipShow', String(EFnId.Arena));
  const told = player.heard(CmdCode.TaskInfoVobc).flatMap(({ taskInfos }) => taskInfos);
  expect(told).toContainEqual(expect.objectContaining({ type: Daily, refId }));
});

test('nobody is asked for a word before he may speak', async () => {
  const game = new TestGame();
  const player = await game.enter();
  const { tables } = game.backend.world;
  const asksWord = () => {
    const { refId } = tables.TaskDailyRef!.find(({ eventId }) => eventId === EFnId.Chat)!;
    return tasksOf(player, Daily).some(task => task.refId === refId);
  };
  const limit = tables.GlobalRef![0].chatLevelLimit;
  const seen = [limit - 1, limit].map(level => {
    game.backend.command('level', level);
    return asksWord();
  });
  expect(seen).toEqual([false, true]);
});

test('daily tasks and their chests begin anew at midnight, weekly ones on Monday', async () => {
  const game = new TestGame();
  const player = await game.enter();
  const hunt = { type: Daily, refId: 101 };
  does(game, player, ConditionType.Beat, 0, 200);
  player.ask(CmdCode.TaskReward, hunt);
  expect(player.refusal(CmdCode.TaskReward, hunt)).toBe(ErrorCode.AlreadyTaken);
  expect(player.refusal(CmdCode.TaskActiveReward, { type: Daily, refId: 1 })).toBe(ErrorCode.NotAllowed);
  const { taskInfos } = player.ask(CmdCode.TaskAutoReward, { type: Daily });
  expect(taskInfos.every(({ state }) => state === Finished)).toBe(true);
  expect(player.refusal(CmdCode.TaskAutoReward, { type: Daily })).toBe(ErrorCode.NothingToTake);
  expect(player.ask(CmdCode.TaskActiveReward, { type: Daily, refId: 1 }).activeRewardInfos.refIds).toEqual([1]);

  const points = () => player.ask(CmdCode.ItemCount, { refId: EItemRefId.DailyActive }).item.count;
  const of = (kind: number, id: number) => tasksOf(player, kind).find(({ refId }) => refId === id);
  expect([points(), of(Weekly, 101)?.progress]).toEqual([45, 200]);
  game.skip(dayLength);
  expect([points(), of(Daily, 101), of(Weekly, 101)?.progress]).toMatchObject([
    0,
    { state: Accepted, progress: 0 },
    200,
  ]);
  expect(player.ask(CmdCode.TaskInfoList).activeRewardInfos.every(({ refIds }) => !refIds?.length)).toBe(true);
  game.skip(6 * dayLength); // the next Monday
  expect(of(Weekly, 101)?.progress).toBe(0);
});

test('achievements go step by step, and what was done before counts', async () => {
  const game = new TestGame();
  const player = await game.enter();
  does(game, player, ConditionType.Recruit, 0, 6);
  const recruits = () => tasksOf(player, Achievement).filter(({ refId }) => Math.floor(refId / 100) === 10);
  expect(recruits()).toMatchObject([{ refId: 1001, state: Achieved }]);
  player.pushes.length = 0;
  player.ask(CmdCode.TaskReward, { type: Achievement, refId: 1001 });
  expect(heardOf(player, Achievement)).toContainEqual([1002, Achieved, 5]);
  player.ask(CmdCode.TaskAutoReward, { type: Achievement });
  expect(recruits()).toMatchObject([{ refId: 1003, state: Accepted, progress: 6 }]);
});

test('an island gives its great reward once all its tasks are over; the carnival opens day by day', async () => {
  const game = new TestGame();
  const player = await game.enter();
  expect(player.refusal(CmdCode.TaskMapBigReward, { refId: 1 })).toBe(ErrorCode.NotAllowed);
  game.backend.command('task', String(MapSmall));
  player.ask(CmdCode.TaskAutoReward, { type: MapSmall });
  expect(player.ask(CmdCode.TaskMapBigReward, { refId: 1 }).finishMapBigIds).toEqual([1]);
  expect(player.refusal(CmdCode.TaskMapBigReward, { refId: 1 })).toBe(ErrorCode.AlreadyTaken);

  const later = () => tasksOf(player, Carnival).filter(({ state }) => state === UnAccepted).length;
  const before = later();
  game.skip(dayLength);
  expect(later()).toBeLessThan(before);
});

test('what is done for an island waits until its map can be opened: there, or when its circle works', async () => {
  const game = new TestGame();
  const player = await game.enter();
  const far = 3;
  const { npcId } = game.backend.world.tables.SceneTransferRef!.find(({ sceneId }) => sceneId === far)!;
  const states = () =>
    new Set(tasksOf(player, MapSmall).flatMap(({ refId, state }) => (Math.floor(refId / 100) === far ? [state] : [])));
  game.backend.command('task', String(MapSmall));
  expect([...states()]).toEqual([UnAccepted]);
  player.ask(CmdCode.SceneEnter, { refId: far });
  expect(heardOf(player, MapSmall).at(-1)?.[1]).toBe(Achieved);
  player.ask(CmdCode.SceneEnter, { refId: 2 });
  expect([...states()]).toEqual([UnAccepted]);
  game.backend.command('unlockNpc', '302');
  game.backend.command('unlockNpc', String(npcId));
  expect([...states()]).toEqual([Achieved]);
});

test('what the carnival still holds when it ends comes by mail, once, however late its player is back', async () => {
  for (const away of [1, 5]) {
    const game = new TestGame();
    const player = await game.enter();
    const { CarnivalTaskRef = [], CarnivalActiveRef = [] } = game.backend.world.tables;
    for (let day = 1; day < 7; day++) game.skip(dayLength);
    game.backend.command('task', String(Carnival));
    player.ask(CmdCode.TaskReward, { type: Carnival, refId: CarnivalTaskRef[0].refId });
    game.skip(away * dayLength);
    game.skip(dayLength);
    const sent = player.ask(CmdCode.EmailList).email.filter(({ i18n }) => i18n.content.params[0] === '嘉年华');
    const gifts = [...CarnivalTaskRef.slice(1), ...CarnivalActiveRef].map(({ reward }) => reward).join('#');
    const goods = readGoods(gifts).filter(({ refId }) => refId !== EItemRefId.CarnivalScore);
    expect(sent.map(({ attachment }) => attachment)).toEqual([writeGoods(goods)]);
  }
});
