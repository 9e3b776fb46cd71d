import type { Node } from './Node';

/** Where a node hangs on its parent's edges. Made only for nodes that do. */
export class Placement {
  left = Number.NaN;
  right = Number.NaN;
  top = Number.NaN;
  bottom = Number.NaN;
  centerX = Number.NaN;
  centerY = Number.NaN;
  anchorX = Number.NaN;
  anchorY = Number.NaN;
  private busy = false;

  applyAnchor(node: Node) {
    if (!Number.isNaN(this.anchorX)) node.pivot.x = this.anchorX * node.width;
    if (!Number.isNaN(this.anchorY)) node.pivot.y = this.anchorY * node.height;
  }

  apply(node: Node, parent: Node) {
    if (this.busy) return; // stretching changes the node's size, which asks for its place again
    this.busy = true;
    const { left, right, top, bottom, centerX, centerY } = this;
    const pivotX = node.pivotX * node.scaleX;
    const pivotY = node.pivotY * node.scaleY;
    if (!Number.isNaN(centerX)) {
      node.x = Math.round((parent.width - node.displayWidth) / 2) + centerX + pivotX;
    } else if (!Number.isNaN(left)) {
      if (!Number.isNaN(right)) node.width = (parent.width - left - right) / (Math.abs(node.scaleX) || 1);
      node.x = left + node.pivotX * node.scaleX;
    } else if (!Number.isNaN(right)) {
      node.x = parent.width - node.displayWidth - right + pivotX;
    }
    if (!Number.isNaN(centerY)) {
      node.y = Math.round((parent.height - node.displayHeight) / 2) + centerY + pivotY;
    } else if (!Number.isNaN(top)) {
      if (!Number.isNaN(bottom)) node.height = (parent.height - top - bottom) / (Math.abs(node.scaleY) || 1);
      node.y = top + node.pivotY * node.scaleY;
    } else if (!Number.isNaN(bottom)) {
      node.y = parent.height - node.displayHeight - bottom + pivotY;
    }
    this.busy = false;
  }
}
