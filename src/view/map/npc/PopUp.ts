import type { Node } from '#engine/Node';
import { tween } from '#engine/tween/Tween';

const popTime = 150;

/** Lets what floats over somebody grow and shrink. One at a time: what is asked for meanwhile is asked for again. */
export class PopUp {
  private busy: Node | null = null;

  show(node: Node | null, shown: boolean) {
    if (!node || node.destroyed || node.visible === shown || (this.busy && !this.busy.destroyed)) return;
    this.busy = node;
    if (shown) {
      node.scale.set(0);
      node.visible = true;
    }
    const scale = shown ? 1 : 0;
    tween(node, { scaleX: scale, scaleY: scale }, popTime, { done: () => this.end(node, shown) });
  }

  private end(node: Node, shown: boolean) {
    this.busy = null;
    if (!shown) node.visible = false;
  }
}

/** Whether a touch, in stage coordinates, is on it. */
export function isTouched(node: Node | null | undefined, x: number, y: number): boolean {
  if (!node || node.destroyed || !node.visible) return false;
  const at = node.toLocal({ x, y });
  return at.x >= 0 && at.y >= 0 && at.x < node.width && at.y < node.height;
}
