import { CmdCode } from '#net/CmdCode';
import '#engine/headless';
import { beforeEach, expect, test, vi } from 'vitest';
import { VoyageProxy } from '#activity/voyage/VoyageProxy';
import type { Node } from '#engine/Node';
import { pass } from '#engine/testing';
import type { Label } from '#engine/text/Label';
import { AppFacade } from '#frame/AppFacade';
import { EFnPos } from '#frame/enums/shared';
import { NotifyName } from '#frame/names/NotifyName';
import { addViews } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { getUIByUIMap } from '#frame/ui/sceneParts';
import { CommonProxy } from '#frame/values/CommonProxy';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { LayerMgr } from '#frame/window/LayerMgr';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { FnProxy } from '#player/fn/FnProxy';
import { FnRefMgr } from '#player/fn/FnRefMgr';
import { FnVO } from '#player/fn/FnVO';
import { PlayerProxy } from '#player/player/PlayerProxy';
import { RPMgr } from '#player/redpoint/RPMgr';
import { allTables } from '../../../content/tables/all';
import type { FnCell } from '../fn/FnCell';
import { openViews } from '../testing';
import views from './views';

/** What the player sees. */
let shown: number[] = [];
const rebuilt = vi.spyOn(FnProxy.prototype, 'addAniFnIds');

beforeEach(async () => {
  await openViews(CommonProxy, ExpireTimerProxy, PlayerProxy, FnProxy, GeneralProxy, VoyageProxy);
  RefLoader.it.put(allTables());
  addViews(views);
  vi.spyOn(FnVO.prototype, 'isShow').mockImplementation(function (this: FnVO) {
    return shown.includes(this.fnId);
  });
  vi.spyOn(FnVO.prototype, 'isUse').mockReturnValue(true);
  rebuilt.mockClear();
});

function build(part: string): Node {
  const node = getUIByUIMap('ui/main/MainExt', part)!;
  return LayerMgr.it.sceneLayer.addChild(node);
}

const cells = (part: Node, box: string) => part.getNodeByName(box)!.nodes as FnCell[];
const ids = (list: FnCell[]) => list.map(cell => cell.dataSource?.fnId);
const tell = (fnId: number) => AppFacade.it.eventAll(NotifyName.FnOpen, FnRefMgr.it.getFn(fnId)!);

test('functions at the left fill columns of four, and drop into their places together', async () => {
  const all = FnRefMgr.it.getFnsByPos(EFnPos.LeftTop).map(fn => fn.fnId);
  shown = all.slice(0, 7);
  const list = cells(build('boxRTUpper'), 'boxLeftUpper');
  expect(ids(list)).toEqual(shown);
  expect(list.map(({ y, alpha }) => [y, alpha])).toEqual(Array(7).fill([0, 0]));
  await pass(620);
  const { width, height } = list[0];
  expect(list.map(({ x, y }) => [x / width, y / height])).toEqual([
    [0, 0],
    [0, 1],
    [0, 2],
    [0, 3],
    [1, 0],
    [1, 1],
    [1, 2],
  ]);
});

test('functions that are still falling when the columns are rebuilt end in their own places', async () => {
  const all = FnRefMgr.it.getFnsByPos(EFnPos.LeftTop).map(fn => fn.fnId);
  shown = all.slice(0, 9);
  const part = build('boxRTUpper');
  await pass(200);
  shown = all.slice(0, 6);
  AppFacade.it.sendNotification(NotifyName.FnCellRefresh);
  await pass(1500);
  const list = cells(part, 'boxLeftUpper');
  const { height } = list[0];
  expect(list.map(({ y }) => Math.round(y / height))).toEqual([0, 1, 2, 3, 0, 1]);
});

test('where many functions hang at the left, their signs are smaller', () => {
  const all = FnRefMgr.it.getFnsByPos(EFnPos.LeftTop).map(fn => fn.fnId);
  const widths = [8, 9].map(count => {
    shown = all.slice(0, count);
    const part = build('boxRTUpper');
    const [{ width }] = cells(part, 'boxLeftUpper');
    part.destroy();
    return width;
  });
  expect(widths[1]).toBeLessThan(widths[0]);
});

