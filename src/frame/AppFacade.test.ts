import { beforeEach, expect, test, vi } from 'vitest';
import { onError } from '#engine/errors';
import { resetInstances } from '#mvc/instances';
import { Mediator } from '#mvc/Mediator';
import { AppFacade } from './AppFacade';
import { BaseProxy } from './BaseProxy';
import { EFnId } from './enums/EFnId';
import { getCloseName, getOpenName, getOpenNameFnId } from './names/openNames';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    TestEvent: unknown;
  }
}

beforeEach(resetInstances);

test('the plain channel: who gets what', () => {
  const calls: unknown[][] = [];
  AppFacade.dsp.on('TestEvent', null, (...args) => calls.push(args));
  const facade = AppFacade.it;
  facade.eventAll('TestEvent', [1, 2]);
  facade.eventAll('TestEvent', 3, 'kind');
  facade.eventAll('TestEvent');
  facade.sendCustomEvent('TestEvent', [1, 2]);
  facade.sendCustomEvent('TestEvent', [1, 2], 3);
  facade.sendCustomEvent('TestEvent', 1, [2, 3]);
  expect(calls).toEqual([[[1, 2]], [3, 'kind'], [], [1, 2], [1, 2, 3], [1, 2, 3]]);
});

test('a wait ends at the first event that passes its test', async () => {
  const caller = {};
  const waiting = AppFacade.it.wait('TestEvent', caller, value => Number(value) > 1);
  const handle = AppFacade.it.await('TestEvent', caller, () => false);
  for (const value of [1, 2, 3]) AppFacade.it.eventAll('TestEvent', value);
  handle.resolve(9);
  expect([await waiting, await handle.promise]).toEqual([2, 9]);
  expect(AppFacade.dsp.callers()).toEqual([caller]); // the one whose test never passes
});

test('at logout every proxy is cleared, whatever goes wrong in one', () => {
  const errors: unknown[] = [];
  const restore = onError(error => errors.push(error));
  class Record extends BaseProxy {
    clear() {
      this.data = null;
      if (this.proxyName === 'bad') throw new Error('bad');
    }
  }
  const proxies = ['bad', 'good'].map(name => Object.assign(new Record(name), { data: name }));
  for (const proxy of proxies) AppFacade.it.registerProxy(proxy);
  AppFacade.it.clearProxyCache();
  restore();
  expect([proxies.map(({ data }) => data), errors.length]).toEqual([[null, null], 1]);
});

test('a jump brings what is declared for its function, and nothing else compiles', () => {
  const heard: unknown[] = [];
  AppFacade.dsp.on('JumpEvent', null, ({ data }) => heard.push(data));
  vi.spyOn(AppFacade.it, 'sendJumpByVO').mockImplementation(jump => AppFacade.it.eventAll('JumpEvent', jump));
  AppFacade.it.sendJumpByFnId(EFnId.Bag, [3]);
  AppFacade.it.sendJumpByFnId(EFnId.Guild);
  // @ts-expect-error: it is no offer
  AppFacade.it.sendJumpByFnId(EFnId.GoodsBuy, { nonsense: true });
  // @ts-expect-error: it needs one
  AppFacade.it.sendJumpByFnId(EFnId.GoodsBuy);
  // @ts-expect-error: nothing is declared
  AppFacade.it.sendJumpByFnId(EFnId.Guild, 5);
  // @ts-expect-error: nor is there for this piece of news
  AppFacade.it.sendNotification('GuildFb', 5);
  // @ts-expect-error: nobody knows which function that is
  AppFacade.it.sendJumpByFnId(Number('300'), [3]);
  expect(heard).toEqual([[3], undefined, { nonsense: true }, undefined, 5, [3]]);
});

test('names: free mediator names, open and close names of functions', () => {
  const names = [0, 0, 0].map(() => {
    const name = AppFacade.it.fixedMediatorName('#Cell');
    AppFacade.it.registerMediator(new Mediator(name));
    return name;
  });
  expect(names).toEqual(['#Cell', '#Cell1', '#Cell2']);
  expect([getOpenName(300), getCloseName(3100)]).toEqual(['OpenView_300', 'CloseView_3100']);
  expect([-5, 0, 300].map(id => getOpenNameFnId(getOpenName(id)))).toEqual([-5, 0, 300]);
  expect(['Bag', 'OpenView_3x'].map(getOpenNameFnId)).toEqual([Number.NaN, Number.NaN]);
});
