import type { Container } from 'pixi.js';
import { Node } from '../Node';
import { Box } from './Box';
import { type Edges, edgesOf } from './edges';

/**
 * The base of HBox and VBox: visible children stand one after another, in child order. They are laid out at once
 * whenever one comes, goes, shows, hides or changes its size, so positions and the box's own size can be read right away.
 */
export abstract class LineBox extends Box {
  private gap = 0;
  private edges: Edges = edgesOf(0);
  private paddingText: string | number = 0;
  private busy = false;
  private reachX = 0;
  private reachY = 0;

  protected abstract readonly vertical: boolean;
  /** Where children stand across the line, from 0 (left or top) to 1. Not a number: where they are. */
  protected abstract readonly share: number;

  get space(): number {
    return this.gap;
  }

  set space(value: number) {
    this.gap = value;
    this.refresh();
  }

  get padding(): string | number {
    return this.paddingText;
  }

  /** Room inside the edges: "4", or "left,top,right,bottom". */
  set padding(value: string | number) {
    this.paddingText = value;
    this.edges = edgesOf(value);
    this.refresh();
  }

  refresh() {
    if (this.busy || this.destroyed) return;
    this.busy = true;
    const { reachX, reachY } = this;
    this.lineUp();
    if ((!this.hasOwnWidth && this.reachX !== reachX) || (!this.hasOwnHeight && this.reachY !== reachY)) this.resized();
    if (!Number.isNaN(this.share)) for (const child of this.children) if (isShown(child)) this.placeAcross(child);
    this.busy = false;
  }

  private lineUp() {
    const { left, top, right, bottom } = this.edges;
    const { vertical, gap } = this;
    const aligned = !Number.isNaN(this.share);
    let along = (vertical ? top : left) - gap;
    let across = 0;
    for (const child of this.children) {
      if (!isShown(child)) continue;
      along += gap;
      if (vertical) child.y = along + child.pivotY * child.scaleY;
      else child.x = along + child.pivotX * child.scaleX;
      along += vertical ? child.displayHeight : child.displayWidth;
      const start = aligned
        ? 0
        : vertical
          ? child.x - child.pivotX * child.scaleX
          : child.y - child.pivotY * child.scaleY;
      across = Math.max(across, start + (vertical ? child.displayWidth : child.displayHeight));
    }
    along = Math.max(along, vertical ? top : left);
    if (aligned) across += vertical ? left : top;
    this.reachX = (vertical ? across : along) + right;
    this.reachY = (vertical ? along : across) + bottom;
  }

  private placeAcross(child: Node) {
    const { left, top, right, bottom } = this.edges;
    if (this.vertical) {
      const room = this.width - left - right - child.displayWidth;
      child.x = left + Math.round(room * this.share) + child.pivotX * child.scaleX;
    } else {
      const room = this.height - top - bottom - child.displayHeight;
      child.y = top + Math.round(room * this.share) + child.pivotY * child.scaleY;
    }
  }

  protected override naturalWidth(): number {
    return this.reachX;
  }

  protected override naturalHeight(): number {
    return this.reachY;
  }

  protected override onResize() {
    super.onResize();
    this.refresh();
  }

  protected override onChildAdded(_child: Node) {
    this.refresh();
  }

  protected override onChildRemoved(_child: Node) {
    this.refresh();
  }

  protected override onChildResized(_child: Node) {
    this.refresh();
  }
}

const isShown = (child: Container): child is Node => child instanceof Node && child.visible;
