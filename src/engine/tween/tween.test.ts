/*
 * Tests eases, tweens and timelines against time that the tests move themselves, through
 * `clock.step` or by awaiting `pass`. Most expected numbers are the share of the duration that has
 * gone by, applied to the way between start and end. Plain objects serve as targets where only
 * numbers matter; nodes and sprites come in where setters or destruction do.
 */
import '../headless';
import { Sprite } from 'pixi.js';
import { beforeEach, expect, test, vi } from 'vitest';
import { clock } from '../clock';
import { Node } from '../Node';
import type { Stage } from '../Stage';
import { freshStage, pass } from '../testing';
import * as ease from './ease';
import { hasTweens, stopTweens } from './registry';
import { Timeline } from './Timeline';
import { tween } from './Tween';

let stage: Stage;
beforeEach(() => {
  stage = freshStage();
});

test('eases start at 0 and end at 1, and go the way their names say', () => {
  // `backOutBy` takes an overshoot and returns an ease, so it cannot be called with a time like
  // the others.
  const { backOutBy, ...eases } = ease;
  for (const [name, each] of Object.entries(eases)) {
    expect(each(0), name).toBeCloseTo(0, 10);
    expect(each(1), name).toBeCloseTo(1, 10);
  }
  expect(ease.quadIn(0.5)).toBe(0.25);
  expect(ease.quartOut(0.5)).toBe(0.9375);
  // The first half is the fifth power of the doubled time, halved: 0.5 ** 5 / 2, which equals 0.25
  // ** 5 * 16.
  expect(ease.strongInOut(0.25)).toBeCloseTo(0.25 ** 5 * 16);
  expect(ease.bounceOut(1 / 2.75)).toBeCloseTo(1);
  expect(ease.bounceOut(1.5 / 2.75)).toBeCloseTo(0.75);
  expect(ease.backIn(0.3)).toBeLessThan(0);
  // The same curve written from its end: p is -0.6, and the result 1.144 lies beyond 1.
  const p = 0.4 - 1;
  expect(backOutBy(2.5)(0.4)).toBeCloseTo(p * p * (3.5 * p + 2.5) + 1);
});

test('a tween waits, moves from where the target then is, ends on the exact value and tells it once', () => {
  const point = { x: 0, y: 5 };
  const done = vi.fn();
  tween(point, { x: 0.1 + 0.2, y: 6 }, 100, { delay: 50, done });
  clock.step(40);
  // Still within the delay of 50, so the tween has not read its start yet and will begin at -1.
  point.x = -1;
  clock.step(60, 10);
  // 100 have passed, 50 of them after the delay: half of the way from -1 to 0.3.
  expect(point.x).toBeCloseTo(-1 + 0.5 * 1.3);
  clock.step(100, 7);
  // Compared exactly: 0.1 + 0.2 is not quite 0.3, and the end value has to be assigned, not
  // computed.
  expect(point).toEqual({ x: 0.1 + 0.2, y: 6 });
  expect(done).toHaveBeenCalledTimes(1);
  expect(hasTweens(point)).toBe(false);
});

test('tweens stop with their node, on demand, twice, and when another one replaces them', async () => {
  const node = new Node().size(10, 10);
  stage.addChild(node);
  const done = vi.fn();
  const first = tween(node, { x: 100 }, 100, { done });
  await pass(50);
  tween(node, { y: 100 }, 100, { replace: true });
  // The replacement has already stopped it; a second stop must change nothing.
  first.stop();
  const { x } = node;
  await pass(50);
  expect([node.x, done.mock.calls.length]).toEqual([x, 0]);
  node.destroy();
  await pass(100);
  stopTweens(node);
  // A sprite's tween finds out about the destruction by itself, when it next advances and sees
  // `destroyed`.
  const drawing = new Sprite();
  tween(drawing, { alpha: 0 }, 100, { done });
  drawing.destroy();
  await pass(200);
  expect(done).not.toHaveBeenCalled();
  expect(hasTweens(drawing)).toBe(false);
});

