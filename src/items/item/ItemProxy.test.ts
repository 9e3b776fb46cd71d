/*
 * Checks the bag from the server's message to what the rest of the game hears, and the helpers
 * that price, read and sort items. Each test starts from new instances and a small item table,
 * sends item lists through `NetMgr` and then reads `ItemProxy` or the list of recorded events. The
 * events are recorded instead of delivered, so no listener acts on them.
 */
import '#engine/headless';
import { beforeEach, expect, test, vi } from 'vitest';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { RefLoader } from '#frame/tables/RefLoader';
import { TimeUtil } from '#frame/util/TimeUtil';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { resetInstances } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { GoodsUtils } from './GoodsUtils';
import { ItemFactory } from './ItemFactory';
import { ItemProxy } from './ItemProxy';
import type { ItemVO } from './ItemVO';
import { itemSort } from './itemSort';

const Ticket = 7;
let told: string[] = [];

beforeEach(() => {
  vi.restoreAllMocks();
  // Comes first: the tables and proxies set up below must belong to the new instances, not to
  // those of the last test.
  resetInstances();
  const row = { type: 1, quality: 2, name: '', icon: 1, pile: 99 };
  RefLoader.it.put({
    ItemRef: [
      { ...row, refId: 1, bindItem: 2 },
      { ...row, refId: 2 },
      { ...row, refId: 3, quality: 5 },
      { ...row, refId: 4, type: 3 },
      { ...row, refId: 5, cost: '1_1_10' },
      { ...row, refId: Ticket },
      { ...row, refId: EItemRefId.ArenaNum },
      { ...row, refId: EItemRefId.ArenaToken },
    ],
    ItemCompoundRef: [],
    ItemRewardRef: [],
    RewardGroupRef: [],
    RewardGroupIconRef: [],
  });
  for (const type of [ExpireTimerProxy, ItemProxy]) AppFacade.it.registerProxy(new type(type.NAME));
  told = [];
  // An event with an item is noted as its id and kind of change, one without a body by its name.
  vi.spyOn(AppFacade.it, 'eventAll').mockImplementation((name, body?: unknown, type?: string) => {
    told.push(body ? `${(body as ItemVO).refId} ${type}` : name);
  });
});

const restoreAt = (int64Value: number) => [{ key: 'restoreTime', type: 'int64', int64Value }];
/**
 * Plays the server's push. The defaults stand before the item's own fields, so given `attrs` win.
 */
const push = (
  ...items: { refId: number; count: number; attrs?: { key: string; type: string; int64Value: number }[] }[]
) => NetMgr.it.event(CmdCode.ItemBc, { itemList: items.map(item => ({ attrs: [], ext: '', ...item })) });
const ids = (items: ItemVO[]) => items.map(({ refId }) => refId);

test('each change of the bag is told by its kind, and once all are in', () => {
  // Zero of an unknown item is no change worth keeping, hence `None`; only the 2 after it adds the
  // record.
  push({ refId: 3, count: 0 }, { refId: 3, count: 2 }, { refId: 3, count: 5 });
  push({ refId: 3, count: 5 }, { refId: 3, count: 1 }, { refId: 3, count: 0 });
  expect(told).toEqual([
    ...['3 None', '3 Add', '3 UpdatePlus', 'ItemsUpdate'],
    ...['3 UpdateEqual', '3 UpdateReduce', '3 Remove', 'ItemsUpdate'],
  ]);
  expect(ItemProxy.re.hasItem(3)).toBe(false);
});

test('a ticket that grows again stays with nothing left, and its amount is asked for in time', () => {
  const timers = vi.spyOn(ExpireTimerProxy.re, 'add');
  const soon = TimeUtil.serverTime + 5000;
  push({ refId: Ticket, count: 1 }, { refId: Ticket, count: 0, attrs: restoreAt(soon) });
  // With a restore time, falling to 0 is a reduction and not a removal.
  expect(told.slice(0, 2)).toEqual(['7 Add', '7 UpdateReduce']);
  expect(ItemProxy.re.hasItem(Ticket)).toBe(true);
  // The timer is set one second after the restore time.
  expect(timers).toHaveBeenCalledWith(soon + 1000, { name: 'ItemCountUpdate', body: Ticket, type: '7' });
});

test('unique pieces of one kind are kept apart', () => {
  const piece = (uuid: string, count = 1) => ({
    refId: 3,
    count,
    ext: '',
    attrs: [{ key: 'uuid', type: 'string', stringValue: uuid }],
  });
  NetMgr.it.event(CmdCode.ItemBc, { itemList: [piece('a'), piece('b')] });
  // Pieces with a `uuid` are kept under it, so their `refId` 3 finds nothing.
  expect(['a', 'b', 3].map(key => ItemProxy.re.hasItem(key))).toEqual([true, true, false]);
  NetMgr.it.event(CmdCode.ItemBc, { itemList: [piece('a', 0)] });
  expect(['a', 'b'].map(key => ItemProxy.re.hasItem(key))).toEqual([false, true]);
});

