import { clock } from './clock';
import type { Follower } from './Input';
import type { Node } from './Node';
import { answering } from './Pointer';

/** Something larger than this share of the stage is a ground on which one taps, not a thing to press. */
const largest = 0.25;
/** So long nobody knows yet whether a finger on a list is going to drag it, ms. */
const doubt = 70;

export const isThing = ({ width, height }: Node, ground: Node) =>
  width * height <= ground.width * ground.height * largest;

/** Three quarters of a colour. */
const darker = (color: number) => color - ((color >> 2) & 0x3f3f3f);

/** Darkens the thing under a finger as long as its tap would count, so that every press is answered at once. */
export class PressShade implements Follower {
  private isDark = false;
  private color = 0xffffff;

  private constructor(private readonly node: Node) {}

  /** What a press on a node is to be answered by; null if nobody waits for a tap there. */
  static on(target: Node, ground: Node, mayDrag: boolean): PressShade | null {
    const node = answering(target);
    if (!node || node.destroyed || !isThing(node, ground)) return null;
    const shade = new PressShade(node);
    if (mayDrag) clock.once(doubt, shade, shade.darken, true);
    else shade.darken(true);
    return shade;
  }

  private darken(dark: boolean) {
    clock.clear(this, this.darken);
    if (dark === this.isDark || this.node.destroyed) return;
    this.isDark = dark;
    if (dark) this.color = this.node.tint;
    this.node.tint = dark ? darker(this.color) : this.color;
  }

  follow(x: number, y: number): boolean {
    if (this.isDark && !this.node.destroyed) {
      const point = this.node.toLocal({ x, y });
      const isOver = point.x >= 0 && point.y >= 0 && point.x < this.node.width && point.y < this.node.height;
      if (!isOver) this.darken(false);
    }
    return false;
  }

  letGo() {
    this.darken(false);
  }
}
