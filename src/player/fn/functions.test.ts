import '#engine/headless';
import { beforeEach, expect, test, vi } from 'vitest';
import { carnivalFeature } from '#activity/carnival/feature';
import { collectWordFeature } from '#activity/collectWord/feature';
import { ActivityVO } from '#activity/delivery/ActivityVO';
import { deliveryFeature } from '#activity/delivery/feature';
import { clock } from '#engine/clock';
import { AppFacade } from '#frame/AppFacade';
import { EActivityState } from '#frame/enums/client';
import { EFnId } from '#frame/enums/EFnId';
import { EFnPos, EFnType } from '#frame/enums/shared';
import { SysLog } from '#frame/log/loggers';
import { NotifyName } from '#frame/names/NotifyName';
import { getOpenName } from '#frame/names/openNames';
import { services } from '#frame/services';
import { GameSetting } from '#frame/settings/GameSetting';
import { installFeatures } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { Lang } from '#frame/texts/Lang';
import { TimeUtil } from '#frame/util/TimeUtil';
import { CommonName } from '#frame/values/CommonName';
import { CommonProxy } from '#frame/values/CommonProxy';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import type { NotificationName } from '#mvc/bodies';
import { SimpleCommand } from '#mvc/Command';
import { resetInstances } from '#mvc/instances';
import type { AnyNotification } from '#mvc/Notification';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { net } from '#protocol';
import { worldBossFeature } from '#pvp/worldBoss/feature';
import { WorldBossProxy } from '#pvp/worldBoss/WorldBossProxy';
import { FirstChargeProxy } from '#shop/firstCharge/FirstChargeProxy';
import { firstChargeFeature } from '#shop/firstCharge/feature';
import { allTables } from '../../../content/tables/all';
import { C_Player } from '../player/PlayerVO';
import { PopUps } from '../popup/PopUps';
import { FnMgr } from './FnMgr';
import { FnNewOpenMgr } from './FnNewOpenMgr';
import { FnProxy } from './FnProxy';
import { FnRefMgr } from './FnRefMgr';
import { FnUtils } from './FnUtils';
import type { FnVO } from './FnVO';
import { fnFeature } from './feature';
import { JumpCmd } from './JumpCmd';

const tips: string[] = [];
const opened: number[] = [];
const saved: Record<string, unknown> = {};
const day = TimeUtil.oneDayMs;
/** A row without a name of its own in `EFnId`. */
const tunnel = 3001;

/** Stands for every screen. */
class Screen extends SimpleCommand {
  override execute({ body }: AnyNotification) {
    opened.push((body as { fnId: number }).fnId);
  }
}

/** Those whose rules are asked for here. */
const ruling = [fnFeature, deliveryFeature, carnivalFeature, firstChargeFeature, collectWordFeature, worldBossFeature];
installFeatures([...ruling, { activities: { [net.CmdEnumActivityType.LuckyTurn]: EFnId.LuckyTurn } }]);

beforeEach(() => {
  vi.restoreAllMocks();
  clock.reset();
  TimeUtil.serverTimeInterval = day / 2; // noon
  resetInstances();
  RefLoader.it.put(structuredClone(allTables()));
  C_Player.clear();
  const proxies = [CommonProxy, ExpireTimerProxy, ...ruling.flatMap(feature => feature.proxies ?? [])];
  for (const type of proxies) AppFacade.it.registerProxy(new type(type.NAME));
  AppFacade.it.registerCommand(NotifyName.JumpEvent, JumpCmd);
  for (const fnId of [EFnId.GoodsTip, EFnId.Bag, EFnId.ExclusiveService])
    AppFacade.it.registerCommand(getOpenName(fnId), Screen);
  TimeUtil.openServerTime = TimeUtil.serverTime;
  C_Player.level = 20;
  for (const list of [tips, opened]) list.length = 0;
  for (const key of Object.keys(saved)) delete saved[key];
  vi.spyOn(services.tips, 'showTextTips').mockImplementation(text => void tips.push(text));
  vi.spyOn(SysLog, 'error').mockImplementation(() => {});
  vi.spyOn(SysLog, 'warn').mockImplementation(() => {});
  vi.spyOn(CommonProxy.prototype, 'sendPlayerAppendInfoSave').mockImplementation(async (key, value) => {
    saved[key] = JSON.parse(value);
  });
});

