import { expect, test } from 'vitest';
import { LotteryProxy } from '#activity/lottery/LotteryProxy';
import { SevenLoginProxy } from '#activity/sevenLogin/SevenLoginProxy';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { installFeatures } from '#frame/start/registry';
import { ViewMgr } from '#frame/window/ViewMgr';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { net } from '#protocol';
import { item } from '../../content/tables/ids';
import { PlayedGame } from './PlayedGame';

const dayLength = 86_400_000;

/** Windows in which each day counts, or the player alone. */
const windows = [
  ...[EFnId.DailyTask, EFnId.WeekTask, EFnId.AchieveTask, EFnId.Carnival, EFnId.SevenLogin, EFnId.DaySignin],
  ...[EFnId.Voyage, EFnId.Recruit, EFnId.General],
];

async function start() {
  const game = await PlayedGame.start();
  await game.enter('anne');
  const { command, closeAll } = game;
  const open = async (fnId: EFnId) => {
    await closeAll();
    AppFacade.it.sendJumpByFnId(fnId);
    await game.pass(1500);
    expect(game.windows(), `${EFnId[fnId]}: ${game.texts().join('|')}`).toHaveLength(2);
  };
  const midnight = async () => {
    const sinceMidnight = (Number(game.back.backend.command('clock', 0)) + 8 * 3_600_000) % dayLength;
    await command('clock', dayLength - sinceMidnight - 500);
    await game.pass(4000);
  };
  const tap = async (name: string) => {
    game.press(game.find(name)!);
    await game.pass(800);
  };
  await command('openAllFunc');
  return { game, command, closeAll, open, midnight, tap };
}

test('midnight brings the new day into every open window', async () => {
  const { game, open, midnight, tap } = await start();
  const has = (text: string) => game.texts().includes(text);
  /** What the player does, what he can read then, and what he reads after midnight. */
  const days: [EFnId, button: string, then: string, after: string][] = [
    [EFnId.DailyTask, '一键领取', '10', '领取'],
    [EFnId.Carnival, '领取', '已领取', '登船3天(3/3)'],
    [EFnId.DaySignin, 'btnGo', '再签一次', '签到'],
  ];
  for (const [fnId, button, then, after] of days) {
    await open(fnId);
    await tap(button);
    expect([has(then), has(after)], EFnId[fnId]).toEqual([true, false]);
    await midnight();
    const tab = game.find(`fn#${fnId}`); // activities have come or gone, so their window is back at its first tab
    if (tab && !tab.selected) await tap(`fn#${fnId}`);
    expect(has(after), EFnId[fnId]).toBe(true);
  }
  await open(EFnId.SevenLogin);
  await tap('05');
  expect(SevenLoginProxy.re.getReceive(5)).toBe(false);
  ViewMgr.it.popByName(game.windows()[2]); // it tells what the gift will be
  await midnight();
  await tap('05');
  expect(SevenLoginProxy.re.getReceive(5)).toBe(true);
  expect(game.errors).toEqual([]);
});

test('an activity that comes, changes and ends leaves every window in order', async () => {
  const { game, command, open } = await start();
  for (const fnId of windows) {
    await open(fnId);
    const before = game.windows();
    const activity = { activityId: 'gifts', activityType: net.CmdEnumActivityType.LevelReward };
    for (const change of [activity, { ...activity, order: 2 }, activity.activityId]) {
      await command('activity', change);
      await game.pass(2000);
      expect([game.windows(), ViewMgr.it.isBusy], EFnId[fnId]).toEqual([before, false]);
    }
  }
  expect(game.errors).toEqual([]);
});

test('the main screen follows an activity while one plays', async () => {
  const { game, command, closeAll } = await start();
  installFeatures([{ activities: { [net.CmdEnumActivityType.EggMachine]: EFnId.EggMachine } }]);
  NetMgr.it.event(CmdCode.FuncOpenBc, { refIds: [EFnId.EggMachine] });
  await closeAll();
  const sign = () => game.find(`fn#${EFnId.EggMachine}`) !== null;
  const seen = [sign()];
  const now = Number(game.back.backend.command('clock', 0));
  const activity = { activityId: 'eggs', activityType: net.CmdEnumActivityType.EggMachine };
  for (const change of [
    activity,
    { ...activity, isOpen: false },
    { ...activity, isOpen: true, closeTime: now + 60_000 },
  ]) {
    await command('activity', change);
    await game.pass(3000);
    seen.push(sign());
  }
  await game.pass(60_000);
  seen.push(sign());
  expect(seen).toEqual([false, true, false, true, false]);
});

test('who logs out with a window open leaves nothing of himself to the next player', async () => {
  const { game, command, open, closeAll, tap } = await start();
  for (const fnId of windows) {
    await command('addItem', `1_${item('hero/luosha')}_5#1_${item('recruit-coin')}_1000`);
    await open(fnId);
    if (fnId === EFnId.Recruit) await tap('btnGO'); // the lamp wanders
    AppFacade.it.sendNotification(NotifyName.GameLogout);
    await game.pass(500);
    expect(game.windows()).toEqual(['LoginMain', 'LoginSdk']);
    await game.enter(`after ${fnId}`);
    await command('openAllFunc');
    await closeAll();
    expect([GeneralProxy.re.getAllGeneral().length, LotteryProxy.re.getLotteryPastVO()]).toEqual([1, null]);
  }
  await command('addItem', `1_${item('recruit-coin')}_100`);
  await open(EFnId.Recruit);
  await tap('btnGO');
  expect(LotteryProxy.re.getLotteryPastVO()).not.toBeNull();
  expect(game.errors).toEqual([]);
});