test('edges of a node and its scale can be tweened; an unset edge takes the end value', () => {
  const parent = new Node().size(200, 200);
  const node = new Node().size(20, 20);
  parent.addChild(node);
  node.right = 0;
  tween(node, { right: -20, bottom: 10, scale: 2 }, 100);
  clock.step(50, 10);
  // Halfway, `right` is at -10 and the scale at 1.5, which makes the node 30 high. `bottom` was
  // unset and is 10 from the first move on.
  expect([node.right, node.scaleX, node.scaleY, node.y]).toEqual([-10, 1.5, 1.5, 200 - 10 - 30]);
  expect(node.x).toBe(200 + 10 - 30);
  const sprite = new Sprite();
  // Without a duration the first move is already the end, so nothing is divided by 0.
  tween(sprite, { scale: 3 }, 0);
  clock.step(10);
  expect([sprite.scale.x, sprite.scale.y]).toEqual([3, 3]);
});

test('a bad handler stops no other tween', async () => {
  const point = { x: 0 };
  tween({ x: 0 }, { x: 1 }, 10, {
    done() {
      throw new Error('bad handler');
    },
  });
  // Added after the failing one, so it moves later in the same frame and would be left out if the
  // error ended the loop.
  tween(point, { x: 1 }, 10);
  await expect(pass(20)).rejects.toThrow('bad handler');
  expect(point.x).toBe(1);
});

test('a timeline plays its legs one after another with gaps and overlaps, and again from the present values', () => {
  const icon = { alpha: 1, y: 0 };
  const label = { alpha: 0 };
  const timeline = new Timeline();
  timeline.complete = vi.fn();
  // The icon's leg takes 0 to 400, the label's first 300 to 600 and its second 900 to 1100.
  timeline.to(icon, { alpha: 0, y: -20 }, 400).to(label, { alpha: 1 }, 300, { offset: -100 });
  timeline.to(label, { alpha: 0 }, 200, { offset: 300 }).play();
  clock.step(350, 50);
  // At 350 the icon has gone 7/8 of its way and the label 50 of 300.
  expect([icon.alpha, icon.y, label.alpha]).toEqual([0.125, -17.5, expect.closeTo(1 / 6)]);
  clock.step(400, 50);
  expect([icon.alpha, label.alpha]).toEqual([0, 1]);
  clock.step(250, 50);
  // At 1000 the last leg is half done, starting from the 1 that the leg before left.
  expect(label.alpha).toBe(0.5);
  clock.step(100, 50);
  expect([label.alpha, timeline.playing]).toEqual([0, false]);
  expect(timeline.complete).toHaveBeenCalledTimes(1);

  // The new run starts from this 0.5, while `y` is already at its end and stays there.
  icon.alpha = 0.5;
  timeline.play();
  clock.step(200, 50);
  expect(icon).toEqual({ alpha: 0.25, y: -20 });
  timeline.reset();
  clock.step(1000);
  expect([icon.alpha, hasTweens(icon)]).toEqual([0.25, false]);
  // After the reset this leg starts at 0 again, not behind the dropped ones.
  timeline.to(icon, { alpha: 1 }, 100).play();
  clock.step(100);
  expect(icon.alpha).toBe(1);
});

test('a looping timeline begins each round where the first began, and ends with its node', () => {
  const node = new Node();
  stage.addChild(node);
  const timeline = new Timeline().to(node, { angle: 90 }, 100);
  timeline.play(true);
  clock.step(350, 10);
  // Three rounds of 100 are over and the fourth is half done, counted from the first angle, 0.
  expect(node.angle).toBeCloseTo(45);
  node.destroy();
  // The node's end stops the run at once, before the clock moves again.
  expect(timeline.playing).toBe(false);
  clock.step(100);
});
