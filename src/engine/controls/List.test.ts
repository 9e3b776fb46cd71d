import '../headless';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '../clock';
import { Node } from '../Node';
import type { Stage } from '../Stage';
import { buildNode } from '../scene/build';
import { registerClass } from '../scene/registry';
import { drag, expectNoLeaks, freshStage, pass, tap } from '../testing';
import { List } from './List';
import { Panel } from './Panel';

let stage: Stage;
let made = 0;
beforeEach(() => {
  stage = freshStage();
  made = 0;
});
afterEach(() => vi.restoreAllMocks());

class Cell extends Node {
  selected = false;
  constructor() {
    super();
    made++;
    this.size(100, 50);
  }
}

const numbers = (count: number) => Array.from({ length: count }, (_, index) => index);

function listOf(count: number, props: Partial<List> = {}) {
  const list = new List();
  list.size(100, 200);
  Object.assign(list, { itemRender: Cell, ...props });
  stage.addChild(list);
  list.array = numbers(count);
  return list;
}

/** What can be read in the list from its upper edge on, by place. */
function seen(list: List): string {
  const shown = list.cells.filter(cell => cell.visible);
  const { offsetX, offsetY } = list.content;
  return shown.map(cell => `${cell.dataSource}@${cell.x - offsetX},${cell.y - offsetY}`).join(' ');
}

test('a long list makes the cells that one sees and one line more, and uses them again', async () => {
  const list = listOf(1000, { vScrollBarSkin: '' });
  expect([list.cells.length, made, list.scrollBar!.max]).toEqual([5, 5, 49_800]);
  await pass();
  expect(seen(list)).toBe('0@0,0 1@0,50 2@0,100 3@0,150 4@0,200');
  const cells = new Set(list.cells);
  for (const value of [20, 60, 130, 90, 5000, 4990, 0, 49_800]) {
    list.scrollBar!.value = value;
    await pass();
    const first = Math.floor(value / 50);
    expect(list.startIndex).toBe(first);
    expect(list.getCell(first).dataSource).toBe(first);
    expect(list.getCell(first + 3).y).toBe((first + 3) * 50);
  }
  expect(list.getCell(5)).toBeNull();
  expect(list.cells.filter(cell => !cells.has(cell)).length).toBeLessThan(2);
});

test('moving by one line draws only the cell that comes in, at once; a jump draws from the next frame on', async () => {
  const list = listOf(100, { vScrollBarSkin: '' });
  await pass();
  const drawn: number[] = [];
  list.renderHandler = (_cell: Cell, index: number) => drawn.push(index);
  list.scrollBar!.value = 50;
  expect(drawn).toEqual([5]);
  list.scrollBar!.value = 0;
  expect(drawn).toEqual([5, 0]);
  drawn.length = 0;
  list.scrollBar!.value = 1000;
  expect(drawn).toEqual([]);
  await pass();
  expect(drawn).toEqual([20, 21, 22, 23, 24]);
});

test('rows can have heights of their own', async () => {
  const sizes = [100, 50, 80, 40, 200, 30, 60];
  const list = listOf(7, { vScrollBarSkin: '', spaceY: 10, itemSize: (item: number) => sizes[item] });
  await pass();
  expect(seen(list)).toBe('0@0,0 1@0,110 2@0,170 3@0,260');
  expect(list.cells.map(cell => cell.height)).toEqual([100, 50, 80, 40]);
  expect([list.scrollBar!.max, list.scrollBar!.scrollSize]).toEqual([560 + 60 - 200, 40]);
  expect([list.getScrollValAt(-1), list.getScrollValAt(2), list.getScrollValAt(99)]).toEqual([0, 170, 560]);
  list.scrollBar!.value = 105;
  expect(list.startIndex).toBe(1);
  list.scrollTo(4);
  await pass();
  expect(seen(list)).toBe('4@0,0 5@0,210');
  sizes[4] = 20;
  list.changeItem(4, 4);
  await pass();
  expect(list.getScrollValAt(5)).toBe(340);
});

test('a short row that has left the view is there again when the list comes back to it', async () => {
  const sizes = [20, 60, 60, 60, 200];
  const list = listOf(5, { vScrollBarSkin: '', itemSize: (item: number) => sizes[item] });
  await pass();
  const before = seen(list);
  list.scrollBar!.value = 20;
  await pass();
  list.scrollBar!.value = 0;
  expect(seen(list)).toBe(before);
});

test('cells are drawn for 16 ms a frame, at least one, never at once; a new request begins again', async () => {
  let time = 0;
  vi.spyOn(clock, 'stopwatch').mockImplementation(() => time);
  const drawn: number[] = [];
  const slow = (_cell: Cell, index: number) => {
    drawn.push(index);
    time += 10;
  };
  const list = listOf(4, { renderHandler: slow });
  expect(drawn).toEqual([]);
  await pass();
  expect(drawn).toEqual([0, 1]);
  list.refresh();
  await pass();
  expect(drawn).toEqual([0, 1, 0, 1]);
  await pass(50);
  expect(drawn).toEqual([0, 1, 0, 1, 2, 3]);
});

