import '#engine/headless';
import { beforeEach, expect, test, vi } from 'vitest';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { View } from '#engine/scene/View';
import { pass, tap } from '#engine/testing';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { services } from '#frame/services';
import { TimeUtil } from '#frame/util/TimeUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import type { PopUpRank } from '#frame/window/popUpRanks';
import { ViewMgr } from '#frame/window/ViewMgr';
import { openViews } from '#view/testing';
import { type PopUp, PopUps } from './PopUps';

const window = (name: string, fnId?: number) =>
  class extends BaseMediator {
    static readonly NAME = name;
    static readonly fnId = fnId;
    init() {
      if (!fnId) this.toDialog(false);
      this.viewComponent = new View();
    }
    onInitUI() {}
  };

const [minute, day] = [60_000, 86_400_000];
const shown = () => ViewMgr.it.names.slice(1);
const push = async (name: string, fnId?: number) => {
  ViewMgr.it.push(window(name, fnId));
  await pass(20);
};
const add = (name: string, rank: PopUpRank, more: Partial<PopUp> = {}) =>
  PopUps.it.add({ rank, name, open: () => ViewMgr.it.push(window(name)), ...more });
const close = async () => {
  ViewMgr.it.pop();
  await pass(20);
};
/** As the main screen does, a moment after it can be seen. */
const settle = async () => {
  AppFacade.it.eventAll(NotifyName.TaskQueueRun);
  await pass(20);
};
/** Closes one after the other. */
const seeAll = async () => {
  const seen: string[] = [];
  for (; shown().length; await close()) seen.push(...shown());
  return seen;
};

let isBusy = false;
let age = day;

beforeEach(async () => {
  isBusy = false;
  age = day;
  await openViews();
  vi.spyOn(services.popUps, 'isPlayerBusy').mockImplementation(() => isBusy);
  vi.spyOn(services.player, 'createTime').mockImplementation(() => TimeUtil.serverTime - age);
  await push('MainView', EFnId.MainCity);
  PopUps.it.start();
});

test('after a login three things open, the urgent ones first; the rest has its button, or comes later', async () => {
  for (const rank of ['offer', 'event', 'function', 'gain', 'notice'] as const) add(rank, rank);
  add('second function', 'function');
  expect(shown()).toEqual([]);
  await settle();
  expect(await seeAll()).toEqual(['notice', 'gain', 'function']);
  await pass(minute);
  add('new function', 'function');
  await pass(20);
  expect(await seeAll()).toEqual(['new function']);
  await pass(minute / 2);
  expect(await seeAll()).toEqual(['second function']);
});

test('nothing comes over a window, a fight or the tutorial, nor in the short rests between fights', async () => {
  await settle();
  isBusy = true;
  add('gift', 'event');
  await pass(3000);
  isBusy = false;
  await pass(500);
  isBusy = true;
  await pass(1000);
  expect(shown()).toEqual([]);
  await push('Bag');
  isBusy = false;
  await pass(3000);
  expect(shown()).toEqual(['Bag']);
  await close();
  await pass(500);
  expect(shown()).toEqual([]); // he may want to open another one
  await settle();
  expect(shown()).toEqual(['gift']);
});

test('what the player waits for comes at once, wherever he is', async () => {
  isBusy = true;
  await push('Bag');
  add('match', 'event', { until: 'nothing' });
  await pass(20);
  expect(shown()).toEqual(['Bag', 'match']);
});

test('a finger that was on its way to something else buys nothing that comes up under it', async () => {
  const bought = vi.fn();
  class Offer extends BaseMediator {
    static readonly NAME = 'Offer';
    init() {
      this.toDialog();
      this.viewComponent = new View();
    }
    onInitUI() {
      const button = this.view.addChild(new Node().size(600, 600));
      this.view.size(600, 600);
      button.on('click', bought);
    }
  }
  await settle();
  add('Offer', 'event', { open: () => ViewMgr.it.push(Offer) });
  for (let taps = 0; taps < 5; taps++) {
    await pass(50);
    tap(stage);
  }
  expect([shown(), bought.mock.calls.length]).toEqual([['Offer'], 0]);
  await pass(60);
  tap(stage);
  expect(bought).toHaveBeenCalledOnce();
});

test('one offer in a visit, none in the first half hour, and none that has run out', async () => {
  age = 28 * minute;
  vi.spyOn(services.player, 'createTime').mockReturnValue(TimeUtil.serverTime - age);
  await settle();
  add('late', 'offer', { isDue: () => false });
  add('first', 'offer');
  add('second', 'offer');
  await pass(minute);
  expect(shown()).toEqual([]);
  await pass(2 * minute);
  expect(await seeAll()).toEqual(['first']);
  add('third', 'offer');
  await pass(minute);
  expect(shown()).toEqual([]);
  PopUps.it.clear(); // the next visit
  PopUps.it.start();
  add('fourth', 'offer');
  await settle();
  expect(shown()).toEqual(['fourth']);
});

test('why the player is thrown out lies over everything that was on its way, until he has left', async () => {
  await settle();
  add('gift', 'event');
  PopUps.it.sayFarewell(() => ViewMgr.it.push(window('why')));
  await push('on its way');
  add('notice', 'notice');
  await pass(300);
  expect(shown()).toEqual(['on its way', 'why']);
  PopUps.it.clear();
  await close();
  await pass(minute);
  expect(shown()).toEqual(['on its way']);
});