test('new functions come one after the other, also when their columns are rebuilt meanwhile', async () => {
  const all = FnRefMgr.it.getFnsByPos(EFnPos.LeftTop).map(fn => fn.fnId);
  shown = all.slice(0, 1);
  const part = build('boxRTUpper');
  shown = all.slice(0, 3);
  all.slice(1, 3).forEach(tell);
  await pass(500);
  AppFacade.it.sendNotification(NotifyName.FnCellRefresh);
  const seen = () => cells(part, 'boxLeftUpper').map(({ visible }) => visible);
  const steps: boolean[][] = [];
  for (const time of [100, 1450, 170]) {
    await pass(time);
    steps.push(seen());
  }
  expect(steps).toEqual([
    [true, false, false],
    [true, true, false],
    [true, true, true],
  ]);
  await pass(400);
  const list = cells(part, 'boxLeftUpper');
  expect(list.map(({ y, alpha, height }) => [y / height, alpha])).toEqual([
    [0, 1],
    [1, 1],
    [2, 1],
  ]);
});

test('a single function is in its place at once', () => {
  shown = [1100];
  const [cell] = cells(build('boxRTUpper'), 'boxLeftUpper');
  expect([cell.y, cell.alpha, cell.lblName.text]).toEqual([0, 1, '活 动']);
});

test('each group is built anew for its own functions alone, once for many; the bar also for those behind "more"', async () => {
  shown = [300, 102];
  build('boxRTUpper');
  const bar = build('boxRTLower');
  const times = async (...fnIds: number[]) => {
    rebuilt.mockClear();
    fnIds.forEach(tell);
    await pass();
    return rebuilt.mock.calls.length;
  };
  expect([await times(1900), await times(1100, 800, 4000), await times(4900)]).toEqual([0, 1, 1]);
  shown = [200, 300, 3200, 2600, 102];
  expect(await times(2600)).toBe(1);
  expect(ids(cells(bar, 'boxLeftLower'))).toEqual(shown);
  expect(cells(bar, 'boxLeftLower')[2].findNode('flagship')).toBeTruthy();
});

test('the crew: red while there are places left', async () => {
  shown = [200];
  vi.spyOn(GeneralProxy.prototype, 'getActiveFights').mockReturnValue([1, 2, 3]);
  const count = vi.spyOn(GeneralProxy.prototype, 'getFightNum').mockReturnValue(2);
  const bar = build('boxRTLower');
  const badge = () =>
    ['lbNum1', 'lbNum2'].map(name => bar.findNode(name) as Label).map(({ text, color }) => [text, color]);
  expect(badge()).toEqual([
    ['2', '#ff4040'],
    ['/3', expect.anything()],
  ]);
  count.mockReturnValue(3);
  AppFacade.it.sendNotification(CmdCode.GeneralFight, []);
  await pass();
  expect(badge()[0]).toEqual(['3', '#000000']);
});

test('red points light the cells, and leave with them', () => {
  shown = [300];
  const bar = build('boxRTLower');
  RPMgr.show('RP_300.button');
  const [cell] = cells(bar, 'boxLeftLower');
  expect(RPMgr.isShowByNode(cell)).toBe(true);
  bar.destroy();
  expect(RPMgr.isShowByNode(cell)).toBe(false);
  RPMgr.hide('RP_300.button');
  RPMgr.show('RP_300.button');
  expect(RPMgr.isShowByNode(cell)).toBe(false);
});

test('what one function’s button bears does not come back on another’s', () => {
  shown = [3200];
  build('boxRTLower').destroy();
  shown = [300];
  const [cell] = cells(build('boxRTLower'), 'boxLeftLower');
  expect([cell.dataSource?.fnId, cell.imgIcon.visible, !!cell.findNode('flagship')]).toEqual([300, true, false]);
});
