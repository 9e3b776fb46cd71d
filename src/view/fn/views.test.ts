import '#engine/headless';
import { beforeEach, expect, test, vi } from 'vitest';
import { Panel } from '#engine/controls/Panel';
import { Tab } from '#engine/controls/Tab';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { View } from '#engine/scene/View';
import { pass, tap } from '#engine/testing';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { JumpFnVO } from '#frame/JumpFnVO';
import { NotifyName } from '#frame/names/NotifyName';
import { services } from '#frame/services';
import { addViews } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { CommonProxy } from '#frame/values/CommonProxy';
import { LayerMgr } from '#frame/window/LayerMgr';
import { openWindow } from '#frame/window/openWindow';
import { SubMediator } from '#frame/window/SubMediator';
import type { TabView } from '#frame/window/TabMediator';
import { ViewMgr } from '#frame/window/ViewMgr';
import { ItemProxy } from '#items/item/ItemProxy';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { FnProxy } from '#player/fn/FnProxy';
import { FnRefMgr } from '#player/fn/FnRefMgr';
import { RPMgr } from '#player/redpoint/RPMgr';
import { allTables } from '../../../content/tables/all';
import goodsViews from '../goods/views';
import { addFnCell } from '../main/fnCells';
import { opened, openViews } from '../testing';
import { FnCell } from './FnCell';
import { FnCellScript } from './FnCellScript';
import { FnTabMediator } from './FnTabMediator';
import type { MoreFnMain } from './MoreFnMain';
import { OpenFnTabMediator } from './OpenFnTabMediator';
import views from './views';

const underMore = [EFnId.Guild, EFnId.TeamMain, EFnId.PvpMain, EFnId.Talent, EFnId.WorldBossMain];

beforeEach(async () => {
  vi.restoreAllMocks();
  await openViews(CommonProxy, ItemProxy, FnProxy);
  RefLoader.it.put(structuredClone(allTables()));
  for (const each of [goodsViews, views]) addViews(each);
  RPMgr.clear();
});

const cellOf = (fnId: number) => {
  const cell = FnCell.createFromObjPool();
  cell.dataSource = FnRefMgr.it.getFn(fnId);
  return LayerMgr.it.uiLayer.addChild(cell);
};

test('names are laid out by their length', () => {
  const names = ['背包', '三个字', '一二三四', '一二三四五', '一二三四五六'];
  const laid = names.map(name => cellOf(EFnId.Bag).setName(name).lblName.text);
  expect(laid).toEqual(['背 包', '三个字', '一二三四', '一二\n三四五', '一二三\n四五六']);
});

test('a cell that is used again has nothing of its former function', async () => {
  FnProxy.re.setCmdFnIds([EFnId.Guild]);
  const cell = cellOf(EFnId.Tower).setName('云霄塔').setLeft(30);
  const script = cell.addScript(FnCellScript);
  script.flush();
  script.setDefaultEvent();
  cell.mouseEnabled = false;
  cell.showImgNum();
  RPMgr.show('A');
  RPMgr.setNode(cell, 'A');
  expect([cell.gray, cell.name, cell.getNodeByName('imgNum') !== null]).toEqual([true, 'fn#2800', true]);
  cell.destroy();
  const again = cellOf(EFnId.Guild);
  expect(again).toBe(cell);
  const { gray, name, left, scripts, mouseEnabled } = again;
  expect([gray, name, left, mouseEnabled]).toEqual([false, 'fn#4900', Number.NaN, true]);
  expect([scripts, again.listenerCount('click')]).toEqual([[], 0]);
  expect([again.getNodeByName('imgNum'), RPMgr.isShowByNode(again), again.lblName.text]).toEqual([null, false, '']);
});

