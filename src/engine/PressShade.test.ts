import { expect, test } from 'vitest';
import './controls';
import { CheckBox } from './controls/CheckBox';
import { List } from './controls/List';
import { Node } from './Node';
import { stage } from './Stage';
import { drag, freshStage, pass, tap } from './testing';

const isDark = (node: Node) => node.tint !== 0xffffff;

test('what answers a tap is dark while a finger is on it; ground on which one taps is not', () => {
  freshStage();
  const ground = stage.addChild(new Node().size(720, 900));
  const button = ground.addChild(new Node().size(200, 80));
  const picture = button.addChild(new Node().size(60, 60));
  const seen: boolean[][] = [];
  for (const node of [ground, button]) node.on('click', () => seen.push([ground, button].map(isDark)));
  stage.input.down(10, 10);
  expect([ground, button, picture].map(isDark)).toEqual([false, true, false]);
  stage.input.move(10, 300);
  expect(isDark(button)).toBe(false);
  stage.input.up(10, 300);
  tap(picture);
  expect(seen.at(-1)).toEqual([false, false]); // who hears of the tap finds all as it was
});

test('a box to tick answers by itself, also where nobody listens to its taps', () => {
  freshStage();
  const box = stage.addChild(new CheckBox().size(60, 60));
  stage.input.down(30, 30);
  expect(isDark(box)).toBe(true);
  stage.input.up(30, 30);
  expect([isDark(box), box.selected]).toEqual([false, true]);
});

test('a row gets dark only when it can be chosen and the finger does not drag', async () => {
  freshStage();
  const list = new List();
  Object.assign(list, { vScrollBarSkin: '', itemRender: { type: 'Box', props: { width: 200, height: 100 } } });
  stage.addChild(list.size(200, 250)).array = [1, 2, 3, 4, 5];
  await pass(50);
  const [row] = list.cells;
  const press = async () => {
    stage.input.down(50, 50);
    const at = [isDark(row)];
    await pass(100);
    at.push(isDark(row));
    stage.input.up(50, 50);
    return [...at, isDark(row)];
  };
  expect(await press()).toEqual([false, false, false]);
  list.selectEnable = true;
  expect(await press()).toEqual([false, true, false]);
  const tints = new Set<number>();
  stage.on('mousemove', () => tints.add(row.tint));
  await drag(list, 0, -60);
  await pass(100);
  expect([...tints]).toEqual([0xffffff]);
});
