import { beforeEach, expect, test, vi } from 'vitest';
import { KfBusterRankProxy } from '#activity/busterRank/KfBusterRankProxy';
import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import { ModuleConsumeRankProxy } from '#activity/moduleConsumeRank/ModuleConsumeRankProxy';
import { EModuleShopType } from '#activity/moduleConsumeRank/moduleConsumeRankRefs';
import { RPModuleActivityCtrl } from '#activity/moduleConsumeRank/RPModuleActivityCtrl';
import { ModuleSignProxy } from '#activity/moduleSign/ModuleSignProxy';
import type { List } from '#engine/controls/List';
import type { Node } from '#engine/Node';
import { pass } from '#engine/testing';
import type { Label } from '#engine/text/Label';
import { EFnId } from '#frame/enums/EFnId';
import { addViews } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { TimeUtil } from '#frame/util/TimeUtil';
import { CommonProxy } from '#frame/values/CommonProxy';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import { ItemProxy } from '#items/item/ItemProxy';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { FnProxy } from '#player/fn/FnProxy';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { net } from '#protocol';
import { plannedActivities } from '../../../backend/activity/activities';
import '../../../backend/activity/festivals/festivals';
import '../../../backend/activity/festivals/wishes';
import { allTables } from '../../../content/tables/all';
import commonViews from '../common/views';
import goodsViews from '../goods/views';
import { openViews } from '../testing';
import { ModuleSignItem } from './ModuleSignItem';
import views from './views';

let replies: Partial<Record<string, object>> = {};

beforeEach(async () => {
  vi.restoreAllMocks();
  await openViews(
    ExpireTimerProxy,
    CommonProxy,
    ItemProxy,
    FnProxy,
    DActivityProxy,
    KfBusterRankProxy,
    ModuleConsumeRankProxy,
    ModuleSignProxy,
  );
  RefLoader.it.put(allTables());
  for (const each of [commonViews, goodsViews, views]) addViews(each);
  replies = {};
  vi.spyOn(NetMgr.it, 'send').mockImplementation(
    (async (code: string) => replies[code] ?? new Promise(() => {})) as never,
  );
});

/** As the back end has planned it, with other tables if some are given. */
function begin(activityId: string, tables: Record<string, readonly object[]> = {}) {
  const { name, type, tables: planned } = plannedActivities().find(({ id }) => id === activityId)!;
  const texts = Object.entries({ ...planned, ...tables }).map(([table, rows]) => [
    `${table}.json`,
    JSON.stringify(rows),
  ]);
  const [startTime, endTime] = [TimeUtil.serverTime - 1000, TimeUtil.serverTime + 3_600_000];
  DActivityProxy.re.updateInfo({
    ...{ activityId, activityName: name, activityType: type, order: 0, isOpen: true },
    ...{ startTime, endTime, openTime: startTime, closeTime: endTime },
    ...{ title: '', description: '', headDescription: '', extJsons: JSON.stringify(Object.fromEntries(texts)) },
  });
}

const activityId = 'ModuleLottery';

async function openWishes(historyCount: number, processIds: number[]) {
  const record = { activityId, historyCount, processIds, freeCount: 1, myScore: 0, servers: [1], tasks: [] };
  replies[CmdCode.ModuleConsumeRankActivityInfo] = record;
  await ModuleConsumeRankProxy.re.sendModuleConsumeRankActivityInfo(activityId);
  openWindow('ModuleLottery', EFnId.ModuleLottery);
  await pass(600);
}

const find = (name: string) => ViewMgr.it.getTop()!.view.findNode(name) as Node;

test('gifts stand at their own wishes on each bar, and no old one is left', async () => {
  begin(activityId);
  await openWishes(25, [1, 2]);
  const places = () =>
    ['point0', 'point1', 'point2'].map(name => (find(name).visible ? find(name).x / find('prog').width : null));
  expect(places()).toEqual([0.25, 0.5, 1]);
  replies[CmdCode.ModuleConsumeRankProcessReward] = { processIds: [1, 2, 3], reward: [] };
  await ModuleConsumeRankProxy.re.sendModuleConsumeRankProcessReward(activityId, 3);
  expect(places()).toEqual([(30 - 20) / 30, 1, null]);
});

test('wishes without a price for ten, or without any, leave out the button', async () => {
  begin(activityId, { moduleWishCostRef: [], moduleWishProcessRewardRef: [] });
  await openWishes(0, []);
  expect([find('btnOne').visible, find('btnTen').visible]).toEqual([false, false]);
});

test('the sign-in calls only while there is something to take', async () => {
  begin('ModuleSign');
  const isLit = async (loginDays: number, rewardIds: number[]) => {
    replies[CmdCode.ModuleSignInfo] = { activityId: 'ModuleSign', loginDays, rewardIds };
    await ModuleSignProxy.re.sendModuleSignInfo('ModuleSign');
    const ctrl = new RPModuleActivityCtrl();
    vi.spyOn(ctrl, 'isUse').mockReturnValue(true);
    ctrl.throttleSign();
    await pass(600);
    return RPMgr.isShow(RPPathMgr.prePath(EFnId.ModuleSign));
  };
  expect(await isLit(2, [1])).toBe(true);
  expect(await isLit(2, [1, 2])).toBe(false);
  expect(await isLit(4, [1, 2, 3])).toBe(false); // the fourth day has no gift
});

test('a pack for nothing is there for a tap', async () => {
  const pack = { refId: 7, type: EModuleShopType.Gift, name: '', item: '', cost: '', count: 1, productId: 0 };
  begin(activityId, { moduleConsumeRankShopItemRef: [pack] });
  await openWishes(0, []);
  openWindow('ModuleActivityGift', activityId);
  await pass(600);
  (find('list') as List).getCell(0).btn.emit('click');
  expect(NetMgr.it.send).toHaveBeenLastCalledWith(CmdCode.ModuleConsumeRankShopBuy, {
    activityId,
    refId: 7,
    buyCount: 1,
  });
});

test('the sign-in promises only days that are still to come', async () => {
  begin('ModuleSign');
  replies[CmdCode.ModuleSignInfo] = { activityId: 'ModuleSign', loginDays: 1, rewardIds: [] };
  await ModuleSignProxy.re.sendModuleSignInfo('ModuleSign');
  const activity = DActivityProxy.re.getActivityVO(net.CmdEnumActivityType.ModuleSign, 'ModuleSign')!;
  const midnight = TimeUtil.formatTimeHourly(TimeUtil.serverTime) + TimeUtil.oneDayMs;
  const told = (endTime: number) => {
    activity.endTime = endTime;
    const cell = new ModuleSignItem();
    cell.dataSource = { refId: 3, days: 2, reward: '' };
    cell.update('ModuleSign');
    return (cell.lblNone.getNodeByName('label') as Label).text;
  };
  expect([midnight, midnight + 1000].map(told)).toEqual(['下回请早', '再来几天']);
});
