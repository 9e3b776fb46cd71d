import { beforeEach, expect, test, vi } from 'vitest';
import type { List } from '#engine/controls/List';
import type { Node } from '#engine/Node';
import { pass, tap } from '#engine/testing';
import type { Label } from '#engine/text/Label';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { JumpFnVO } from '#frame/JumpFnVO';
import { addViews } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { MountProxy } from '#hero/mount/MountProxy';
import { MountRefMgr } from '#hero/mount/MountRefMgr';
import type { MountRef } from '#hero/mount/mountRefs';
import { RPMountCtrl } from '#hero/mount/RPMountCtrl';
import { RareProxy } from '#hero/rare/RareProxy';
import { ItemProxy } from '#items/item/ItemProxy';
import { hold } from '#items/item/testing';
import { single } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { FnMgr } from '#player/fn/FnMgr';
import { RPMgr } from '#player/redpoint/RPMgr';
import type { net } from '#protocol';
import { allTables } from '../../../content/tables/all';
import { item } from '../../../content/tables/ids';
import commonViews from '../common/views';
import goodsViews from '../goods/views';
import rareViews from '../rare/views';
import { openViews } from '../testing';
import views from './views';

const [turtle, dodo, tiger] = [item('mount/daogui'), item('mount/dudu'), item('mount/liehu')];
const [captain, mate] = [item('hero/beilu'), item('hero/xiaodouzi')];

beforeEach(async () => {
  vi.restoreAllMocks();
  await openViews(ExpireTimerProxy, ItemProxy, GeneralProxy, MountProxy, RareProxy);
  RefLoader.it.put(allTables());
  for (const each of [commonViews, goodsViews, rareViews, views]) addViews(each);
  vi.spyOn(FnMgr.it, 'isUse').mockReturnValue(true);
});

const own = (refId: number, more: Partial<net.CmdMountVO> = {}) =>
  MountProxy.re.setMountVOs([{ refId, level: 1, star: 1, generalId: 0, use: false, ...more }]);

const find = <T extends Node = Node>(name: string) => ViewMgr.it.getTop()!.view.findNode(name) as T;
const seen = (...names: string[]) => names.filter(name => find(name).visible);
const text = (name: string) => find<Label>(name).text;

async function openPage(fnId: EFnId) {
  openWindow('MountMain', JumpFnVO.create(fnId));
  await pass(600);
}
async function openInfo(refId: number) {
  openWindow('MountInfo', [refId, MountRefMgr.it.getMountRefs()]);
  await pass(300);
}

test('the mounts he has come first, then those that he can wake, each time the dearer ones before', async () => {
  own(dodo);
  own(turtle, { level: 30 });
  hold(tiger, 1);
  await openPage(EFnId.MountList);
  const names = (find<List>('list').array as MountRef[]).map(({ name }) => name);
  expect(names).toEqual(['驮岛龟', '渡渡鸟', '烈焰虎', '小霸龙', '铁蹄野猪', '犀角将军', '冰原海豹']);
});

test('a missing mount is shown in full growth; once it is awake, as it is', async () => {
  const parts = ['boxSeek', 'boxAction', 'listNext', 'boxLevel', 'boxStar', 'uiGeneral', 'btnRide'];
  await openInfo(tiger);
  expect([text('lblLevel'), seen(...parts)]).toEqual(['200级', ['boxSeek']]);
  ViewMgr.it.popByName('MountInfo');
  await pass(300);
  hold(tiger, 1);
  await openInfo(tiger);
  expect(seen(...parts)).toEqual(['boxAction']);
  const wake = vi.spyOn(MountProxy.re, 'sendMountActive').mockReturnValue(new Promise(() => {}));
  for (let taps = 0; taps < 2; taps++) tap(find('btnAction'));
  expect(wake.mock.calls).toEqual([[tiger]]);
  own(tiger);
  AppFacade.it.sendNotification(CmdCode.MountActive);
  expect([text('lblLevel'), seen(...parts)]).toEqual(['1级', ['listNext', 'boxLevel', 'uiGeneral']]);
  // From the first mount of the row the way leads on to the last.
  tap(find('imgLeft'));
  await pass(100);
  expect(text('lblName')).toBe(
    MountRefMgr.it.getMountRefs().at(MountRefMgr.it.getMountRefs().findIndex(({ refId }) => refId === tiger) - 1)!.name,
  );
});

