import '#engine/headless';
import { beforeEach, expect, test, vi } from 'vitest';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { freshStage, pass, tap } from '#engine/testing';
import { UIUtil } from '#frame/ui/UIUtil';
import { openViews } from '../testing';
import { ArrowList } from './ArrowList';
import { EmptyListScript } from './EmptyListScript';
import { ExtList } from './ExtList';
import { FreeRoomScript } from './FreeRoomScript';
import { SelectList } from './SelectList';

beforeEach(() => void freshStage());

class Cell extends Node {
  imgSelect = new Node();
  constructor() {
    super();
    this.size(100, 50);
  }
}

function place<T extends ExtList>(list: T, width = 100, height = 200): T {
  list.itemRender = Cell;
  list.size(width, height);
  stage.addChild(list);
  return list;
}

test('items of different sizes know where they stand', async () => {
  expect(() => new ExtList().enableAutoCellSize(() => 1)).toThrow('The list width and height is necessary');
  const list = place(new ExtList(), 100, 120);
  list.vScrollBarSkin = '';
  list.spaceY = 10;
  list.enableAutoCellSize(size => size);
  list.array = [100, 50, 80];
  expect([-1, 0, 1, 2, 9].map(index => list.getScrollValAt(index))).toEqual([0, 0, 110, 170, 170]);
  expect([0, 99, 105, 165, 200].map(value => list.getStartIndex(value))).toEqual([0, 0, 1, 2, 2]);
  expect([list.calcMaxSize(), list.scrollBar!.max, list.scrollBar!.scrollSize]).toEqual([250, 130, 60]);
  list.updateArray([7]);
  expect(list.length).toBe(3);
  list.addItem(40);
  expect([list.length, list.calcMaxSize()]).toEqual([4, 300]);
  list.array = null;
  expect([list.calcMaxSize(), list.scrollBar!.max]).toEqual([0, 0]);
});

test('arrows tell where there is more, and ends are told', async () => {
  const [ahead, behind] = [new Node(), new Node()];
  const list = place(new ArrowList());
  const limits: unknown[] = [];
  list.scrollLimitHandler = (...limit) => limits.push(limit);
  list.enableVScroll(ahead, behind);
  const shown = () => [ahead.visible, behind.visible];
  list.array = [1, 2];
  expect(shown()).toEqual([false, false]);
  list.array = Array.from({ length: 10 }, (_, index) => index);
  expect(shown()).toEqual([true, false]);
  limits.length = 0;
  list.scrollBar!.value = 100;
  expect(shown()).toEqual([true, true]);
  list.scrollBar!.value = 999;
  expect(shown()).toEqual([false, true]);
  list.scrollBar!.value = 0;
  expect(limits).toEqual([
    [true, 300],
    [false, 0],
  ]);
});

test('a short row stands in the middle with equal gaps', async () => {
  const list = place(new ArrowList(), 430, 50);
  const drawn: number[] = [];
  list.repeatX = 4;
  list.addRenderFn((_, index) => drawn.push(index), true);
  list.array = [1, 2];
  await pass(50);
  expect(list.cells.slice(0, 2).map(cell => Math.round(cell.x))).toEqual([77, 253]);
  expect(drawn).toEqual([0, 1]);
});

test('one item is chosen, but not one that the filter leaves out', async () => {
  const list = place(new SelectList());
  const heard: unknown[] = [];
  const chosen = vi.fn();
  list.singleSelectEnable = true;
  list.selectHandler = chosen;
  list.addMouseFn((event, index, was) => heard.push([event.type, index, was]), true);
  list.addSelectFilterFn(index => index === 2);
  list.array = ['a', 'b', 'c'];
  await pass(50);
  for (const index of [1, 1, 2]) tap(list.getCell(index));
  expect(heard).toEqual([
    ['click', 1, false],
    ['click', 1, true],
    ['click', 2, false],
  ]);
  expect(chosen.mock.calls).toEqual([[1]]);
  expect(list.cells.map(cell => (cell as Cell).imgSelect.visible)).toEqual([false, true, false]);
  list.unSelectAll();
  expect([list.selectedIndex, (list.getCell(1) as Cell).imgSelect.visible]).toEqual([-1, false]);
});

test('several are chosen until the list becomes too short for them', async () => {
  const list = place(new SelectList());
  list.multiSelectEnable = true;
  list.array = ['a', 'b', 'c', 'd'];
  await pass(50);
  for (const index of [0, 1, 2, 1]) tap(list.getCell(index));
  expect(list.multiSelectedIndex).toEqual([0, 2]);
  list.array = ['a', 'b', 'c'];
  expect(list.multiSelectedIndex).toEqual([0, 2]);
  list.array = ['a', 'b'];
  expect(list.multiSelectedIndex).toEqual([]);
});

test('scenes bring the arrow below a list, and the button of a tab', async () => {
  await openViews();
  const list = place(new ExtList());
  list.vScrollBarSkin = '';
  list.array = Array.from({ length: 10 }, (_, index) => index);
  UIUtil.addListArrow(list);
  await pass();
  const arrow = list.getNodeByName('imgArrow')!;
  expect([arrow.visible, arrow.x, arrow.y]).toEqual([true, 30, 166]);
  list.scrollTo(9);
  await pass();
  expect(arrow.visible).toBe(false);
  expect(UIUtil.createTabItem('item0', '背包')).toMatchObject({ label: '背包', width: 150 });
});

test('the words of an empty list give its rows a moment to come', async () => {
  const box = stage.addChild(new Node());
  const list = box.addChild(place(new ExtList()));
  const words = box.addChild(new Node());
  words.addScript(EmptyListScript);
  const seen = async (rows: unknown[] | null, ms: number) => {
    if (rows) list.array = rows;
    await pass(ms);
    return words.visible;
  };
  expect([await seen(null, 100), await seen([1], 400), await seen([], 100), await seen(null, 400)]).toEqual([
    false,
    false,
    false,
    true,
  ]);
  expect(await seen([1], 0)).toBe(false);
});

test('a sign below the rows shows only where they leave room for it', async () => {
  const page = stage.addChild(new Node());
  const parchment = page.addChild(new Node());
  const list = page.addChild(place(new ExtList()));
  list.vScrollBarSkin = '';
  const sign = parchment.addChild(new Node());
  sign.y = 120;
  sign.addScript(FreeRoomScript);
  const isSeen = async (rows: number) => {
    list.array = Array.from({ length: rows }, (_, index) => index);
    await pass(100);
    return sign.visible;
  };
  expect([await isSeen(2), await isSeen(3), await isSeen(9), await isSeen(0)]).toEqual([true, false, false, true]);
});