test('whoever holds a record of the bag sees it change', () => {
  push({ refId: 3, count: 2 });
  const held = ItemProxy.re.getItem(3);
  push({ refId: 3, count: 9 });
  // The held record is refilled in place; were it replaced, the first number would still be 2.
  expect([held?.count, ItemProxy.re.getCount(3)]).toEqual([9, 9]);
});

test('what something costs counts the bound twin too, and names what lacks', () => {
  push({ refId: 1, count: 3 }, { refId: 2, count: 4 });
  const ask = (key: string, any = false) => {
    let lacking = 0;
    const enough = ItemProxy.re.isMultiEnough(ItemFactory.it.key2Items(key), any, true, item => {
      // Keeps the id and not the record, which is recycled as soon as the check ends.
      lacking = item.refId;
    });
    return enough || lacking;
  };
  // The bag pays with 3 + 4 = 7: a price of 7 passes and 8 names item 1. Item 3 is not there at
  // all, yet with `any` the 4 of item 2 are enough.
  expect([ask('1_1_7'), ask('1_1_8'), ask('1_1_7#1_3_1'), ask('1_3_1#1_2_4', true)]).toEqual([true, 1, 3, true]);
});

test('what is lacking is offered, for a ticket its token first; the records may go back to their pool', () => {
  const jump = vi.spyOn(AppFacade.it, 'sendJumpByFnId').mockImplementation(() => {});
  const offered = () => {
    const [fnId, data] = jump.mock.lastCall as unknown as [EFnId, { goods: ItemVO }];
    return [fnId, data.goods.refId];
  };
  expect(GoodsUtils.goodesCheck(ItemFactory.it.key2Items('1_5_1#1_2_1'), false, true)).toBe(false);
  // Draws on the pool after the check has given its records back. The offer must still show item
  // 5, so it cannot lean on a recycled record.
  ItemFactory.it.ref2Item(2, 1);
  expect(offered()).toEqual([EFnId.GoodsBuy, 5]);
  const attempt = ItemFactory.it.ref2Item(EItemRefId.ArenaNum, 1);
  // A failed check does not recycle, so `attempt` can be used again below.
  GoodsUtils.goodsCheck(attempt, true);
  expect(offered()).toEqual([EFnId.GoodsTip, EItemRefId.ArenaNum]);
  // One token in the bag turns the same question into an offer to use that token.
  push({ refId: EItemRefId.ArenaToken, count: 1 });
  GoodsUtils.goodsCheck(attempt, true);
  expect(offered()).toEqual([EFnId.GoodsUseTip, EItemRefId.ArenaToken]);
});

test('rewards are read from their keys', () => {
  const read = (key: string | null, factor?: number) =>
    ItemFactory.it.key2Items(key, factor).map(({ refId, count, isRandom }) => [refId, count, isRandom]);
  // The factor doubles 20 to 40 and 5 to 10, a fourth part of 1 marks the reward as random, and
  // the empty piece after the last "#" is dropped.
  expect(read('1_1_20#1_3_5_1#', 2)).toEqual([
    [1, 40, false],
    [3, 10, true],
  ]);
  expect([read(''), read(null)]).toEqual([[], []]);
  expect(ItemFactory.it.preview2Items('3#1#3', true).map(({ refId, count }) => [refId, count])).toEqual([
    [3, 2],
    [1, 1],
  ]);
});

test('an item that no table knows is shown as an error, also after a copy', () => {
  const [unknown] = ItemFactory.it.key2Items('1_404_1');
  expect([unknown.getName(), unknown.clone().getName()]).toEqual(['error', 'error']);
});

test('the bag shows high types and qualities first, and sums join what is alike', () => {
  const items = ItemFactory.it.key2Items('1_2_1#1_3_1#1_1_1#1_4_1');
  // Item 4 leads by its type and 3 by its quality; 1 and 2 are equal in both, so the lower id goes
  // first.
  expect(ids(items.sort(GoodsUtils.sortFn))).toEqual([4, 3, 1, 2]);
  GoodsUtils.addItem(items, ItemFactory.it.key2Items('1_3_6#1_7_1'));
  // Item 3 grows from 1 to 1 + 6 = 7 in its place, and the new item 7 goes to the end.
  expect(items.map(({ refId, count }) => `${refId}x${count}`)).toEqual(['4x1', '3x7', '1x1', '2x1', '7x1']);
});

test('rewards: mounts, pets, treasures and equipment by quality, then the rest as it came', () => {
  const row = { type: 1, quality: 2, name: '', icon: 1 };
  const rows = [{}, { fnType: 7 }, { fnType: 6 }, { fnType: 6, quality: 5 }, { type: 3, fnType: 6 }, { quality: 6 }];
  // Ids follow the order of `rows`, from 1 to 6.
  RefLoader.it.put({ ItemRef: rows.map((own, index) => ({ ...row, refId: index + 1, ...own })) });
  const items = ItemFactory.it.key2Items('1_1_1#1_2_1#1_3_1#1_4_1#1_5_1#1_6_1');
  // Item 4 passes 3 by quality. Item 6 has the highest quality of all but no `fnType`, so it stays
  // behind 1, as it came. The null is dropped.
  expect(ids(itemSort([null, ...items]))).toEqual([4, 3, 2, 5, 1, 6]);
  expect(itemSort(null)).toEqual([]);
});
