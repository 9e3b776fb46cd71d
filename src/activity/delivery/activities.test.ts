import '#engine/headless';
import { beforeEach, expect, test, vi } from 'vitest';
import { pass } from '#engine/testing';
import { AppFacade } from '#frame/AppFacade';
import { SysLog } from '#frame/log/loggers';
import { RefLoader } from '#frame/tables/RefLoader';
import { TimeUtil } from '#frame/util/TimeUtil';
import { CommonProxy } from '#frame/values/CommonProxy';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { resetInstances } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';
import { DActivityProxy } from './DActivityProxy';

const [Sign, Shop] = [6, 11];
const [signIn, shop] = [1100, 4000];
let told: unknown[] = [];

beforeEach(() => {
  vi.restoreAllMocks();
  resetInstances();
  RefLoader.it.put({
    ActivityTypeRef: [
      { refId: Sign, functionId: signIn },
      { refId: Shop, functionId: shop },
    ],
    ActivityCopyPriceRef: [],
    ActivityQuickOpen: [],
  });
  for (const type of [ExpireTimerProxy, CommonProxy, DActivityProxy]) AppFacade.it.registerProxy(new type(type.NAME));
  told = [];
  vi.spyOn(AppFacade.it, 'eventAll').mockImplementation((_, body?: unknown) => void told.push(body));
});

const now = TimeUtil.serverTime;
function comes(activityId: string, change: Partial<net.CmdDynamicActivityInfo> = {}) {
  const times = { startTime: now - 1000, openTime: now - 1000, endTime: now + 1e6, closeTime: now + 1e6 };
  const texts = { activityName: '', title: '', description: '', headDescription: '', extJsons: '' };
  const info = { activityId, activityType: Sign, order: 1, isOpen: true, ...times, ...texts, ...change };
  NetMgr.it.event(CmdCode.DynamicActivityAddOrUpdate, { dynamicActivityInfo: info });
}
const shown = () => DActivityProxy.re.getActivityVOs(Sign)?.map(({ activityId }) => activityId);

test('activities come in their order, change where they stand, and go', () => {
  expect([shown(), DActivityProxy.re.fnIsOpen(signIn)]).toEqual([undefined, false]);
  comes('second', { order: 2 });
  comes('first');
  comes('later', { openTime: now + 1e5 });
  expect(shown()).toEqual(['first', 'second']);
  comes('first', { order: 3 });
  expect([shown(), DActivityProxy.re.fnIsOpen(signIn)]).toEqual([['second', 'first'], true]);
  comes('first', { isOpen: false });
  NetMgr.it.event(CmdCode.DynamicActivityDelete, { activityId: 'second' });
  expect([shown(), DActivityProxy.re.fnIsOpen(signIn)]).toEqual([[], false]);
  expect(told.slice(-2)).toEqual([
    { id: 'first', type: Sign, isAdd: false },
    { id: 'second', type: Sign, isAdd: false },
  ]);
});

test('one that opens later, or by a clock that is late, is news when it does; not when it has gone before', async () => {
  comes('soon', { openTime: now + 2000 });
  comes('never', { openTime: now + 2000 });
  NetMgr.it.event(CmdCode.DynamicActivityDelete, { activityId: 'never' });
  told = [];
  await pass(4000);
  expect([told, shown()]).toEqual([[{ id: 'soon', type: Sign, isAdd: true }], ['soon']]);
});

test('an activity brings one table or several; what cannot be read leaves it without', () => {
  vi.spyOn(SysLog, 'error').mockImplementation(() => {});
  const rows = [{ refId: 1 }];
  const text = JSON.stringify(rows);
  comes('one', { extJsons: JSON.stringify({ 'moduleSignRef.json': text }) });
  comes('two', { extJsons: JSON.stringify({ 'moduleSignRef.json': text, 'moduleConfigRef.json': '[]' }) });
  comes('broken', { extJsons: '{"moduleSignRef.json":"[{"}' });
  const tableOf = (id: string) => DActivityProxy.re.getActivityVOById(id)!.safeGetRef('moduleSignRef.json');
  expect(['one', 'two', 'broken'].map(tableOf)).toEqual([rows, rows, undefined]);
  expect(SysLog.error).toHaveBeenCalledOnce();
});

test('the next player has seen nothing yet', () => {
  vi.spyOn(CommonProxy.re, 'sendPlayerAppendInfoSave').mockResolvedValue(undefined as never);
  DActivityProxy.re.addFnId(shop);
  comes('first');
  DActivityProxy.re.clear();
  expect([DActivityProxy.re.getFnId(), shown()]).toEqual([[], undefined]);
});
