import '#engine/headless';
import { beforeEach, expect, test } from 'vitest';
import { ModuleActivityProxy } from '#activity/moduleActivity/ModuleActivityProxy';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { RefLoader } from '#frame/tables/RefLoader';
import { TimeUtil } from '#frame/util/TimeUtil';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { resetInstances } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { net } from '#protocol';
import { ActivityProxy } from './ActivityProxy';
import { DActivityProxy } from './DActivityProxy';
import { ParallelActivityProxy } from './ParallelActivityProxy';

const { LuckyTurn, ModuleSign } = net.CmdEnumActivityType;
/** Lets the servers answer what has been asked so far. */
let answer: () => void;
let answered: Promise<void>;

class Wheel extends ActivityProxy {
  protected readonly activityType = LuckyTurn;
  info = '';
  protected join = (activityId: string) => answered.then(() => void (this.info = activityId));
  clear() {}
}

class SignIns extends ParallelActivityProxy {
  protected readonly activityType = ModuleSign;
  readonly infos = new Set<string>();
  protected join = (activityId: string) => answered.then(() => void this.infos.add(activityId));
  protected override leave(activityId: string) {
    this.infos.delete(activityId);
  }
  clear() {}
}

let wheel: Wheel;
let signIns: SignIns;

beforeEach(() => {
  resetInstances();
  RefLoader.it.put({ ActivityTypeRef: [], ActivityCopyPriceRef: [], ActivityQuickOpen: [] });
  answered = new Promise(resolve => (answer = resolve));
  const proxies = [new ExpireTimerProxy('ExpireTimerProxy'), new DActivityProxy('DActivityProxy')];
  for (const proxy of [...proxies, (wheel = new Wheel('Wheel')), (signIns = new SignIns('SignIns'))])
    AppFacade.it.registerProxy(proxy);
});

const infoOf = (activityType: number, activityId: string, fromNow = -1000): net.CmdDynamicActivityInfo => {
  const [now, texts] = [TimeUtil.serverTime, { activityName: '', title: '', description: '', headDescription: '' }];
  const times = { startTime: now + fromNow, openTime: now - 1000, endTime: now + 1e6, closeTime: now + 1e6 };
  return { activityId, activityType, order: 1, isOpen: true, extJsons: '', ...texts, ...times };
};
const comes = (type: number, id: string) =>
  NetMgr.it.event(CmdCode.DynamicActivityAddOrUpdate, { dynamicActivityInfo: infoOf(type, id) });
const goes = (activityId: string) => NetMgr.it.event(CmdCode.DynamicActivityDelete, { activityId });
const replies = async () => {
  answer();
  await new Promise(resolve => setImmediate(resolve));
  return [wheel.info, ...signIns.infos];
};

test('when all have come: the first of those that take turns, each of the others that has begun', async () => {
  DActivityProxy.re.updateInfos([
    ...['wheel', 'next wheel'].map(id => infoOf(LuckyTurn, id)),
    ...['sign-in', 'other sign-in'].map(id => infoOf(ModuleSign, id)),
    infoOf(ModuleSign, 'tomorrow', 1e5),
  ]);
  AppFacade.it.sendCustomEvent(CmdCode.GetDynamicActivityInfo);
  expect(await replies()).toEqual(['wheel', 'sign-in', 'other sign-in']);
});

test('one that comes later is asked for, and what is known of it goes with it', async () => {
  for (const id of ['sign-in', 'other sign-in']) comes(ModuleSign, id);
  comes(LuckyTurn, 'wheel');
  expect(await replies()).toEqual(['wheel', 'sign-in', 'other sign-in']);
  for (const id of ['wheel', 'sign-in']) goes(id);
  expect(await replies()).toEqual(['wheel', 'other sign-in']); // the next wheel takes its place
});

test('a festival that begins this very moment has its tables, though the clock here is a little late', () => {
  const proxy = new ModuleActivityProxy('ModuleActivityProxy');
  AppFacade.it.registerProxy(proxy);
  const tables = { 'moduleActivityConfigRef.json': JSON.stringify([{ refId: EFnId.ModuleActivity }]) };
  const info = { ...infoOf(net.CmdEnumActivityType.ModuleActivity, 'festival'), extJsons: JSON.stringify(tables) };
  const openTime = TimeUtil.serverTime + 50;
  NetMgr.it.event(CmdCode.DynamicActivityAddOrUpdate, { dynamicActivityInfo: { ...info, openTime } });
  expect(proxy.getRefMgr('festival')?.fnId).toBe(EFnId.ModuleActivity);
});

test('a reply that comes when the activity is over brings nothing back', async () => {
  comes(ModuleSign, 'sign-in');
  goes('sign-in');
  expect(await replies()).toEqual(['']);
});
