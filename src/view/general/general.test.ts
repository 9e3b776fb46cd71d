import { beforeEach, expect, test, vi } from 'vitest';
import type { Node } from '#engine/Node';
import { pass, tap } from '#engine/testing';
import type { Label } from '#engine/text/Label';
import { EAttrType } from '#frame/enums/EAttrType';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { addViews } from '#frame/start/registry';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { RefLoader } from '#frame/tables/RefLoader';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import { AttrRefMgr } from '#hero/attr/AttrRefMgr';
import { EquipProxy } from '#hero/equip/EquipProxy';
import { GemProxy } from '#hero/gem/GemProxy';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { RPGeneralCtrl } from '#hero/general/RPGeneralCtrl';
import { PirateReportProxy } from '#hero/pirateReport/PirateReportProxy';
import { ItemProxy } from '#items/item/ItemProxy';
import { hold } from '#items/item/testing';
import { single } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { FnMgr } from '#player/fn/FnMgr';
import { RPMgr } from '#player/redpoint/RPMgr';
import type { net } from '#protocol';
import { allTables } from '../../../content/tables/all';
import { gear } from '../../../content/tables/heroes/equipment';
import { item } from '../../../content/tables/ids';
import commonViews from '../common/views';
import equipViews from '../equip/views';
import goodsViews from '../goods/views';
import { openViews } from '../testing';
import { GeneralItem } from './GeneralItem';
import { displayValue } from './GeneralProp';
import views from './views';

const captain = item('hero/beilu');
const ids = allTables().GeneralRef!.map(({ refId }) => refId);

const record = (generalId: number, more: Partial<net.CmdGeneralVO> = {}): net.CmdGeneralVO => ({
  ...{ generalId, level: 10, star: 1, isSelect: true, devilFruit: 0, equipType: 0 },
  ...{ skillIds: [], attrs: [], displayAttrs: [], attrs2: [], ...more },
});

beforeEach(async () => {
  vi.restoreAllMocks();
  await openViews(ExpireTimerProxy, ItemProxy, GeneralProxy, EquipProxy, GemProxy, PirateReportProxy);
  RefLoader.it.put(allTables());
  for (const each of [commonViews, goodsViews, equipViews, views]) addViews(each);
  vi.spyOn(FnMgr.it, 'isUse').mockReturnValue(true);
});

/** What can be read in a window, without what is hidden. */
function textsOf(node: Node): string[] {
  if (!node.visible) return [];
  const own = 'text' in node && (node as Label).text ? [String((node as Label).text)] : [];
  return [...own, ...node.nodes.flatMap(textsOf)];
}
const top = () => ViewMgr.it.getTop()!.view;
async function open(name: 'GeneralMain' | 'GeneralRole', id = captain) {
  if (name === 'GeneralRole') openWindow(name, { data: id });
  else openWindow(name);
  await pass(300);
  return top();
}

test('the line-up shows heroes, free places and closed ones, and only the next one says how to open it', async () => {
  GeneralProxy.re.setGeneral(ids.slice(0, 3).map(id => record(id)));
  NetMgr.it.event(CmdCode.GeneralActiveFight, { activeFights: [1, 2, 3, 4, 5, 101] });
  const texts = textsOf(await open('GeneralMain'));
  const count = (text: string) => texts.filter(each => each === text).length;
  expect(texts).toContain('(3/5)');
  expect(['可上阵', '未解锁', '前往解锁'].map(count)).toEqual([2, 3, 1]);
  const need = GeneralRefMgr.it.getGeneralFightRef(8)!.need.split('_').map(Number);
  hold(need[1], need[2]);
  const send = vi.spyOn(GeneralProxy.re, 'sendGeneralActiveFight').mockReturnValue(new Promise(() => {}));
  const row = (top().findNode('list') as Node & { cells: Node[] }).cells[2];
  const place = row.nodes.findLast(({ varName }) => varName === 'place')!;
  tap(place);
  tap(place);
  expect(send.mock.calls).toEqual([[8]]);
});

test('a place that was opened before its turn is taken like any other', async () => {
  GeneralProxy.re.setGeneral(ids.slice(0, 4).map(id => record(id)));
  NetMgr.it.event(CmdCode.GeneralActiveFight, { activeFights: [1, 2, 3, 5] });
  const texts = textsOf(await open('GeneralMain'));
  expect(texts).toContain('(4/4)');
  expect(['可上阵', '未解锁', '前往解锁'].map(text => texts.filter(each => each === text).length)).toEqual([0, 4, 1]);
});

