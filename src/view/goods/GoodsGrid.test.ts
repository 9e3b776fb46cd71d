import { beforeEach, expect, test, vi } from 'vitest';
import type { Skeleton } from '#engine/animation/Skeleton';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { pass, tap } from '#engine/testing';
import type { Label } from '#engine/text/Label';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { addViews } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { openWindow } from '#frame/window/openWindow';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { ItemProxy } from '#items/item/ItemProxy';
import { goodsFrame } from '../../../content/scenes/kit';
import { allTables } from '../../../content/tables/all';
import { opened, openViews } from '../testing';
import { GoodsCtrlHost } from './GoodsCtrlHost';
import { GoodsGrid } from './GoodsGrid';
import { ItemGoodsScript } from './ItemGoodsScript';
import type { RewardDialog } from './RewardDialog';
import views from './views';

const Gold = 105;

beforeEach(async () => {
  vi.restoreAllMocks();
  await openViews(ItemProxy);
  RefLoader.it.put(allTables());
  addViews(views);
});

const item = (count: number, refId = Gold) => ItemFactory.it.ref2Item(refId, count);
const burstsOf = (cell: GoodsGrid) => cell.boxAni.children.length + cell.boxAni1.children.length;

test('a cell is drawn by its record, keeps its script, and is empty without one', () => {
  const cell = stage.addChild(GoodsGrid.createFromObjPool());
  const enter = vi.spyOn(ItemGoodsScript.prototype, 'onEnter');
  const exit = vi.spyOn(ItemGoodsScript.prototype, 'onExit');
  cell.enableName = true;
  for (const count of [12_345, 0]) GoodsUtils.regVOCtrlScript(cell, item(count));
  expect([cell.lblName.text, cell.lblCount.visible, cell.varName]).toEqual(['金币', false, `goods#${Gold}`]);
  GoodsUtils.regCtrlScript(cell, false, false);
  expect(cell.lblCount.text).toBe('0');
  expect(cell.setName('一二三四五六七八九').lblName.text).toBe('一二三四五六七...');
  expect([enter.mock.calls.length, exit.mock.calls.length]).toEqual([1, 0]);
  expect(GoodsUtils.regVOCtrlScript(cell, null, true, true)).toBeNull();
  expect([cell.imgItem.skin, cell.lblCount.visible, exit.mock.calls.length]).toEqual(['', false, 1]);
  expect(cell.getScript(GoodsCtrlHost)!.hasData()).toBe(false);
});

test('what one has and needs stays within its cell', () => {
  const cell = stage.addChild(GoodsGrid.createFromObjPool());
  const amounts = () => cell.findNode('lblProg') as Label;
  cell.showProg(true, 5, 10);
  const usual = amounts().fontSize;
  cell.showProg(true, 98_765_000, 99_999);
  expect([amounts().text, amounts().textWidth <= goodsFrame.size]).toEqual(['9876.5万/99999', true]);
  cell.showProg(true, 5, 10);
  expect(amounts().fontSize).toBe(usual);
});

test('a cell that is used again has nothing left of its former life', async () => {
  const jump = vi.spyOn(AppFacade.it, 'sendJumpByFnId').mockImplementation(() => {});
  const cell = stage.addChild(GoodsGrid.createFromObjPool());
  const removeDot = vi.fn();
  for (let times = 0; times < 2; times++) GoodsUtils.regVOCtrlScript(cell, item(3), true, true);
  cell.destroyRPIcon = removeDot;
  cell.setScale(0.5).setIconGray(true).setSelected(true).setQualityAni(5);
  cell.showLock(true);
  cell.isOpenGoods = false;
  cell.mouseEnabled = false;
  cell.destroy();
  expect([cell.parent, removeDot.mock.calls.length]).toEqual([null, 1]);
  expect(GoodsGrid.createFromObjPool()).toBe(cell);
  stage.addChild(cell);
  expect([cell.scaleX, cell.isIconGray, cell.isSelected, cell.box.nodes.length, burstsOf(cell)]).toEqual([
    ...[1, false, false, 0, 0],
  ]);
  tap(cell);
  expect(jump).not.toHaveBeenCalled();
  for (let times = 0; times < 2; times++) GoodsUtils.regVOCtrlScript(cell, item(3), true);
  tap(cell);
  expect(jump.mock.calls.map(([fnId]) => fnId)).toEqual([EFnId.GoodsTip]);
  await pass();
});

test('a burst comes once until the cell is emptied, and a sweep of light after it', async () => {
  const cell = stage.addChild(GoodsGrid.createFromObjPool());
  const played = vi.spyOn(cell, 'setTweenSaoguang');
  cell.setTweenBao();
  await pass(50);
  const burst = cell.boxAni.nodes[0] as Skeleton;
  expect([burst.visible, burst.isPlaying]).toEqual([true, true]);
  await pass(1100);
  expect([burst.visible, played.mock.calls.length]).toEqual([false, 0]);
  cell.setTweenBao();
  await pass(50);
  expect(burst.isPlaying).toBe(false);
  cell.setQualityAni(2);
  expect(burstsOf(cell)).toBe(0);
});

test('rewards are revealed column by column, burst once each, and more of them take their place', async () => {
  const burst = vi.spyOn(GoodsGrid.prototype, 'setTweenBao');
  const rewards = (count: number) => ({ reward: Array.from({ length: count }, () => item(5)) });
  openWindow('RewardDialog', rewards(11));
  await pass(100);
  const dialog = await opened<RewardDialog>('RewardDialog');
  const { view } = dialog;
  await pass(400);
  expect([view.list.height, view.panel.width]).toEqual([322, 1 + 560 + 5 * 5]); // five a row, since there are many
  const seen = burst.mock.calls.length;
  view.list.refresh();
  await pass(50);
  expect([seen >= 8, burst.mock.calls.length]).toEqual([true, seen]);
  openWindow('RewardDialog', rewards(1));
  await pass(700);
  expect([view.list.length, view.panel.width]).toEqual([1, 1 + 140 + 5]);
  const [cell] = view.list.cells as readonly Node[];
  dialog.destroy();
  await pass(50);
  expect([view.destroyed, cell.destroyed]).toEqual([true, false]);
});
