import { beforeEach, expect, test, vi } from 'vitest';
import type { List } from '#engine/controls/List';
import { pass, tap } from '#engine/testing';
import { EFnId } from '#frame/enums/EFnId';
import { addViews } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { RPGeneralCtrl } from '#hero/general/RPGeneralCtrl';
import { PirateReportProxy } from '#hero/pirateReport/PirateReportProxy';
import { ItemProxy } from '#items/item/ItemProxy';
import { hold } from '#items/item/testing';
import type { mui } from '#mui';
import { single } from '#mvc/instances';
import { NetMgr } from '#net/NetMgr';
import { FnMgr } from '#player/fn/FnMgr';
import { RPMgr } from '#player/redpoint/RPMgr';
import { allTables } from '../../../content/tables/all';
import { item } from '../../../content/tables/ids';
import commonViews from '../common/views';
import generalViews from '../general/views';
import goodsViews from '../goods/views';
import { openViews } from '../testing';
import type { PirateReportDetailsItem } from './PirateReportDetailsItem';
import views from './views';

const scrap = item('bounty-scrap');
const costOf = (poster: number, at: number) =>
  Number(
    allTables()
      .PirateReportLevelRef!.find(({ refId, level }) => refId === poster && level === at)!
      .cost.split('_')[2],
  );
const levels: Record<number, number> = {};

beforeEach(async () => {
  vi.restoreAllMocks();
  await openViews(ExpireTimerProxy, ItemProxy, GeneralProxy, PirateReportProxy);
  RefLoader.it.put(allTables());
  for (const each of [commonViews, goodsViews, generalViews, views]) addViews(each);
  vi.spyOn(FnMgr.it, 'isUse').mockReturnValue(true);
  vi.spyOn(NetMgr.it, 'send').mockImplementation(async (_code, fields) => {
    const { refId } = fields as { refId: number };
    levels[refId] = (levels[refId] ?? 0) + 1;
    return { info: { refId, level: levels[refId] } } as never;
  });
  for (const key of Object.keys(levels)) delete levels[Number(key)];
});

const top = () => ViewMgr.it.getTop()!.view;
const namesOf = (list: List) => list.cells.map(cell => (cell as PirateReportDetailsItem).lbName.text);

test('a poster is hung up for its price, comes first in its camp, and strengthens it', async () => {
  hold(scrap, costOf(103, 1) + costOf(103, 2));
  openWindow('PirateReportDetailsView', [1]);
  await pass(100);
  const camp = top() as mui.ui.pirateReport.PirateReportDetailsViewUI;
  const bonus = () => camp.listAttr.array.map(([name, value]) => `${name}${value}`);
  expect([camp.imgLeft.visible, camp.imgRight.visible, bonus()]).toEqual([false, true, ['攻击+0', '生命+0']]);
  const names = namesOf(camp.listRb);

  tap(camp.listRb.cells[2]);
  await pass(400);
  const dialog = top() as mui.ui.pirateReport.PirateReportUpLevelDialogUI;
  const rows = () => dialog.list.array.map(([now, next]) => [now?.[1] ?? '0', next[1]]);
  const [first] = rows();
  expect([dialog.lbStage.text, first[0]]).toEqual(['0阶', '0']);
  tap(dialog.btnLevel);
  tap(dialog.btnLevel); // in a hurry
  await pass(100);
  expect([dialog.lbStage.text, rows()[0][0]]).toEqual(['1阶', first[1]]);
  expect(namesOf(camp.listRb)).toEqual([names[2], names[0], names[1], names[3], names[4]]);
  expect(bonus()).toEqual([`攻击${first[1]}`, expect.stringMatching(/^生命\+[1-9]/)]);

  hold(scrap, costOf(103, 2) - 1);
  tap(dialog.btnLevel);
  await pass(100);
  expect(levels).toEqual({ 103: 1 });
});

test('at the top nothing more is asked for, and no point shows', async () => {
  hold(scrap, 100_000);
  await PirateReportProxy.re.sendPirateReportLevelUp(101);
  const { length } = allTables().PirateReportLevelRef!.filter(({ refId }) => refId === 101);
  while (levels[101] < length) await PirateReportProxy.re.sendPirateReportLevelUp(101);
  openWindow('PirateReportDetailsView', [1]);
  await pass(100);
  const [cell, other] = (top() as mui.ui.pirateReport.PirateReportDetailsViewUI).listRb
    .cells as PirateReportDetailsItem[];
  expect([cell.lbMaxLevel.text, cell.boxLevel.visible, cell.imgArr.visible]).toEqual([`LV${length}满级`, false, false]);
  expect([other.boxLevel.visible, other.lbJh.visible, other.imgMb.visible]).toEqual([true, true, false]);
  openWindow('PirateReportUpLevelDialog', 101);
  await pass(400);
  const dialog = top() as mui.ui.pirateReport.PirateReportUpLevelDialogUI;
  expect(dialog.boxUpLevel.visible).toBe(false);
  for (const [now, next] of dialog.list.array) expect(now).toEqual(next);

  single(RPGeneralCtrl).generalPirateReportFn.checkAll = true;
  single(RPGeneralCtrl).throttlePirateReport();
  await pass(600);
  const point = (poster: number) => RPMgr.isShow(`RP_200.RP_${EFnId.PirateReport}.${poster}`);
  expect([point(101), point(102)]).toEqual([false, true]);
});
