import { Node } from '../Node';
import { Box } from './Box';

/**
 * What a list or panel moves: as large as the control itself, cut off at its edges. Taps between its children fall
 * through to the control.
 */
export class ScrollContent extends Node {
  offsetX = 0;
  offsetY = 0;
  cut = false;

  constructor() {
    super();
    this.mouseThrough = true;
  }

  override get clips(): boolean {
    return this.cut;
  }

  override showsAt(x: number, y: number): boolean {
    return super.showsAt(x - this.offsetX, y - this.offsetY);
  }

  moveTo(offsetX: number, offsetY: number) {
    this.offsetX = offsetX;
    this.offsetY = offsetY;
    this.position.set(-offsetX, -offsetY);
  }

  /** Told when children come, go or change their size. */
  onChange: (() => void) | null = null;

  protected override onChildAdded(_child: Node) {
    this.onChange?.();
  }

  protected override onChildRemoved(child: Node) {
    showAll(child);
    this.onChange?.();
  }

  protected override onChildResized(_child: Node) {
    this.onChange?.();
  }

  /** Does not draw what lies out of view, also in boxes that are longer than it. */
  cull() {
    this.cullIn(this, -this.offsetX, -this.offsetY);
  }

  /** Draws everything again. */
  uncull() {
    for (const child of this.nodes) showAll(child);
  }

  private cullIn(parent: Node, x: number, y: number) {
    for (const child of parent.children) {
      if (!(child instanceof Node) || !child.visible) continue;
      if (child.hasOwnWidth && child.hasOwnHeight) child.culled = !child.rotation && this.isAway(child, x, y);
      else if (child instanceof Box && isPlain(child)) this.cullIn(child, x + child.x, y + child.y);
      else child.culled = false; // only it knows where it draws
    }
  }

  private isAway(child: Node, x: number, y: number): boolean {
    const left = x + child.x - child.pivotX * child.scaleX;
    const top = y + child.y - child.pivotY * child.scaleY;
    if (left > this.width + room || top > this.height + room) return true;
    return left + child.displayWidth < -room || top + child.displayHeight < -room;
  }
}

/** Nodes may draw so far beyond their size. */
const room = 60;

const isPlain = ({ scaleX, scaleY, pivotX, pivotY, rotation }: Node) =>
  scaleX === 1 && scaleY === 1 && !pivotX && !pivotY && !rotation;

function showAll(node: Node) {
  node.culled = false;
  if (node instanceof Box) for (const child of node.nodes) showAll(child);
}
