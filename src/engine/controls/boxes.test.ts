import '../headless';
import { expect, test } from 'vitest';
import { Node } from '../Node';
import { Stage } from '../Stage';
import { Box } from './Box';
import { HBox } from './HBox';
import { VBox } from './VBox';

const block = (width: number, height: number) => new Node().size(width, height);

test('an HBox lays out again when children come, go, hide or change, and knows its size at once', () => {
  const row = new HBox();
  row.space = 10;
  row.padding = '5,1,7,2';
  const [first, second, third] = [block(20, 10), block(30, 40), block(40, 20)];
  row.addChild(first, second, third);
  expect([first.x, second.x, third.x]).toEqual([5, 35, 75]);
  expect([row.width, row.height]).toEqual([122, 42]);
  second.visible = false;
  expect([third.x, row.width]).toEqual([35, 82]);
  first.width = 50;
  first.removeSelf();
  expect([third.x, row.width]).toEqual([5, 52]);
  row.removeChildren();
  expect(row.width).toBe(12);
});

test('children are aligned across the line, also after the box itself has changed', () => {
  const column = new VBox();
  column.align = 'center';
  column.width = 100;
  const child = Object.assign(block(20, 10), { anchorX: 0.5, scaleX: 2 });
  column.addChild(block(100, 30), child);
  expect([child.x, child.y]).toEqual([50, 30]);
  column.width = 200;
  expect(child.x).toBe(100);
  column.align = 'right';
  expect(child.x).toBe(180);
});

test('a box without a size passes changes of its content on, so that rows of boxes follow', () => {
  const column = new VBox();
  const box = new Box();
  const label = block(50, 20);
  const below = block(10, 10);
  const edge = Object.assign(block(5, 5), { right: 0 });
  box.addChild(label, edge);
  column.addChild(box, below);
  expect(below.y).toBe(20);
  label.height = 60;
  expect(below.y).toBe(60);
  label.width = 90;
  expect(edge.x).toBe(85);
});

test('a clipping box takes no taps outside its rectangle', () => {
  const stage = new Stage();
  const box = Object.assign(new Box().size(100, 100), { bgColor: '#ff0000', clips: true });
  const child = block(300, 50);
  box.addChild(child);
  stage.addChild(box);
  expect(stage.input.nodeAt(50, 20)).toBe(child);
  expect(stage.input.nodeAt(150, 20)).toBe(stage);
  box.clips = false;
  box.bgColor = '';
  expect([stage.input.nodeAt(150, 20), box.children]).toEqual([child, [child]]);
});