const errors = () => vi.mocked(SysLog.error).mock.calls.map(([text]) => text);
const push = (...refIds: number[]) => NetMgr.it.event(CmdCode.FuncOpenBc, { refIds });
const reasonOf = (fnId: number) => {
  let reason = '';
  expect(FnMgr.it.isOpen(fnId, false, ({ text }) => (reason = text))).toBe(false);
  return reason;
};

test('the tree: parents, children and places as the table gives them', () => {
  const { it } = FnRefMgr;
  expect([50, 0, -3, 123].map(id => [it.getFnRef(id), it.getParFnId(id)])).toEqual(Array(4).fill([null, 0]));
  expect(it.getSubFnIds(EFnId.WorldBossMain)).toEqual([3101, 3102, 3103, 3104]);
  vi.spyOn(WorldBossProxy.re, 'remoteServer', 'get').mockReturnValue(true);
  expect(it.getSubFnIds(EFnId.WorldBossMain)).toEqual([3105, 3106, 3107, 3104]);
  expect(it.getSubFnIds(EFnId.ActivityMain)).toEqual([1200, 2000, 2100, 4400, 1101, 1000, 4500, 500, 5200, 1105]);
  expect(it.getFnsByPos(EFnPos.LeftBottom).map(fn => fn.fnId)).toEqual([200, 300, 3200, 2600, 102]);
  expect(it.getFn(EFnId.General)!.getSubIndex(EFnId.Equip)).toBe(2);
});

test('a closed function tells the first level that is missing, else its last condition, and before all the server’s age', () => {
  const { it } = FnRefMgr;
  expect(reasonOf(EFnId.WorldBossVip)).toBe('你要升到30级');
  C_Player.level = 35;
  expect(reasonOf(EFnId.WorldBossVip)).toBe('VIP要升到4级');
  expect(reasonOf(EFnId.Gem)).toBe('开服3天后开启');
  it.getFnRef(EFnId.Tower)!.finishCondition = '';
  expect(reasonOf(EFnId.Tower)).toBe('');
  FnProxy.re.setCmdFnIds([EFnId.LuckyTurn]);
  it.getFnRef(EFnId.LuckyTurn)!.type = EFnType.Activity;
  expect(reasonOf(EFnId.LuckyTurn)).toBe(Lang.r21);
});

test('lists of the channel stand above the server’s', () => {
  vi.spyOn(services.config, 'extConfig').mockReturnValue({ fnBlackList: '3400#3600' });
  FnProxy.re.setCmdFnIds([EFnId.Arena, EFnId.Bag]);
  FnRefMgr.it.getWhitelist().push(EFnId.Tower);
  expect([EFnId.Arena, EFnId.Bag, EFnId.Tower].map(id => FnMgr.it.isUse(id, true))).toEqual([false, true, true]);
  expect(tips).toEqual([]);
  GameSetting.hideRecharge = true;
  FnProxy.re.setCmdFnIds([EFnId.Pay]);
  const told = vi.fn();
  expect([FnMgr.it.isOpen(EFnId.Pay, true, told), told.mock.calls.length]).toEqual([false, 0]);
  GameSetting.hideRecharge = false;
});

