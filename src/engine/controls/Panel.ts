import type { Container, ContainerChild } from 'pixi.js';
import { clock, Phase } from '../clock';
import type { Node } from '../Node';
import { registerClass } from '../scene/registry';
import type { ScrollBar } from './ScrollBar';
import { Scroller } from './Scroller';

/**
 * A window onto its children, which can be larger than it. The range of the scroll bars follows the children's places
 * and sizes at the end of the frame, or at once by `refresh`. Children are those of the content.
 */
export class Panel extends Scroller {
  private stale = false;
  private stopCulling: (() => void) | null = null;

  constructor() {
    super();
    this.content.onChange = () => this.refreshLater();
  }

  private refreshLater() {
    if (this.stale || this.destroyed) return;
    this.stale = true;
    clock.callLater(this, this.refresh);
  }

  /** Measures the content anew. Children that were only moved need it. */
  refresh() {
    this.stale = false;
    const { width, height, across, down } = this;
    let reachX = 0;
    let reachY = 0;
    for (const child of this.content.nodes) {
      if (!child.visible) continue;
      reachX = Math.max(reachX, child.x - child.pivotX * child.scaleX + child.displayWidth);
      reachY = Math.max(reachY, child.y - child.pivotY * child.scaleY + child.displayHeight);
    }
    setRange(across, width, reachX);
    setRange(down, height, reachY);
    this.onScroll();
  }

  private settle() {
    if (this.stale) this.refresh();
  }

  override get vScrollBar(): ScrollBar | null {
    this.settle();
    return this.down;
  }

  override get hScrollBar(): ScrollBar | null {
    this.settle();
    return this.across;
  }

  /** Brings a point of the content to the upper left corner, as far as the content reaches. */
  scrollTo(x = 0, y = 0) {
    this.settle();
    for (const [bar, value] of [
      [this.across, x],
      [this.down, y],
    ] as const) {
      bar?.stopScroll();
      if (bar) bar.value = value;
    }
  }

  protected override onScroll() {
    this.content.moveTo(this.across?.offset ?? 0, this.down?.offset ?? 0);
  }

  protected override onBars() {
    this.refreshLater();
  }

  protected override onResize() {
    super.onResize();
    this.refreshLater();
  }

  protected override onShow() {
    // Children are also moved by tweens, which tell nobody.
    this.stopCulling = clock.each(Phase.Late, () => this.content.cull());
  }

  protected override onHide() {
    this.stopCulling?.();
    this.content.uncull();
  }

  // ---- children live in the content

  override get nodes(): Node[] {
    return this.content.nodes;
  }

  override getNodeByName(name: string): Node | null {
    return this.content.getNodeByName(name);
  }

  override addChild<U extends ContainerChild[]>(...children: U): U[0] {
    return this.content.addChild(...children);
  }

  override addChildAt<U extends ContainerChild>(child: U, index: number): U {
    return this.content.addChildAt(child, index);
  }

  override removeChild<U extends ContainerChild[]>(...children: U): U[0] {
    return children[0]?.parent === this ? super.removeChild(...children) : this.content.removeChild(...children);
  }

  override removeChildren(begin?: number, end?: number): ContainerChild[] {
    return this.destroyed ? super.removeChildren(begin, end) : this.content.removeChildren(begin, end);
  }

  override getChildAt<U extends ContainerChild>(index: number): U {
    return this.content.getChildAt(index);
  }

  override getChildIndex(child: Container): number {
    return this.content.getChildIndex(child);
  }

  override setChildIndex(child: ContainerChild, index: number) {
    this.content.setChildIndex(child, index);
  }
}

function setRange(bar: ScrollBar | null, view: number, reach: number) {
  if (!bar) return;
  bar.thumbPercent = reach ? view / reach : 1;
  bar.setScroll(0, reach - view, bar.value);
}

registerClass('Panel', Panel);
