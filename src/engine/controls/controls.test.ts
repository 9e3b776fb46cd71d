import '../headless';
import { beforeEach, expect, test, vi } from 'vitest';
import { addresses } from '../load/addresses';
import { loader } from '../load/Loader';
import { serveFiles } from '../load/testFiles';
import { Node } from '../Node';
import type { Stage } from '../Stage';
import { drag, expectNoLeaks, freshStage, pass, tap } from '../testing';
import { Button } from './Button';
import { CheckBox } from './CheckBox';
import { Panel } from './Panel';
import { Picker } from './Picker';
import { ProgressBar } from './ProgressBar';
import { Slider } from './Slider';
import { StarClip } from './StarClip';
import { Tab } from './Tab';

const sizes: Record<string, [number, number]> = {
  'button.png': [120, 60],
  'tab.png': [80, 50],
  'tab-on.png': [80, 60],
  'tab-pressed.png': [80, 50],
  'check.png': [44, 44],
  'check-on.png': [44, 44],
  'bar.png': [80, 30],
  'bar-fill.png': [60, 22],
  'slider.png': [60, 18],
  'slider-fill.png': [60, 14],
  'slider-thumb.png': [40, 40],
  'star.png': [30, 30],
  'star-off.png': [30, 30],
  'choice.png': [80, 52],
};

let stage: Stage;
beforeEach(async () => {
  stage = freshStage();
  const frames = Object.fromEntries(
    Object.entries(sizes).map(([name, [width, height]]) => [name, { x: 0, y: 0, width, height }]),
  );
  serveFiles({ 'ui.atlas': { image: 'ui.png', resolution: 1, frames }, 'ui.png': { width: 200, height: 200 } });
  addresses.setAtlases({ 'ui.atlas': Object.keys(sizes) });
  await loader.load('ui.atlas');
});

function show<T extends Node>(node: T, props: Partial<T> = {}): T {
  stage.addChild(Object.assign(node, props));
  return node;
}

test('a button takes its picture’s size, centres its caption and gives way under the finger', async () => {
  const button = show(new Button(), { skin: 'button.png', label: '确定', labelSize: 20 });
  expect([button.width, button.height]).toEqual([120, 60]);
  const { caption } = button;
  expect(caption.x).toBe((120 - caption.width) / 2);
  const rest = caption.y;
  stage.input.down(60, 30);
  expect(caption.y).toBe(rest + 3);
  stage.input.move(300, 30);
  expect(caption.y).toBe(rest);
  stage.input.move(60, 30);
  stage.input.up(60, 30);
  expect(caption.y).toBe(rest);
  button.label = '一个非常非常长的按钮文字';
  expect(caption.width).toBeLessThanOrEqual(120);
  button.width = 400;
  expect(caption.x).toBeGreaterThan(50);
});

test('a disabled button takes no tap, a grey one does', () => {
  const clicks = vi.fn();
  const button = show(new Button(), { skin: 'button.png' });
  button.on('click', clicks);
  button.gray = true;
  tap(button);
  button.disabled = true;
  tap(button);
  expect(clicks).toHaveBeenCalledTimes(1);
});

test('a check box has changed when its click handlers run, and tells only of taps', () => {
  const box = show(new CheckBox(), { skin: 'check.png', label: '不再提示' });
  const changes = vi.fn();
  const seen: boolean[] = [];
  box.on('click', () => seen.push(box.selected));
  box.on('change' as 'click', changes);
  box.selected = true;
  box.selected = false;
  expect(changes).not.toHaveBeenCalled();
  tap(box);
  tap(box);
  expect([seen, changes.mock.calls.length]).toEqual([[true, false], 2]);
  expect(box.width).toBe(44 + 10 + box.caption.width);
});

test('tabs made from labels show the choice, tell each change once, and take a refusal', () => {
  const tab = show(new Tab(), { skin: 'tab.png', space: 4, labels: '甲,乙,丙', labelColors: '#111111,#222222' });
  const items = tab.items as Button[];
  expect(items.map(item => item.x)).toEqual([0, 84, 168]);
  const chosen: number[] = [];
  tab.selectHandler = index => {
    chosen.push(index);
    if (index === 2) tab.selectedIndex = 1; // locked
  };
  tab.selectedIndex = 0;
  tap(items[1]);
  tap(items[1]);
  tap(items[2]);
  expect([chosen, tab.selectedIndex]).toEqual([[0, 1, 2], 1]);
  expect(items.map(item => item.selected)).toEqual([false, true, false]);
  expect([items[1].height, items[1].caption.color]).toEqual([60, '#222222']);
  tab.selectedIndex = -1;
  expect(chosen.at(-1)).toBe(-1);
});