test('a check that asks about other functions keeps its own question', () => {
  FnProxy.re.setCmdFnIds([EFnId.More, EFnId.Guild]);
  const told = vi.fn(({ fnId, isOpen, ref }) => [fnId, isOpen, ref.name]);
  FnMgr.it.isUse(EFnId.More, false, told);
  expect(told).toHaveReturnedWith([102, true, '更多']);
  FnProxy.re.setCmdFnIds([EFnId.More]);
  expect(reasonOf(EFnId.More)).toBe('');

  // Parent and child that wait for each other.
  FnRefMgr.it.getFnRef(EFnId.More)!.type = EFnType.Combine;
  expect(FnMgr.it.isUse(EFnId.More)).toBe(false);
  FnProxy.re.setCmdFnIds([EFnId.More, EFnId.Guild]);
  expect([EFnId.More, EFnId.Guild].map(id => FnMgr.it.isUse(id))).toEqual([true, true]);
  FnProxy.re.setCmdFnIds([EFnId.Guild]);
  expect(FnMgr.it.isUse(EFnId.Guild)).toBe(false);
});

test('rules of single functions', () => {
  FnProxy.re.setCmdFnIds([EFnId.Carnival, EFnId.FirstCharge, EFnId.CollectWord]);
  C_Player.createTime = TimeUtil.serverTime - 6 * day;
  expect(FnMgr.it.isOpen(EFnId.Carnival)).toBe(true);
  C_Player.createTime -= day;
  expect(FnMgr.it.isOpen(EFnId.Carnival)).toBe(false);
  const taken = vi.spyOn(FirstChargeProxy.re, 'getChargeAllReward').mockReturnValue(false);
  expect(FnMgr.it.isOpen(EFnId.FirstCharge)).toBe(true);
  taken.mockReturnValue(true);
  expect(FnMgr.it.isOpen(EFnId.FirstCharge)).toBe(false);
  expect(FnMgr.it.isOpen(EFnId.CollectWord)).toBe(false);
});

test('jumps open what is open, and say why something is not', () => {
  FnProxy.re.setCmdFnIds([EFnId.Bag, EFnId.Wx2App, tunnel]);
  for (const fnId of [EFnId.GoodsTip, EFnId.Bag, EFnId.Tower, EFnId.Wx2App, tunnel, 0, -1])
    AppFacade.it.sendJumpByFnId(fnId);
  expect(opened).toEqual([EFnId.GoodsTip, EFnId.Bag]);
  expect(tips).toEqual(['你要升到25级', Lang.s104]); // that screen is still to come
  expect(errors()).toEqual([Lang.p138, Lang.p139]);
  expect(SysLog.warn).toHaveBeenCalledWith(Lang.s104, -1);
});

test('the server opens functions: each is told once, and some are announced until they have been seen', () => {
  const told: number[] = [];
  AppFacade.dsp.on(NotifyName.FnOpen, told, (fn: FnVO) => void told.push(fn.fnId));
  FnProxy.re.setTipsFnIds();
  push(EFnId.Bag, EFnId.GeneralMain, 12345, EFnId.Voyage, EFnId.LuckyTurn);
  push(EFnId.Bag);
  expect(told).toEqual([EFnId.Voyage, EFnId.GeneralMain, EFnId.Bag]);
  expect(FnProxy.re.isCmdFnOpen(EFnId.LuckyTurn)).toBe(true); // in silence: no activity is on
  expect(saved[CommonName.FnOpenTip]).toEqual([3200, 200]);
  expect(FnProxy.re.queueTips()).toEqual([3200, 200]);
  FnProxy.re.tipSeen(EFnId.Voyage);
  expect(saved[CommonName.FnOpenTip]).toEqual([200]);
});

test('announcements of the last visit survive what opens before the main screen is there', () => {
  vi.spyOn(CommonProxy.re, 'getJson').mockReturnValue([EFnId.Daily]);
  push(EFnId.Voyage);
  expect(saved[CommonName.FnOpenTip]).toEqual([2300, 3200]);
  FnProxy.re.setTipsFnIds();
  expect(FnProxy.re.tipsFnIds).toEqual([2300, 3200]);
});

