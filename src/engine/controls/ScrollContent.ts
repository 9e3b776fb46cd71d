import { Node } from '../Node';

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
    child.culled = false;
    this.onChange?.();
  }

  protected override onChildResized(_child: Node) {
    this.onChange?.();
  }

  /** Children out of view, with some room for what they draw beyond their size, are not drawn. */
  cull() {
    for (const child of this.children) if (child instanceof Node) child.culled = this.isAway(child);
  }

  private isAway(child: Node): boolean {
    if (!child.visible || child.rotation) return false;
    const { displayWidth, displayHeight } = child;
    if (!displayWidth || !displayHeight) return false; // only it knows how far it reaches
    const left = child.x - child.pivotX * child.scaleX - this.offsetX;
    const top = child.y - child.pivotY * child.scaleY - this.offsetY;
    return (
      left > this.width + room || top > this.height + room || left + displayWidth < -room || top + displayHeight < -room
    );
  }
}

const room = 60;
