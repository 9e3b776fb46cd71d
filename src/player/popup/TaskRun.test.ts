import '#engine/headless';
import { beforeEach, expect, test, vi } from 'vitest';
import { View } from '#engine/scene/View';
import { pass } from '#engine/testing';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { addViews } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { TimeUtil } from '#frame/util/TimeUtil';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { BaseMediator } from '#frame/window/BaseMediator';
import { ViewMgr } from '#frame/window/ViewMgr';
import { openViews } from '#view/testing';
import { FnMgr } from '../fn/FnMgr';
import { LoginDialogMgr } from './LoginDialogMgr';
import { PopUps } from './PopUps';
import { Surprises } from './Surprises';
import { TaskRun } from './TaskRun';

const window = (name: string, fnId?: number) =>
  class extends BaseMediator {
    static readonly NAME = name;
    static readonly fnId = fnId;
    init() {
      if (!fnId) this.toDialog(false);
      this._isEventSwitch = true;
      this.viewComponent = new View();
    }
    onInitUI() {}
  };

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    First: unknown;
    Second: unknown;
    Third: unknown;
    Unlisted: unknown;
  }
}

const names = ['First', 'Second', 'Third', 'Unlisted'] as const;
const windows = [...names.map(name => window(name)), window('MainView', EFnId.MainCity), window('Bag', EFnId.Bag)];
const open = async (name: string) => {
  ViewMgr.it.push(windows.find(type => type.NAME === name)!);
  await pass(20);
};
const close = async (name: string) => {
  ViewMgr.it.popByName(name);
  await pass(20);
};
const shown = () => ViewMgr.it.names;
const run = async () => {
  AppFacade.it.eventAll(NotifyName.TaskQueueRun);
  await pass(20);
};
let queue: TaskRun;

beforeEach(async () => {
  await openViews(ExpireTimerProxy);
  addViews({ windows });
  const priority = { First: 10, Second: 20, Third: 20 };
  RefLoader.it.put({
    TaskQueueRef: Object.entries(priority).map(([name, rank], index) => ({ refId: index, name, priority: rank })),
  });
  queue = TaskRun.getInstance();
  PopUps.it.start();
  await open('MainView');
});

test('one dialog after the other: the urgent ones first, others in the order of their arrival', async () => {
  for (const name of ['Second', 'Third', 'Unlisted', 'First', 'Third'] as const)
    queue.addObject(name, name, true, true);
  await pass(100);
  expect(shown()).toEqual(['MainView']); // nothing comes before the main screen says so
  await run();
  for (const name of ['First', 'Second', 'Third']) {
    expect(shown()).toEqual(['MainView', name]);
    expect(ViewMgr.it.getTop()?.getArgs()).toBe(name);
    await open('Bag');
    await close('Bag'); // another window's end moves nothing
    expect(shown()).toEqual(['MainView', name]);
    await close(name);
  }
  expect(shown()).toEqual(['MainView']);
});

test('with nothing in the queue a dialog opens at once, but over another window only when it was asked for there', async () => {
  await run();
  await open('Bag');
  queue.addObject('First');
  await pass(20);
  expect([shown(), queue.isExist('First')]).toEqual([['MainView', 'Bag'], true]);
  queue.addObject('Second', null, false);
  await pass(20);
  expect(shown()).toEqual(['MainView', 'Bag', 'Second']);
  await close('Second');
  expect(shown()).toEqual(['MainView', 'Bag']);
  await close('Bag');
  await run();
  expect(shown()).toEqual(['MainView', 'First']);
});

test('what the player asks for comes at once, whatever flies over the screen, and though it has waited already', async () => {
  await run();
  Surprises.it.begin('power');
  queue.addObject('First', 'by itself', true, true);
  await pass(500);
  expect(shown()).toEqual(['MainView']);
  queue.addObject('First', 'asked', false, true);
  await pass(20);
  expect([shown(), ViewMgr.it.getTop()?.getArgs()]).toEqual([['MainView', 'First'], 'asked']);
  expect(queue.isExist('First')).toBe(false);
});

test('what comes next does not cover a window that the player has opened meanwhile', async () => {
  await run();
  queue.addObject('First', null, false);
  queue.addObject('Second', null, false);
  await pass(20);
  await open('Bag');
  await close('First');
  expect(shown()).toEqual(['MainView', 'Bag']);
  await close('Bag');
  await run();
  expect(shown()).toEqual(['MainView', 'Second']);
});

test('nothing that waits reaches the login screen or the next player', async () => {
  queue.addObject('First');
  queue.addObject('Second');
  await run();
  ViewMgr.it.popAll();
  PopUps.it.clear();
  await pass(50);
  expect([shown(), queue.isExist('Second')]).toEqual([[], false]);
  await open('Third'); // as a notice on the login screen
  await close('Third');
  await open('MainView');
  queue.addObject('First', null, false);
  await pass(50);
  expect(shown()).toEqual(['MainView']);
  PopUps.it.start();
  await run();
  expect(shown()).toEqual(['MainView', 'First']);
});

test.each<[time: string, due: string[], zone?: string]>([
  ['2026-01-05T14:00', ['now']],
  ['2026-01-05T12:00', ['13:30']],
  ['2026-01-06T14:00', []],
  ['2026-01-04T14:00', []], // Sunday is the last day of its week
  ['2026-01-05T14:00Z', ['now'], 'UTC+0'], // on the server it is Monday afternoon, wherever the player is
])('at %s a reminder of Mondays is due: %j', (time, due, zone = '') => {
  TimeUtil.serverTimeZone = zone;
  const refs = [{ refId: 601, fnId: 5401, type: 2, week: 1, starTime: 48600, endTime: 75600 }];
  RefLoader.it.put({ ActivityQuickOpen: refs });
  vi.spyOn(FnMgr.it, 'isOpen').mockReturnValue(true);
  vi.spyOn(TimeUtil, 'serverTime', 'get').mockReturnValue(new Date(time).getTime());
  const told: string[] = [];
  AppFacade.dsp.on(NotifyName.LoginDialogShow, told, () => void told.push('now'));
  vi.spyOn(ExpireTimerProxy.re, 'add').mockImplementation(at => {
    if (at > TimeUtil.serverTime) told.push(TimeUtil.format(at, 'HH:mm'));
  });
  LoginDialogMgr.it.launch();
  expect(told).toEqual(due);
  vi.restoreAllMocks();
  TimeUtil.serverTimeZone = '';
});

test.each([
  ['2026-01-05T13:30', true],
  ['2026-01-05T21:01', false],
  ['2026-01-06T14:00', false],
])('a reminder of Mondays that comes at %s, because the device slept, is for the player: %j', (time, isFor) => {
  const refs = [{ refId: 601, fnId: 5401, type: 2, week: 1, starTime: 48600, endTime: 75600 }];
  RefLoader.it.put({ ActivityQuickOpen: refs });
  vi.spyOn(FnMgr.it, 'isOpen').mockReturnValue(true);
  vi.spyOn(TimeUtil, 'serverTime', 'get').mockReturnValue(new Date(time).getTime());
  expect(LoginDialogMgr.it.isForPlayer(601)).toBe(isFor);
  vi.restoreAllMocks();
});