test('more functions stand in a grid, which ends with the last of them', async () => {
  FnProxy.re.setCmdFnIds([EFnId.More, ...underMore]);
  vi.spyOn(FnRefMgr.it, 'getSubFnIds').mockImplementation(fnId => (fnId === EFnId.More ? underMore : []));
  RPMgr.show('RP_102.RP_4900.RPNewFn');
  openWindow('MoreFnMain');
  const { list, imgBg } = (await opened<MoreFnMain>('MoreFnMain')).view;
  expect([list.array.length, list.repeatX, list.repeatY]).toEqual([5, 4, 2]);
  expect(imgBg.width).toBe(400 + 3 * list.spaceX + 2 * list.x);
  const lit = (list.cells as FnCell[]).filter(RPMgr.isShowByNode).map(cell => cell.dataSource?.fnId);
  expect(lit).toEqual([EFnId.Guild]);
  const jump = vi.spyOn(AppFacade.it, 'sendJumpByFnId').mockReturnValue();
  tap(list.cells[1]);
  expect(jump).toHaveBeenCalledWith((list.cells[1].dataSource as { fnId: number }).fnId);
  FnProxy.re.setCmdFnIds([EFnId.More]);
  AppFacade.it.sendNotification(NotifyName.FnOpen, FnRefMgr.it.getFn(EFnId.Guild)!);
  await pass(300);
  expect(ViewMgr.it.names).toEqual([]);
});

test('a tap beside the grid behind "more" closes it, and still reaches another button', async () => {
  FnProxy.re.setCmdFnIds([EFnId.More, ...underMore, EFnId.Bag]);
  vi.spyOn(FnRefMgr.it, 'getSubFnIds').mockImplementation(fnId => (fnId === EFnId.More ? underMore : []));
  const jump = vi.spyOn(AppFacade.it, 'sendJumpByFnId').mockReturnValue();
  for (const [fnId, jumps] of [
    [EFnId.More, []],
    [EFnId.Bag, [[EFnId.Bag]]],
  ] as const) {
    const cell = addFnCell(LayerMgr.it.uiLayer, FnRefMgr.it.getFn(fnId)!);
    cell.position.set(20, 20);
    openWindow('MoreFnMain');
    await opened<MoreFnMain>('MoreFnMain');
    stage.input.down(40, 40);
    stage.input.up(40, 40);
    expect(jump.mock.calls).toEqual(jumps);
    await pass(300);
    expect(ViewMgr.it.names).toEqual([]);
    cell.destroy();
  }
});

class Page extends SubMediator {
  static readonly NAME = 'Page';
  init() {
    this.viewComponent = new View();
  }
  onInitUI() {}
}

/** All parts share a page. */
const pages = Object.fromEntries([EFnId.Arena1, EFnId.Arena2, EFnId.ArenaShop].map(fnId => [fnId, Page]));

function makeTabView(): TabView {
  const view = Object.assign(new View(), { tab: new Tab(), boxView: new Node(), panel: new Panel() });
  view.addChild(view.panel).addChild(view.tab);
  view.addChild(view.boxView);
  return view;
}

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    Harbour: JumpFnVO;
    Festival: JumpFnVO;
  }
}

class Harbour extends FnTabMediator {
  static readonly NAME = 'Harbour';
  static readonly fnId = EFnId.Arena;
  init() {
    this.viewComponent = makeTabView();
  }
  protected override getSubNameList() {
    return pages;
  }
}

class Festival extends OpenFnTabMediator {
  static readonly NAME = 'Festival';
  static readonly fnId = EFnId.Arena;
  init() {
    this.viewComponent = makeTabView();
  }
  protected override getSubNameList() {
    return pages;
  }
  protected override hostsActivity(type: number) {
    return type === 7;
  }
}

test('locked parts have their tabs behind the others, and say why they stay closed', async () => {
  addViews({ windows: [Harbour] });
  FnProxy.re.setCmdFnIds([EFnId.Arena, EFnId.Arena1, EFnId.ArenaShop]);
  openWindow('Harbour', JumpFnVO.create(EFnId.ArenaShop));
  const window = await opened<Harbour>('Harbour');
  const { items } = window.tab;
  const places = items.map(({ varName, gray, x }) => [
    varName,
    gray,
    Math.round(x / (items[0].width + window.tab.space)),
  ]);
  expect(places).toEqual([
    ['fn#3401', false, 0],
    ['fn#3402', true, 2],
    ['fn#3403', false, 1],
  ]);
  expect([window.selectedIndex, window.getSubMediator(2)?.fnId]).toEqual([2, 3403]);
  const tip = vi.spyOn(services.tips, 'showTextTips').mockReturnValue();
  window.showTab(1);
  expect([window.selectedIndex, window.tab.selectedIndex, tip.mock.calls.length]).toEqual([2, 2, 1]);
  openWindow('Harbour', JumpFnVO.create(EFnId.Arena1));
  await pass(50);
  expect(window.selectedIndex).toBe(0);
});