test('a screen that a new function opens by itself waits for its turn, unless the player is quicker', () => {
  const waiting = vi.spyOn(PopUps.it, 'add');
  push(EFnId.ExclusiveService);
  expect(opened).toEqual([]);
  const { name, open } = waiting.mock.lastCall![0];
  expect(PopUps.it.isWaiting(name!)).toBe(true);
  FnNewOpenMgr.it.clickRPNewFn(EFnId.ExclusiveService);
  expect(PopUps.it.isWaiting(name!)).toBe(false);
  open();
  expect(opened).toEqual([EFnId.ExclusiveService]);
});

test('guild and team bear a point until they are visited, also when both open at once', () => {
  push(EFnId.Guild, EFnId.TeamMain);
  expect(saved[CommonName.RPNewFnIds]).toEqual([EFnId.TeamMain, EFnId.Guild]);
  FnNewOpenMgr.it.clickRPNewFn(EFnId.Guild);
  expect(saved[CommonName.RPNewFnIds]).toEqual([EFnId.TeamMain]);
  FnNewOpenMgr.it.clickRPNewFn(EFnId.Bag);
  expect(saved[CommonName.RPNewFnIds]).toEqual([EFnId.TeamMain]);
});

test('times of a function: the one that is not over counts, and its turns are told', () => {
  const told: NotificationName[] = [];
  for (const name of [NotifyName.ActivityStartCD, NotifyName.ActivityEnd])
    AppFacade.dsp.on(name, told, () => void told.push(name));
  const now = TimeUtil.serverTime;
  const add = (from: number, to: number, skipEnded?: boolean) => {
    const activity = ActivityVO.create(EFnId.Auction, now + from, now + to, 1000);
    FnProxy.re.addActivity(activity, skipEnded);
    return activity;
  };
  add(-5000, -4000);
  expect(FnProxy.re.getActivity(EFnId.Auction)).toBeNull();
  const over = add(-5000, -4000, false);
  expect(FnProxy.re.getActivity(EFnId.Auction)).toBe(over);
  const next = add(3000, 6000);
  add(3000, 9000);
  expect(FnProxy.re.getActivity(EFnId.Auction)).toBe(next);
  expect(next.getState()).toBe(EActivityState.NoStart);
  for (let frame = 0; frame < 8 * 60; frame++) clock.step(1000 / 60);
  expect(told).toEqual([NotifyName.ActivityStartCD, NotifyName.ActivityEnd]);
  expect(FnProxy.re.getActivity(EFnId.Auction)).toBeNull();
});

test('what shines is opened once a day', () => {
  FnProxy.re.addAniFnIds(EFnId.Fireworks);
  FnProxy.re.addAniFnIds(EFnId.Fireworks);
  expect(saved.FnAni).toEqual([TimeUtil.serverTime, [EFnId.Fireworks]]);
  vi.spyOn(TimeUtil, 'isSameDay').mockReturnValue(false);
  FnProxy.re.addAniFnIds();
  expect(saved.FnAni).toEqual([TimeUtil.serverTime, []]);
});

test('conditions are read, judged and described', () => {
  expect(['1_30', '1_0', ''].map(FnUtils.getCondDesc)).toEqual([{ prog: 30, desc: '你要升到30级' }, { prog: 0 }, null]);
  expect(FnUtils.getCondDesc('19_2_4')!.desc).toBe('穿戴2件橙色装备');
  expect(FnUtils.getCondDesc('27_1_300')!.desc).toBe('开启背包');
  const met = {
    '': true,
    '1_20': true,
    '1_21': false,
    '1_99#1_10': true,
    '48_5_19': false,
    '49_1_7': true,
    '33_4': false,
  };
  expect(Object.keys(met).map(FnUtils.getCondIsMeet)).toEqual(Object.values(met));
});

test('where something can be had: usable functions first', () => {
  FnProxy.re.setCmdFnIds([EFnId.Bag, EFnId.GeneralMain]);
  const found = (usable?: boolean) => FnUtils.getFnsByObtainIds(['300', 3400, '200', 0], usable).map(fn => fn.fnId);
  expect([found(), found(true)]).toEqual([
    [300, 200, 3400],
    [300, 200],
  ]);
  expect(errors()).toEqual([Lang.p178, Lang.p178]);
});