test('a grid fills its width, or the counts that are set; a horizontal list fills columns', async () => {
  const grid = listOf(7, { width: 330, spaceX: 10, spaceY: 5 });
  await pass();
  expect([grid.repeatX, grid.repeatY, grid.totalPage]).toEqual([3, 3, 1]);
  expect(seen(grid)).toContain('2@220,0 3@0,55');
  const row = listOf(50, { hScrollBarSkin: '', repeatY: 2, width: 250 });
  await pass();
  expect(seen(row)).toContain('0@0,0 1@0,50 2@100,0');
  row.scrollTo(10);
  expect(row.scrollBar!.value).toBe(500);
  const free = listOf(3, { width: Number.NaN, height: Number.NaN, repeatX: 2, spaceX: 4 });
  expect([free.width, free.height]).toEqual([204, 100]);
  free.array = numbers(5);
  expect(free.height).toBe(150);
});

test('without a scroll bar it shows what fits from the start index on', async () => {
  const list = listOf(10);
  list.startIndex = 6;
  await pass();
  expect(seen(list)).toBe('6@0,0 7@0,50 8@0,100 9@0,150');
  expect(list.totalPage).toBe(3);
});

test('choosing tells each change once, by tap or code, and a refusal nobody', async () => {
  const list = listOf(10, { vScrollBarSkin: '', selectEnable: true });
  const chosen: number[] = [];
  list.selectHandler = index => {
    chosen.push(index);
    if (index === 2) list.selectedIndex = 1;
  };
  const clicks = vi.fn();
  list.mouseHandler = (event, index) => event.type === 'click' && clicks(index, list.selectedIndex);
  await pass();
  list.selectedIndex = 0;
  list.selectedIndex = 0;
  tap(list.cells[1]);
  tap(list.cells[1]);
  tap(list.cells[2]);
  expect(chosen).toEqual([0, 1, 2]);
  expect(list.cells.map(cell => (cell as Cell).selected)).toEqual([false, true, false, false, false]);
  expect(clicks.mock.calls).toEqual([
    [1, 1],
    [1, 1],
    [2, 1],
  ]);
  await drag(list.cells[1], 0, -60);
  expect(chosen).toHaveLength(3);
  list.selectedIndex = 9;
  list.array = numbers(4);
  list.selectedIndex = -1;
  expect(chosen.slice(3)).toEqual([9, 3, -1]);
});

test('the list keeps its place when the array changes, and items can be changed one by one', async () => {
  const list = listOf(100, { vScrollBarSkin: '' });
  list.scrollTo(50);
  list.array = numbers(80);
  expect(list.startIndex).toBe(50);
  list.array = numbers(10);
  expect(list.scrollBar!.value).toBe(300);
  list.scrollTo(-1);
  list.addItem('last');
  list.changeItem(1, 'new');
  await pass();
  expect(seen(list)).toBe('0@0,0 new@0,50 2@0,100 3@0,150 4@0,200');
  expect(list.getItem(10)).toBe('last');
  list.array = null;
  await pass();
  expect([seen(list), list.cells.every(cell => cell.dataSource === null)]).toEqual(['', true]);
  const done = vi.fn();
  list.tweenTo(3, 100, done);
  list.array = numbers(100);
  list.tweenTo(3, 100, done);
  await pass(120);
  expect([list.startIndex, done.mock.calls.length]).toEqual([3, 1]);
});

test('a scene’s list takes its first child for its cells, whose parts are their fields', async () => {
  const list = buildNode({
    type: 'List',
    props: { width: 100, height: 100, vScrollBarSkin: '' },
    children: [
      {
        type: 'Box',
        props: { width: 100, height: 40 },
        children: [{ type: 'Box', var: 'inner', props: { name: 'part' } }],
      },
      { type: 'Box', props: { name: 'imgArrow' } },
    ],
  }) as List;
  stage.addChild(list);
  list.array = numbers(5);
  expect(list.cells).toHaveLength(4);
  expect((list.cells[1] as Node & { inner: Node }).inner.name).toBe('part');
  expect(list.getNodeByName('imgArrow')).not.toBeNull();
});

test('pooled cells go back to their pool without any tie to the list, and nothing is left behind', async () => {
  const pool: Node[] = [];
  class Pooled extends Cell {
    static createFromObjPool = () => pool.pop() ?? new Pooled();
    override destroy() {
      this.removeSelf();
      pool.push(this);
    }
  }
  registerClass('test/Pooled', Pooled);
  await expectNoLeaks(async () => {
    const list = listOf(20, { itemRender: 'test/Pooled', vScrollBarSkin: '' });
    await drag(list, 0, -100);
    list.destroy();
  });
  expect(pool.length).toBe(made);
  expect(pool.every(cell => !cell.eventNames().length && !cell.destroyed)).toBe(true);
});

test('a horizontal list in a panel leaves vertical drags to the panel', async () => {
  const panel = Object.assign(new Panel().size(300, 200), { vScrollBarSkin: '' });
  stage.addChild(panel);
  const list = listOf(20, { hScrollBarSkin: '', width: 300, height: 50 });
  panel.addChild(list, Object.assign(new Node().size(10, 10), { y: 900 }));
  await pass();
  await drag(list, 0, -80);
  expect([panel.vScrollBar!.value > 0, list.scrollBar!.value]).toEqual([true, 0]);
  await pass(2000);
  panel.scrollTo(0, 0);
  await drag(list, -80, 0);
  expect(list.scrollBar!.value).toBeGreaterThan(50);
});

test('a cell that fails to draw keeps no other from it', async () => {
  const list = listOf(3, {
    renderHandler(_cell: Cell, index: number) {
      if (index === 1) throw new Error('bad row');
    },
  });
  await expect(pass()).rejects.toThrow('bad row');
  expect(list.cells[2].dataSource).toBe(2);
});
