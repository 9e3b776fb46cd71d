import './headless';
import { updateRenderGroupTransforms } from 'pixi.js';
import { expect, test } from 'vitest';
import { clock } from './clock';
import { Node, settleOrders } from './Node';
import { random, randomInt, seedRandom } from './random';
import { Script } from './Script';
import { Stage } from './Stage';

const box = (width: number, height: number, props: Partial<Node> = {}) =>
  Object.assign(new Node().size(width, height), props);

test('nodes hang on their parent’s edges, follow its size, and edges can be 0 or unset', () => {
  const parent = box(200, 100);
  const child = box(20, 10, { right: 0, bottom: 5 });
  const middle = box(40, 10, { centerX: -10, anchorX: 0.5 });
  const wide = box(1, 1, { left: 10, right: 10, top: 0 });
  parent.addChild(child, middle, wide);
  expect([child.x, child.y]).toEqual([180, 85]);
  expect([middle.x, wide.width]).toEqual([90, 180]);
  parent.size(300, 200);
  expect([child.x, child.y, middle.x, wide.width]).toEqual([280, 185, 140, 280]);
  child.right = Number.NaN;
  child.x = 7;
  parent.width = 400;
  expect(child.x).toBe(7);
});

test('drawing order is apart from child order and decides who gets a tap', () => {
  const stage = new Stage();
  const [back, front] = [box(100, 100, { zOrder: 2 }), box(100, 100, { zOrder: -1 })];
  stage.addChild(back, front);
  expect(stage.getChildIndex(back)).toBe(0);
  expect(stage.drawingOrder).toEqual([front, back]);
  const taps: Node[] = [];
  for (const node of [back, front]) node.on('click', () => taps.push(node));
  const tap = () => {
    stage.input.down(50, 50);
    stage.input.up(50, 50);
  };
  tap();
  back.gray = true;
  tap();
  back.disabled = true;
  tap();
  expect(taps).toEqual([back, back, front]);
  expect(back.looksGray).toBe(true);
});

test('what moves on under a finger that rests is tapped all the same, unless something has come over it', () => {
  const stage = new Stage();
  const world = stage.addChild(new Node());
  const sign = world.addChild(box(40, 40));
  let taps = 0;
  sign.on('click', () => taps++);
  const tap = (meanwhile: () => void, endX = 20) => {
    world.x = 0;
    stage.input.down(20, 20);
    meanwhile();
    stage.input.up(endX, 20);
    return taps;
  };
  expect(tap(() => (world.x = 90))).toBe(1);
  expect(tap(() => (world.x = 90), 60)).toBe(1);
  expect(tap(() => (world.x = 90) && stage.addChild(box(300, 300)))).toBe(1);
});

test('a crowd on the move is drawn from back to front, equal ones as they stand, whoever comes and goes', () => {
  seedRandom(7);
  const parent = new Node();
  for (let step = 0; step < 300; step++) {
    if (step % 10 === 0) parent.addChild(box(1, 1));
    if (step % 35 === 0) parent.removeChildAt(randomInt(0, parent.children.length - 1));
    const nodes = parent.children as Node[];
    for (const node of nodes) if (random() < 0.3) node.zOrder += randomInt(-3, 3);
    const wanted = [...nodes].sort((one, other) => one.zOrder - other.zOrder);
    expect(parent.drawingOrder.map(node => nodes.indexOf(node as Node))).toEqual(
      wanted.map(node => nodes.indexOf(node)),
    );
  }
});

test('a crowd is collected anew when somebody has passed another, and not too often', () => {
  const parent = new Node();
  const [one, other] = parent.addChild(box(1, 1, { zOrder: 1 }), box(1, 1, { zOrder: 5 })).parent!.children as Node[];
  parent.enableRenderGroup();
  const group = parent.renderGroup!;
  const isCollected = (order: number, ms = 100) => {
    one.zOrder = order;
    clock.step(ms);
    settleOrders();
    const { structureDidChange } = group;
    if (structureDidChange) parent.collectRenderablesSimple(null!, null!, null!);
    group.structureDidChange = false;
    return structureDidChange;
  };
  isCollected(2);
  expect([isCollected(3), isCollected(7), isCollected(6)]).toEqual([false, true, false]);
  expect([isCollected(1, 16), isCollected(2, 16), isCollected(3, 80)]).toEqual([false, false, true]);
  expect(parent.drawingOrder).toEqual([one, other]);
});

test('scripts wake once, follow their node onto the shown tree and off it, and take their timers along', () => {
  const log: string[] = [];
  class Talker extends Script {
    protected override onAwake() {
      log.push('awake');
      clock.loop(10, this, this.talk);
    }
    protected override onEnable() {
      log.push('enable');
    }
    protected override onDisable() {
      log.push('disable');
    }
    private talk() {
      log.push('talk');
    }
  }
  const stage = new Stage();
  const node = box(1, 1);
  node.addScript(Talker);
  stage.addChild(node);
  clock.step(16);
  node.removeSelf();
  stage.addChild(node);
  node.destroy();
  clock.step(50);
  expect(log).toEqual(['awake', 'enable', 'talk', 'disable', 'enable', 'disable']);
  expect(clock.waiting()).toEqual([]);
});

test('what stops to be drawn as a picture below a hidden node is hidden too', () => {
  const stage = new Stage();
  stage.enableRenderGroup();
  const [screen, figure, part] = [box(1, 1), box(1, 1), box(1, 1)];
  stage.addChild(screen);
  screen.addChild(figure);
  figure.addChild(part);
  const isDrawn = () => {
    updateRenderGroupTransforms(stage.renderGroup, true);
    return part.globalDisplayStatus === 7;
  };
  figure.cacheAsTexture(true);
  expect(isDrawn()).toBe(true);
  screen.visible = false;
  isDrawn(); // a frame passes
  figure.cacheAsTexture(false);
  expect(isDrawn()).toBe(false);
  screen.visible = true;
  expect(isDrawn()).toBe(true);
});