test('a handler may choose another tab than the one before, and hears of it', () => {
  const tab = show(new Tab(), { labels: 'a,b,c' });
  const chosen: number[] = [];
  tab.selectHandler = index => {
    chosen.push(index);
    if (index === 1) tab.selectedIndex = 2;
  };
  tab.selectedIndex = 0;
  tab.selectedIndex = 1;
  expect(chosen).toEqual([0, 1, 2]);
});

test('a tab bar takes items of one’s own, which may be moved or replaced', () => {
  const tab = show(new Tab(), { space: 10 });
  const own = [new Node().size(50, 40), new Node().size(70, 40), new Node().size(60, 40)];
  for (const item of own) tab.addItem(item);
  expect(own.map(item => [item.name, item.x])).toEqual([
    ['item0', 0],
    ['item1', 60],
    ['item2', 140],
  ]);
  own[1].visible = false;
  tab.layout();
  expect(own[2].x).toBe(60);
  tab.removeItem(own[0]);
  tap(own[2]);
  expect([tab.selectedIndex, own[0].listenerCount('click')]).toEqual([1, 0]);
  const upright = show(new Tab(), { vertical: true, labels: 'a,b', skin: 'tab.png', space: 2 });
  expect(upright.items[1].y).toBe(52);
});

test('a progress bar stays between nothing and full, inside the rim of its track', () => {
  const bar = show(new ProgressBar(), { skin: 'bar.png', width: 208 });
  const filling = () => bar.children[1] as Node;
  bar.value = 0.5;
  expect([filling().x, filling().width, filling().height]).toEqual([4, 100, 22]);
  bar.value = 7;
  expect([bar.value, filling().width]).toEqual([1, 200]);
  bar.value = 0.01;
  expect(filling().width).toBe(22);
  bar.value = Number.NaN;
  expect([bar.value, filling().visible]).toEqual([0, false]);
});

test('a slider tells of the finger, not of code, and leaves other drags to the panel behind it', async () => {
  const panel = show(new Panel().size(300, 100), { vScrollBarSkin: '' });
  const slider = Object.assign(new Slider(), { skin: 'slider.png', width: 240, max: 1000, y: 40 });
  panel.addChild(slider, Object.assign(new Node().size(10, 10), { y: 900 }));
  const heard = vi.fn();
  slider.changeHandler = heard;
  slider.value = 500;
  expect(heard).not.toHaveBeenCalled();
  await drag(slider, 50, 5);
  expect([slider.value, heard.mock.lastCall]).toEqual([750, [750]]);
  await drag(slider, 500, 0);
  expect(slider.value).toBe(1000);
  await drag(slider, 2, -40);
  expect([slider.value, panel.vScrollBar!.value > 0]).toEqual([1000, true]);
  panel.vScrollBar!.stopScroll();
  panel.scrollTo(0, 0);
  tap(slider);
  expect(slider.value).toBe(500);
});

test('stars follow the text, and the label follows the stars', () => {
  const clip = show(new StarClip(), { skin: 'star.png', value: '110' });
  const label = Object.assign(new Node().size(20, 10), { name: 'lblStar' });
  clip.addChild(label);
  expect([clip.nodes.length, label.x, clip.width]).toEqual([4, 90, 110]);
  clip.value = '1';
  expect([label.x, label.y]).toEqual([30, 10]);
});

test('a picker opens above everything, closes beside it, and tells changes by code too', async () => {
  await expectNoLeaks(async () => {
    const picker = show(new Picker(), { skin: 'choice.png', width: 200, items: ['甲', '乙', '丙,丁'] });
    const chosen: number[] = [];
    picker.selectHandler = index => chosen.push(index);
    picker.selectedIndex = 2;
    expect([chosen, picker.label]).toEqual([[2], '丙,丁']);
    tap(picker);
    await pass();
    expect(picker.isOpen).toBe(true);
    stage.input.down(100, 52 + 20);
    stage.input.up(100, 52 + 20);
    expect([chosen, picker.label, picker.isOpen]).toEqual([[2, 0], '甲', false]);
    tap(picker);
    stage.input.down(600, 900);
    stage.input.up(600, 900);
    expect([picker.isOpen, chosen.length]).toEqual([false, 2]);
    tap(picker);
    picker.destroy();
    expect(stage.nodes.length).toBe(0);
  });
});
