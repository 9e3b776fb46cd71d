/*
 * Shows goods as short-lived icons on the top layer and moves them to a target. Both ways of
 * flying turn stage points into the layer's own coordinates, make up to ten icons per item and
 * start them one after the other. Each icon is destroyed when its flight ends, so nothing is kept
 * between calls. `diffuse` finds a target for every item by itself, while `parabola` needs one
 * from the caller.
 */
import { clock } from '#engine/clock';
import { Image } from '#engine/controls/Image';
import { randomLook } from '#engine/random';
import { linear, strongOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { calculateDistance, type Point } from '#frame/util/geometry';
import { LayerMgr } from '#frame/window/LayerMgr';
import { single } from '#mvc/instances';
import type { ItemVO } from './ItemVO';

const mostCopies = 10;
const burst = { size: 50, reach: 50, time: 300, wait: 50, perPixel: 0.8 };
const thrown = { size: 40, wait: 60, perPixel: 2.2, straight: 50, height: 100 };
/** Of a curve, in frames. */
const curveSteps = 50;

/** Where currencies are counted. */
const purses: Partial<Record<number, Point>> = {
  [EItemRefId.Diamond]: { x: 325, y: 20 },
  [EItemRefId.bDiamond]: { x: 445, y: 20 },
  [EItemRefId.E102]: { x: 565, y: 20 },
  [EItemRefId.Meat]: { x: 325, y: 70 },
  [EItemRefId.Wood]: { x: 445, y: 70 },
  [EItemRefId.Gold]: { x: 565, y: 70 },
};
/** Everything else goes to the captain. */
const captain: Point = { x: 55, y: 55 };

/** Goods that fly over everything else, from one place of the stage to another. */
export class FloatGoodsMgr {
  static get it(): FloatGoodsMgr {
    return single(FloatGoodsMgr);
  }

  /** They burst out of a point, and fly to where they are counted, or to the target of their number. */
  diffuse(items: readonly (ItemVO | null)[], start: Point, targets: readonly (Point | undefined)[] = []) {
    items.forEach((item, index) => {
      if (!item) return;
      // Targets go by the item's place in the list, so a null item still uses up its number.
      const target = toLayer(targets[index] ?? purses[item.refId] ?? captain);
      const from = toLayer(start);
      // Time grows with distance, which keeps the speed even: 500 pixels take 400.
      const flight = calculateDistance(from, target) * burst.perPixel;
      for (let copy = 0; copy < copiesOf(item); copy++) {
        const icon = showIcon(item, burst.size, from);
        // From -50 to 50 on each axis.
        const aside = () => Math.round((2 * randomLook() - 1) * burst.reach);
        // Runs when the burst is over. The third copy (`copy` 2) then waits 100 more, so the icons
        // leave in a row.
        const leave = () =>
          tween(icon, { ...target }, flight, { delay: burst.wait * copy, ease: linear, done: () => icon.destroy() });
        tween(icon, { x: from.x + aside(), y: from.y + aside() }, burst.time, { ease: strongOut, done: leave });
      }
    });
  }

  /** They are thrown one after the other, each to the target of its number. */
  parabola(items: readonly (ItemVO | null)[], start: Point, targets: readonly (Point | undefined)[]) {
    items.forEach((item, index) => {
      const target = targets[index];
      // Without a target the item is left out; there is no purse or captain to fall back on here.
      if (!item || !target) return;
      const [from, to] = [toLayer(start), toLayer(target)];
      for (let copy = 0; copy < copiesOf(item); copy++) {
        const icon = showIcon(item, thrown.size, from);
        // Hidden until its turn comes, or all copies would lie waiting at the start.
        Object.assign(icon, { anchorX: 0.5, anchorY: 0.5, angle: Math.floor(randomLook() * 361), visible: false });
        clock.once(thrown.wait * copy, icon, throwIcon, icon, from, to);
      }
    });
  }
}

/**
 * A count of 25 gives 10 icons; 0 or less gives none.
 */
const copiesOf = ({ count }: ItemVO) => Math.min(mostCopies, Math.max(0, count));
const toLayer = ({ x, y }: Point): Point => {
  const place = LayerMgr.it.topLayer.toLocal({ x, y });
  return { x: place.x, y: place.y };
};

function showIcon(item: ItemVO, size: number, { x, y }: Point): Image {
  const icon = Object.assign(new Image(), { skin: item.getIcon(), mouseEnabled: false });
  icon.size(size, size);
  icon.position.set(x, y);
  return LayerMgr.it.topLayer.addChild(icon);
}

function throwIcon(icon: Image, from: Point, to: Point) {
  icon.visible = true;
  // Only a throw that goes more than 50 pixels sideways follows a curve; a steeper one flies
  // straight with a quarter turn.
  if (Math.abs(to.x - from.x) > thrown.straight) return followCurve(icon, from, to);
  const time = calculateDistance(from, to) * thrown.perPixel;
  tween(icon, { ...to, angle: icon.angle + 90 }, time, { done: () => icon.destroy() });
}

function followCurve(icon: Image, from: Point, to: Point) {
  const isLeft = from.x > to.x;
  // The control point of the curve, 100 above the higher end. From x 500 to x 100 it lies at 500 +
  // 200 - 100 = 600, behind the start, so the icon first swings away from its target.
  const over = {
    x: from.x + (from.x - to.x) / 2 + (isLeft ? -100 : 100),
    y: Math.min(from.y, to.y) - thrown.height,
  };
  let frame = 0;
  const move = () => {
    const share = ++frame / curveSteps;
    const at = (axis: 'x' | 'y') =>
      (1 - share) ** 2 * from[axis] + 2 * share * (1 - share) * over[axis] + share ** 2 * to[axis];
    const x = at('x');
    // Frame 50 gives a share of exactly 1 and still draws the icon on its target; frame 51 removes
    // it.
    if (share > 1 || (isLeft ? x < to.x : x > to.x)) return icon.destroy();
    icon.position.set(x, at('y'));
  };
  clock.frameLoop(1, icon, move);
}
