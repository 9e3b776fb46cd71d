import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { type Ease, strongOut } from '#engine/tween/ease';
import { stopTweens } from '#engine/tween/registry';
import { tween } from '#engine/tween/Tween';

/** What a list must tell to fade in. */
interface Cells {
  cells: readonly Node[];
  destroyed?: boolean;
  repeatX: number;
  spaceX: number;
  cutFor?(ms: number): void;
  restOf?(slot: number): number;
}

/** In ms, and by how much each row is later than the one above it. */
const [slideTime, rowTime] = [500, 50];

/** Short movements that many screens share. Times in ms. */
export class TweenUtil {
  /** Cells slide in from the right, each row a little later than the one above it. */
  static listFadeIn(_owner: object, list: Cells) {
    list.cutFor?.(slideTime + rowTime * Math.ceil(list.cells.length / list.repeatX));
    TweenUtil.slideCells(list, 0);
    // On a tall screen the window is still growing, and has more rows when it is drawn.
    clock.callLater(list, TweenUtil.slideCells, list, list.cells.length);
  }

  private static slideCells(list: Cells, first: number) {
    if (list.destroyed) return;
    list.cells.forEach((cell, index) => {
      if (index < first) return;
      const [column, row] = [index % list.repeatX, Math.floor(index / list.repeatX)];
      // A list that runs sideways has more cells than columns.
      const x = list.restOf?.(index) ?? (cell.width + list.spaceX) * column;
      TweenUtil.slideIn(cell, x + cell.width, x, slideTime + rowTime * row);
    });
  }

  /** Children slide in from the right, one after another. */
  static showTweenPanel(container: Node) {
    container.nodes.forEach((child, index) => {
      TweenUtil.slideIn(child, child.width, 0, 400 + 100 * index);
    });
  }

  private static slideIn(node: Node, from: number, to: number, ms: number) {
    node.x = from;
    node.alpha = 0;
    tween(node, { x: to, alpha: 1 }, ms, { ease: strongOut, replace: true });
  }

  /** On the next frame, since the cells are filled by then. The owner's end, or `clearListFadeIn`, calls it off. */
  static listFadeIn3(owner: object, container: Node) {
    clock.once(0, owner, fadeChildren, container);
  }

  static clearListFadeIn(owner: object) {
    stopTweens(owner);
    clock.clearAll(owner);
  }

  static rightRelativeTween(node: Node | null, right: number, duration = 100) {
    if (node && !node.destroyed) tween(node, { right }, duration);
  }

  static bottomRelativeTween(node: Node | null, bottom: number, duration = 100) {
    if (node && !node.destroyed) tween(node, { bottom }, duration);
  }

  static topRelativeTween(node: Node | null, top: number) {
    if (node && !node.destroyed) tween(node, { top }, 100);
  }

  /** Grows from nothing; of several calls within the delay the last one counts. */
  static showTweenScalex(node: Node, scale = 1, duration = 100, done?: () => void, delay = 0, ease?: Ease) {
    const grow = () => {
      if (node.destroyed) return;
      node.visible = true;
      node.scale.set(0);
      tween(node, { scaleX: scale, scaleY: scale }, duration, { ease, done });
    };
    const waiting = growing.get(node);
    if (waiting) clock.clear(node, waiting);
    growing.set(node, grow);
    clock.once(delay, node, grow);
  }
}

const growing = new WeakMap<Node, () => void>();

function fadeChildren(container: Node) {
  container.nodes.forEach((child, index) => {
    child.alpha = 0;
    tween(child, { alpha: 1 }, 300 + 100 * index);
  });
}