test('a window has a tab for each part that is open, and a jump to a part opens it', async () => {
  addViews({ windows: [Festival] });
  FnProxy.re.setCmdFnIds([EFnId.Arena, EFnId.Arena1, EFnId.ArenaShop]);
  RPMgr.show('RP_3400.RP_3403');
  openWindow('Festival', JumpFnVO.create(EFnId.ArenaShop));
  const window = await opened<Festival>('Festival');
  const { items } = window.tab;
  expect(items.map(item => [item.varName, RPMgr.isShowByNode(item)])).toEqual([
    ['fn#3401', false],
    ['fn#3403', true],
  ]);
  expect([window.selectedIndex, window.getSubMediator(1)?.fnId, window.view.panel?.width]).toEqual([1, 3403, 340]);
  window.showTab(0);
  expect(window.getSubMediator(0)?.fnId).toBe(3401);
});

test('parts that open while the window is there are unlocked, or bring it back with another tab', async () => {
  addViews({ windows: [Harbour, Festival] });
  FnProxy.re.setCmdFnIds([EFnId.Arena, EFnId.Arena1]);
  openWindow('Harbour', JumpFnVO.create(EFnId.Arena));
  openWindow('Festival', JumpFnVO.create(EFnId.Arena));
  const [harbour, festival] = [await opened<Harbour>('Harbour'), await opened<Festival>('Festival')];
  const jump = vi.spyOn(AppFacade.it, 'sendJumpByFnId').mockImplementation(fnId => {
    openWindow('Festival', JumpFnVO.create(fnId));
  });
  const open = async (fnId: number, ...all: number[]) => {
    FnProxy.re.setCmdFnIds(all);
    AppFacade.it.eventAll(NotifyName.FnOpen, FnRefMgr.it.getFn(fnId)!);
    await pass(100);
    return ViewMgr.it.getMediator('Festival') as Festival;
  };
  expect(harbour.tab.items.map(({ gray }) => gray)).toEqual([false, true, true]);
  expect(await open(EFnId.Guild, EFnId.Arena, EFnId.Arena1, EFnId.Guild)).toBe(festival);
  const back = await open(EFnId.ArenaShop, EFnId.Arena, EFnId.Arena1, EFnId.ArenaShop);
  expect(harbour.tab.items.map(({ gray }) => gray)).toEqual([false, true, false]);
  expect([back === festival, back.tab.items.length, jump.mock.calls]).toEqual([false, 2, [[EFnId.Arena]]]);
  for (const type of [8, 7, 7]) AppFacade.it.eventAll(NotifyName.DActivityUpdate, { id: '1', type, isAdd: true });
  await pass(100);
  expect([ViewMgr.it.getMediator('Festival') === back, jump.mock.calls.length]).toEqual([false, 2]);
});

test('the reward of an open function is claimed by a tap, and once', async () => {
  FnProxy.re.setCmdFnIds([EFnId.Recruit]);
  openWindow('FnPreview');
  await opened('FnPreview');
  const { list } = (ViewMgr.it.getTop() as unknown as { view: { list: { cells: Node[] } } }).view;
  const send = vi.spyOn(NetMgr.it, 'send').mockResolvedValue({ refId: EFnId.Recruit, rewards: [] });
  const claim = async () => {
    tap((list.cells[0] as Node & { uiItem: Node }).uiItem);
    await pass(50);
  };
  await claim();
  await claim();
  expect(send.mock.calls).toEqual([[CmdCode.FuncPreview, { refId: EFnId.Recruit }]]);
});
