import { beforeEach, expect, test } from 'vitest';
import { onError } from '#engine/errors';
import { freshStage, pass } from '#engine/testing';
import { resetInstances } from '#mvc/instances';
import { AppFacade } from '../AppFacade';
import { TimeUtil } from '../util/TimeUtil';
import { ExpireTimerProxy } from './ExpireTimerProxy';

const name = 'ItemCountUpdate';
let heard: unknown[] = [];
let timer: ExpireTimerProxy;

beforeEach(() => {
  freshStage();
  resetInstances();
  heard = [];
  AppFacade.dsp.on(name, null, (...args) => heard.push(args.length > 1 ? args : args[0]));
  timer = new ExpireTimerProxy(ExpireTimerProxy.NAME);
  AppFacade.it.registerProxy(timer);
});

const after = (seconds: number) => TimeUtil.serverTime + seconds * 1000;

test('deadlines are told in their order, each name and type once a second', async () => {
  for (const seconds of [10, 5, 7, 5, -1, 0.5]) timer.add(after(seconds), { name, body: seconds });
  timer.add(after(5), { name, body: 'typed', type: 'kind' });
  timer.add(after(7), { name, body: 'typed', type: 'kind' });
  timer.removeByName(after(7), name);
  await pass(6_100);
  expect(heard).toEqual([0.5, 5, ['typed', 'kind']]);
  TimeUtil.serverTimeInterval += 60_000; // the server's clock jumps
  await pass(1_100);
  expect(heard.slice(3)).toEqual([['typed', 'kind'], 10]);
  timer.add(after(2), { name });
  timer.clear();
  await pass(3_000);
  expect(heard).toHaveLength(5);
});

test('a handler that fails holds up no deadline and is not told again; one that asks again waits a tick', async () => {
  const errors: unknown[] = [];
  onError(error => errors.push(error));
  AppFacade.dsp.on('ActivityEnd', null, () => {
    timer.add(after(0), { name: 'ActivityEnd' });
    throw new Error('bad handler');
  });
  timer.add(after(1), { name: 'ActivityEnd' });
  timer.add(after(1), { name, body: 'next' });
  await pass(1_100);
  expect([heard, errors.length]).toEqual([['next'], 1]);
});
