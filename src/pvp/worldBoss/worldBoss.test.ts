import { beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { services } from '#frame/services';
import { RefLoader } from '#frame/tables/RefLoader';
import { TimeUtil } from '#frame/util/TimeUtil';
import { CommonProxy } from '#frame/values/CommonProxy';
import { InsProxy } from '#instance/ins/InsProxy';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemProxy } from '#items/item/ItemProxy';
import { resetInstances } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { C_Player } from '#player/player/PlayerVO';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import type { net } from '#protocol';
import { allTables } from '../../../content/tables/all';
import { RPWorldBossCtrl } from './RPWorldBossCtrl';
import { WorldBossProxy } from './WorldBossProxy';
import { WorldBossVO } from './WorldBossVO';

const player = 5;
const [weak, strong, vips, neutral] = ['world-boss-101', 'world-boss-108', 'world-boss-201', 'world-boss-301'];
const told: unknown[][] = [];
let tip = '';

beforeEach(() => {
  vi.restoreAllMocks();
  clock.reset();
  resetInstances();
  RefLoader.it.put(structuredClone(allTables()));
  Object.assign(C_Player, { playerId: player, level: 50, vipLevel: 0 });
  for (const type of [CommonProxy, InsProxy, ItemProxy, WorldBossProxy])
    AppFacade.it.registerProxy(new type(type.NAME));
  TimeUtil.serverTimeInterval = TimeUtil.oneDayMs / 2; // noon
  TimeUtil.openServerTime = TimeUtil.serverTime;
  told.length = 0;
  vi.spyOn(AppFacade.it, 'sendNotification').mockImplementation((...news) => void told.push(news));
  vi.spyOn(services.tips, 'showTextTips').mockImplementation(text => void (tip = text));
});

const record = (subActivityId: string, more: Partial<net.CmdBossVO> = {}): net.CmdBossVO => ({
  ...{ subActivityId, nextRefreshTime: 0, hpRate: 10_000, innerCount: 0, enterIds: [] },
  ...more,
});
const push = (...info: net.CmdBossVO[]) => NetMgr.it.event(CmdCode.WorldBossChangeBc, { info });
const answer = (infos: net.CmdBossVO[], serverId: number[] = []) =>
  vi.spyOn(NetMgr.it, 'send').mockResolvedValue({ infos, serverId } as never);
const count = (name: string) => told.filter(([each]) => each === name).length;

test('a boss who comes back is told of once; only the whole list drops who is gone', async () => {
  const { re } = WorldBossProxy;
  push(record(weak, { hpRate: 0 }), record(strong));
  expect(count(NotifyName.MapWorldBossRebirth)).toBe(0);
  push(record(weak), record(strong));
  push(record(weak));
  expect(count(NotifyName.MapWorldBossRebirth)).toBe(1);
  const [kept] = re.getWorldBossByFnId(EFnId.WorldBoss);
  answer([record(weak, { hpRate: 1234 })], [1, 2]);
  await re.sendWorldBossTypeInfo(EFnId.WorldBoss);
  expect([re.getWorldBossByFnId(EFnId.WorldBoss).length, re.remoteServer]).toEqual([2, false]);
  await re.sendWorldBossInfo();
  expect([re.getWorldBossByFnId(EFnId.WorldBoss), re.remoteServer]).toEqual([[kept], true]);
  expect(kept.showHpRate).toBe('12.34%');
});

/** The tip that refuses him; null when the fight opens. */
test.each<[string, string, Partial<net.CmdBossVO>, string | null]>([
  ['one who is dead', weak, { hpRate: 0 }, '暂不可挑战'],
  ['one who is not back yet', weak, { nextRefreshTime: 9e15 }, '暂不可挑战'],
  ['one who is too strong', strong, {}, '暂不可挑战'],
  ['one whom enough are after', weak, { innerCount: 40 }, '达到参与人数上限'],
  ['without a try', weak, {}, ''],
  ['again without a try', weak, { enterIds: [player] }, null],
  ['again without a try, a neutral one', neutral, { enterIds: [player] }, ''],
])('the way to a boss: %s', (_, id, more, refusal) => {
  const boss = new WorldBossVO(id);
  boss.setData(record(id, more));
  tip = '';
  vi.spyOn(GoodsUtils, 'goodsCheck').mockReturnValue(false);
  WorldBossProxy.re.challengeWorldBoss(boss);
  expect([tip, count(NotifyName.MapInsOpen)]).toEqual([refusal ?? '', Number(refusal === null)]);
});

test('whoever comes out rests by the clock of his device, and never longer than he must', () => {
  const boss = new WorldBossVO(neutral);
  boss.setData(record(neutral));
  expect(boss.getReEnterCd()).toBeLessThanOrEqual(0);
  boss.exitWorldBossIns();
  clock.step(5000);
  expect(boss.getReEnterCd()).toBe(15_000);
  WorldBossProxy.re.challengeWorldBoss(boss);
  expect(tip).toBe('进入冷却中');
  vi.spyOn(clock, 'date').mockReturnValue(0);
  expect(boss.getReEnterCd()).toBe(20_000);
});

test('the hunt calls whoever has a try left; for the VIPs’ bosses he must be one of them', () => {
  push(record(weak), record(vips));
  const ctrl = new RPWorldBossCtrl();
  vi.spyOn(ctrl, 'isUse').mockReturnValue(true);
  const isLit = (vipLevel: number, tries: number) => {
    C_Player.vipLevel = vipLevel;
    vi.spyOn(ItemProxy.re, 'getCount').mockReturnValue(tries);
    for (const checker of ctrl.checkers) checker.check();
    return ctrl.checkers.map(({ fnId }) => RPMgr.isShow(RPPathMgr.prePath(fnId)));
  };
  // Nearby and afar, then the same for VIPs; no VIPs' boss is known afar.
  expect(isLit(3, 2)).toEqual([true, true, false, false]);
  expect(isLit(4, 2)).toEqual([true, true, true, false]);
  expect(isLit(4, 0)).toEqual([false, false, false, false]);
});