test('each of the crew can sit down, change over, or get off', async () => {
  const hero = { level: 1, star: 1, isSelect: true, devilFruit: 0, equipType: 0, skillIds: [], attrs: [] };
  const third = item('hero/tiemao');
  const crew = [captain, mate, third].map(generalId => ({ generalId, ...hero, displayAttrs: [], attrs2: [] }));
  GeneralProxy.re.setGeneral(crew);
  own(turtle, { generalId: captain });
  own(tiger, { generalId: mate });
  await openInfo(turtle);
  tap(find('uiGeneral'));
  await pass(500);
  const rows = [...find<List>('list').cells];
  const buttonOf = (id: number) => {
    const row = rows.find(({ dataSource }) => (dataSource as { generalId: number }).generalId === id)!;
    return ['btnDown', 'box', 'btnRide'].filter(name => (row as unknown as Record<string, Node>)[name].visible);
  };
  expect([captain, mate, third].map(buttonOf)).toEqual([['btnDown'], ['box'], ['btnRide']]);
  AppFacade.it.sendNotification(CmdCode.MountUp);
  await pass(500);
  expect(ViewMgr.it.names.at(-1)).toBe('MountInfo');
});

test('groups of the book are as high as their rows; only whole ones are white', async () => {
  for (const refId of [turtle, dodo, item('mount/haibao')]) own(refId);
  await openPage(EFnId.MountBook);
  const boxes = [...find<List>('list').cells].filter(({ visible }) => visible);
  const colours = boxes.map(box => ['lblDesc', 'lblProg'].map(name => (box.findNode(name) as Label).color));
  expect(boxes.map(({ height }) => height)).toEqual([360, 666]);
  expect(colours).toEqual([
    ['#ffffff', '#ffffff'],
    ['#a3a4a4', '#ff1d1d'],
  ]);
});

test('red points tell what can be done for mounts, and end with it', async () => {
  const ctrl = single(RPMountCtrl);
  const lit = async () => {
    ctrl.throttle();
    await pass(400);
    const list = [`${turtle}.Level`, `${turtle}.Star`, `${turtle}.General`, `${tiger}.RP1_2`];
    const paths = [...list.map(path => `RP_3600.RP_3601.${path}`), 'RP_3600.RP_3602', 'RP_3600.RP_3603'];
    return paths.map(RPMgr.isShow);
  };
  vi.spyOn(MountProxy.re, 'getMountStage').mockReturnValue(1);
  expect(await lit()).toEqual([false, false, false, false, false, false]);
  own(turtle);
  hold(EItemRefId.MountExp, 100);
  hold(turtle, 1);
  hold(tiger, 1);
  hold(item('feed-small'), 2);
  expect(await lit()).toEqual([true, true, true, true, true, true]);
  own(turtle, { level: 200, star: 5, generalId: captain });
  vi.spyOn(MountProxy.re, 'isReward').mockReturnValue(true);
  hold(item('feed-small'), 1);
  hold(tiger, 0);
  expect(await lit()).toEqual([false, false, false, false, false, false]);
});

test('reins that are full call nobody to feed them', async () => {
  const last = allTables().MountStageRef!.at(-1)!;
  vi.spyOn(MountProxy.re, 'getMountStage').mockReturnValue(last.refId);
  hold(item('feed-small'), 2);
  const calls = [];
  for (const exp of [last.endExp - 1, last.endExp]) {
    hold(EItemRefId.MountReinExp, exp);
    await openPage(EFnId.MountRein);
    calls.push(['btnUp', 'btnAuto'].map(name => RPMgr.isShowByNode(find(name))));
    ViewMgr.it.popAll();
  }
  expect(calls).toEqual([
    [true, true],
    [false, false],
  ]);
});

test('the page of draws shows what the next draw will cost', async () => {
  await openPage(EFnId.MountRare);
  expect([seen('lblFree', 'lblOne', 'boxFreeTime'), text('lblTen'), text('lblProg')]).toEqual([
    ['lblFree'],
    '1800',
    '0/10',
  ]);
  const dig = vi.spyOn(RareProxy.re, 'sendRareDigs').mockReturnValue(new Promise(() => {}));
  tap(find('btnTen'));
  await pass();
  expect(dig).not.toHaveBeenCalled();
  tap(find('btnOne'));
  tap(find('btnOne'));
  expect(dig.mock.calls).toEqual([[1, 2]]);
  const info = { type: 2, dailyFreeCount: 1, continueCount: 10, countRewardIds: [] };
  vi.spyOn(NetMgr.it, 'send').mockResolvedValue({ rareInfos: [info] } as never);
  await RareProxy.re.sendRareInfo();
  expect([seen('lblFree', 'lblOne', 'boxFreeTime', 'imgBright'), text('lblOne')]).toEqual([
    ['lblOne', 'boxFreeTime', 'imgBright'],
    '200',
  ]);
  hold(item('carrot'), 9);
  expect([text('lblOne'), text('lblTen')]).toEqual(['1', '1800']);
  hold(item('carrot'), 10);
  expect([text('lblOne'), text('lblTen')]).toEqual(['1', '10']);
});
