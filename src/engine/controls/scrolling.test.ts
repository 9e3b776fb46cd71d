import '../headless';
import { beforeEach, expect, test, vi } from 'vitest';
import { addresses } from '../load/addresses';
import { loader } from '../load/Loader';
import { serveFiles } from '../load/testFiles';
import { Node } from '../Node';
import type { Stage } from '../Stage';
import { drag, expectNoLeaks, freshStage, pass, tap } from '../testing';
import { tween } from '../tween/Tween';
import { Panel } from './Panel';
import { VBox } from './VBox';

let stage: Stage;
beforeEach(() => {
  stage = freshStage();
});

function panelOf(rows: number, skins: Partial<Panel> = { vScrollBarSkin: '' }) {
  const panel = Object.assign(new Panel().size(200, 300), skins);
  for (let index = 0; index < rows; index++) {
    const row = new Node().size(200, 100);
    row.y = index * 100;
    panel.addChild(row);
  }
  stage.addChild(panel);
  return panel;
}

test('a panel knows its range, scrolls by code and tween, and stops at both ends', async () => {
  const panel = panelOf(10);
  const bar = panel.vScrollBar!;
  expect([bar.min, bar.max, bar.thumbPercent]).toEqual([0, 700, 0.3]);
  bar.changeHandler = vi.fn();
  panel.scrollTo(0, 250);
  expect(panel.content.y).toBe(-250);
  panel.scrollTo(0, 5000);
  expect(bar.value).toBe(700);
  panel.nodes[9].height = 200;
  await pass();
  expect([bar.max, bar.value]).toEqual([800, 700]);
  tween(bar, { value: 0 }, 100);
  await pass(120);
  expect(bar.value).toBe(0);
  expect(bar.changeHandler).toHaveBeenLastCalledWith(0);
  panel.removeChildren();
  expect([panel.nodes.length, panel.vScrollBar!.max]).toEqual([0, 0]);
});

test('the finger drags the content, which rolls on, gives way at the end and springs back; no click follows', async () => {
  const panel = panelOf(10);
  const bar = panel.vScrollBar!;
  const clicks = vi.fn();
  const ended = vi.fn();
  panel.on('click', clicks);
  bar.on('end', ended);
  await drag(panel, 0, -100, 5);
  const { value } = bar;
  expect(value).toBeGreaterThan(70);
  await pass(100);
  expect(bar.value).toBeGreaterThan(value + 50);
  await pass(3000);
  expect(ended).toHaveBeenCalledTimes(1);
  expect(clicks).not.toHaveBeenCalled();

  panel.scrollTo(0, 690);
  stage.input.down(100, 250);
  stage.input.move(100, 230);
  stage.input.move(100, 30);
  expect(bar.value).toBe(700);
  expect(bar.overshoot).toBeGreaterThan(30);
  expect(panel.content.y).toBe(-bar.offset);
  stage.input.up(100, 30);
  await pass(1500);
  expect([bar.overshoot, bar.value, panel.content.y]).toEqual([0, 700, -700]);
});

test('a tap on rolling content only stops it; another one is a click', async () => {
  const panel = panelOf(50);
  const clicks = vi.fn();
  panel.on('click', clicks);
  await drag(panel, 0, -150, 4);
  await pass(50);
  tap(panel);
  const { value } = panel.vScrollBar!;
  await pass(200);
  expect(Math.abs(panel.vScrollBar!.value - value)).toBeLessThan(1);
  expect(clicks).not.toHaveBeenCalled();
  tap(panel);
  expect(clicks).toHaveBeenCalledTimes(1);
});

test('of panels inside each other the one that can move that way takes the drag', async () => {
  const outer = panelOf(10);
  const inner = Object.assign(new Panel().size(200, 100), { hScrollBarSkin: '' });
  inner.addChild(new Node().size(600, 100));
  outer.addChild(inner);
  await drag(inner, 0, -60);
  expect([inner.hScrollBar!.value, outer.vScrollBar!.value > 30]).toEqual([0, true]);
  outer.vScrollBar!.stopScroll();
  outer.scrollTo(0, 0);
  await pass();
  await drag(inner, -60, 20);
  expect(inner.hScrollBar!.value).toBeGreaterThan(30);
  expect(outer.vScrollBar!.value).toBe(0);
});

test('finger and wheel can be switched off apart, and code still scrolls', async () => {
  const panel = panelOf(10, { vScrollBarSkin: '', hScrollBarSkin: '', touchScroll: false });
  await drag(panel, 0, -100);
  expect(panel.vScrollBar!.value).toBe(0);
  stage.input.wheel(100, 100, 100);
  expect(panel.vScrollBar!.value).toBe(100);
  panel.wheelScroll = false;
  stage.input.wheel(100, 100, 100);
  expect(panel.vScrollBar!.value).toBe(100);
  panel.scrollTo(0, 50);
  expect(panel.vScrollBar!.value).toBe(50);
});

test('the thumb of a bar is dragged along the track, and the content goes the other way', async () => {
  addresses.setAtlases({ 'ui.atlas': ['bar.png', 'bar-thumb.png'] });
  const frames = Object.fromEntries(
    ['bar.png', 'bar-thumb.png'].map(name => [name, { x: 0, y: 0, width: 12, height: 40 }]),
  );
  serveFiles({ 'ui.atlas': { image: 'ui.png', resolution: 1, frames }, 'ui.png': { width: 64, height: 64 } });
  await loader.load('ui.atlas');
  const panel = panelOf(10, { vScrollBarSkin: 'bar.png' });
  await pass();
  const bar = panel.vScrollBar!;
  expect(bar.nodes.map(({ x, y, width, height }) => [x, y, width, height])).toEqual([
    [0, 0, 12, 300],
    [0, 0, 12, 90],
  ]);
  stage.input.down(195, 50);
  stage.input.move(195, 50 + 105);
  expect([bar.value, bar.nodes[1].y]).toEqual([350, 105]);
  stage.input.up(195, 155);
});

test('children out of view are neither drawn nor tapped, and a panel leaves nothing behind', async () => {
  await expectNoLeaks(async () => {
    const panel = panelOf(10);
    await pass();
    const drawn = () => panel.nodes.map(row => (row.culled ? '-' : 'x')).join('');
    expect(drawn()).toBe('xxxx------');
    panel.scrollTo(0, 700);
    await pass();
    expect(drawn()).toBe('------xxxx');
    expect(stage.input.nodeAt(100, 250)).toBe(panel.nodes[9]);
    expect(stage.input.nodeAt(100, 350)).toBe(stage);
    const column = new VBox();
    column.addChild(...panel.removeChildren());
    panel.addChild(column);
    panel.scrollTo(0, 0);
    await pass();
    expect(column.nodes.map(row => row.culled).indexOf(true)).toBe(4);
    const moved = column.nodes[9];
    stage.addChild(moved);
    column.removeSelf();
    expect([moved, ...column.nodes].some(row => row.culled)).toBe(false);
    moved.destroy();
    column.destroy();
    await drag(panel, 0, 100);
    panel.destroy();
  });
});
