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

beforeEach(async () => {
  isBusy = false;
  await openViews();
  vi.spyOn(services.popUps, 'isPlayerBusy').mockImplementation(() => isBusy);
  await push('MainView', EFnId.MainCity);
  PopUps.it.start();
});

test('after a login all that waits opens, one after the other, the urgent ones first', async () => {
  const ranks = ['offer', 'event', 'function', 'gain', 'notice'] as const;
  for (const rank of ranks) add(rank, rank);
  expect(shown()).toEqual([]);
  await settle();
  expect(await seeAll()).toEqual([...ranks].reverse());
});

test('nothing opens before the player sees the world, though windows close on the login screen', async () => {
  PopUps.it.clear();
  add('offer', 'offer');
  add('level', 'level', { until: 'island' });
  await settle();
  expect(shown()).toEqual([]);
  add('gain', 'gain');
  PopUps.it.start();
  await settle();
  expect((await seeAll()).sort()).toEqual(['gain', 'level', 'offer']);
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

test('what has run out while it waited does not come', async () => {
  add('late', 'offer', { isDue: () => false });
  add('gift', 'offer');
  await settle();
  expect(await seeAll()).toEqual(['gift']);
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
  await pass(60_000);
  expect(shown()).toEqual(['on its way']);
});