test('who grows is drawn again, and nobody else', async () => {
  GeneralProxy.re.setGeneral(ids.map((id, index) => record(id, { isSelect: index < 3 })));
  await open('GeneralMain');
  const drawn = vi.spyOn(GeneralItem.prototype, 'update');
  NetMgr.it.event(CmdCode.GeneralUpdateBc, { generals: [record(captain, { level: 11 })] });
  await pass(500);
  expect(drawn).toHaveBeenCalledOnce();
  expect(textsOf(top())).toContain('LV.11');
});

test('a level that needs a star says so; at the top there is nothing more to pay', async () => {
  const shown = async (hero: Partial<net.CmdGeneralVO>) => {
    GeneralProxy.re.setGeneral([record(captain, hero)]);
    const view = await open('GeneralRole');
    const seen = ['btnLevel', 'lblLock', 'lblMax', 'btnGet'].filter(name => view.findNode(name)!.visible);
    const texts = textsOf(view).filter(text => /^[2已]/.test(text));
    ViewMgr.it.popAll();
    return [...seen, ...texts];
  };
  expect(await shown({ level: 19 })).toEqual(['btnLevel', '已上阵']);
  expect(await shown({ level: 20 })).toEqual(['lblLock', '已上阵', '2星后可升级']);
  expect(await shown({ level: 100, star: 10 })).toEqual(['lblMax', '已上阵', '已满级']);
  GeneralProxy.re.clear();
  const view = await open('GeneralRole', ids[3]);
  expect(['btnLevel', 'btnGet', 'btnUp', 'btnDown'].map(name => view.findNode(name)!.visible)).toEqual([
    ...[false, true],
    ...[false, false],
  ]);
});

test('the arrows lead round all whom the player does not have', async () => {
  GeneralProxy.re.setGeneral(ids.slice(3).map(id => record(id)));
  const view = await open('GeneralRole', ids[0]);
  const seen = [ids[0]];
  for (let count = 0; count < 3; count++) {
    tap(view.findNode('imgRight')!);
    seen.push(GeneralProxy.re.curSelect!);
  }
  expect([new Set(seen).size, seen[3]]).toEqual([3, ids[0]]);
});

test('percentages have one decimal in the sheet', () => {
  const value = (id: EAttrType, number: number) => displayValue(AttrRefMgr.it.getAttrRef(id)!, number);
  expect([value(EAttrType.block, 33), value(EAttrType.block, 1250), value(EAttrType.crit, 12.9)]).toEqual([
    ...['0.3%', '12.5%'],
    '12',
  ]);
});

test('red points light for what heroes of the line-up can do, and go out with it', async () => {
  const other = ids[1];
  const ctrl = single(RPGeneralCtrl);
  const lit = async (id: number) => {
    ctrl.throttle();
    await pass(400);
    const parts = [202, 203, 204].map(fn => RPMgr.isShow(`RP_200.RP_201.${id}.RP_${fn}`));
    return [...parts, RPMgr.isShow(`RP_200.RP_201.${id}.RP_205.DevilFruit`)];
  };
  GeneralProxy.re.setGeneral([record(captain, { level: 30, star: 5 }), record(other, { isSelect: false })]);
  expect(await lit(captain)).toEqual([false, false, false, false]);
  hold(EItemRefId.Gold, 1e8);
  hold(EItemRefId.Meat, 1e8);
  hold(captain, 1000);
  hold(item('star-stone'), 1000);
  hold(item('fruit/flame'), 1);
  const piece = { equipId: '1', equipRefId: gear(30, 1, 1, 1), generalId: 0, randomAttrRefIds: [], lock: false };
  EquipProxy.re.setEquip([piece]);
  expect(await lit(captain)).toEqual([true, true, true, true]);
  expect(await lit(other)).toEqual([false, false, false, false]);
  EquipProxy.re.setEquip([{ ...piece, generalId: captain }]);
  GeneralProxy.re.setGeneral([record(captain, { level: 100, star: 10 })]);
  expect(await lit(captain)).toEqual([false, false, false, true]);
});
