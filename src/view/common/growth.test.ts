import { beforeEach, expect, test } from 'vitest';
import type { Skeleton } from '#engine/animation/Skeleton';
import { serveFiles } from '#engine/load/testFiles';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { pass } from '#engine/testing';
import { Label } from '#engine/text/Label';
import { growth } from '../../../content/figures/effects/growth';
import { effects } from '../../../content/sounds/effects';
import { openViews } from '../testing';
import { celebrate, soundOf, steps } from './celebrate';
import { countUp } from './countUp';

const bounds = { x: 0, y: 0, width: 80, height: 80 };
const animations = ['before', 'behind'].map(name => ({ name, duration: 600 }));

beforeEach(async () => {
  await openViews();
  serveFiles({ 'spine/growth/level.sk': { atlases: [], bounds, bones: [{ name: 'root' }], slots: [], animations } });
});

test('a step of growth is seen in the next frame; the same again begins anew, and the figure stands as before', async () => {
  const figure = stage.addChild(new Node());
  figure.size(200, 300).position.set(100, 50);
  const place = () => [figure.x, figure.y, figure.scaleX, figure.scaleY];
  const stood = place();
  for (let tap = 0; tap < 4; tap++) {
    celebrate(figure, 'level');
    await pass(100);
    expect(place()).not.toEqual(stood);
    expect(figure.nodes.map(({ name }) => name).sort()).toEqual(['level-before', 'level-behind']);
  }
  const light = figure.nodes[0] as Skeleton;
  expect([light.x, light.y]).toEqual([100, 300]);
  await pass(1500);
  expect([place(), figure.nodes]).toEqual([stood, []]);
});

test('each step has a light and a sound of its own', () => {
  const sounds = steps.map(step => soundOf(step));
  expect(sounds.filter(name => !effects[name])).toEqual([]);
  expect(Object.keys(growth).sort()).toEqual([...steps].sort());
});

test('a number that has grown runs up and goes on from where it is; any other stands there at once', async () => {
  const label = stage.addChild(new Label());
  countUp(label, 1000, false);
  expect(label.text).toBe('1000');
  countUp(label, 2000, true);
  await pass(200);
  const onTheWay = Number(label.text);
  expect(onTheWay).toBeGreaterThan(1000);
  countUp(label, 3000, true);
  await pass(17);
  expect(Number(label.text)).toBeGreaterThanOrEqual(onTheWay);
  await pass(500);
  expect(label.text).toBe('3000');
  countUp(label, 500, true);
  expect(label.text).toBe('500');
});
