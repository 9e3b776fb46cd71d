/*
 * Turns presses, moves and wheel turns into calls on up to two scroll bars, fetched anew for each
 * event so that bars may come and go. A press only registers with the stage's input. Moves then
 * arrive in `follow`, which holds the bars once a drag is meant and pulls them afterwards; `letGo`
 * releases them.
 */
import { dragDistance, type Follower } from '../Input';
import type { Node } from '../Node';
import type { PointerEvent } from '../Pointer';
import { stage } from '../Stage';
import type { ScrollBar } from './ScrollBar';

/**
 * Lets the finger and the wheel move a node's content by way of its scroll bars. Of scrolling nodes inside each other
 * the innermost that can move in the finger's direction takes the drag.
 */
export class Scrolling implements Follower {
  readonly waitsForDrag = true;
  touch = true;
  wheel = true;
  private x = 0;
  private y = 0;
  private scale = 1;
  private dragging = false;

  constructor(
    private readonly node: Node,
    private readonly across: () => ScrollBar | null,
    private readonly down: () => ScrollBar | null,
  ) {}

  hear(event: PointerEvent) {
    if (event.type === 'mousedown' && this.touch) this.press(event);
    else if (event.type === 'wheel' && this.wheel && this.turn(event.delta)) event.stopPropagation();
  }

  private press({ stageX, stageY, pointerId }: PointerEvent) {
    const bars = [this.across(), this.down()].filter(bar => bar?.canScroll);
    if (!bars.length) return;
    if (bars.some(bar => bar!.isRolling)) {
      for (const bar of bars) bar!.stopScroll();
      stage.input.cancelClick(); // this tap only stops the motion
    }
    this.x = stageX;
    this.y = stageY;
    // The length of the node's x axis on the stage, also when rotated. At scale 2, a finger's 20
    // pixels pull the content by 10. A length of 0 becomes 1, as it divides later.
    const { a, b } = this.node.worldTransform;
    this.scale = Math.hypot(a, b) || 1;
    stage.input.follow(this, pointerId);
  }

  follow(x: number, y: number): boolean {
    if (this.node.destroyed) return false;
    const across = usable(this.across());
    const down = usable(this.down());
    const byX = x - this.x;
    const byY = y - this.y;
    if (!this.dragging) {
      const wide = Math.abs(byX);
      const high = Math.abs(byY);
      // With one bar the finger must go mainly its way: 30 across and 20 down does not drag a
      // vertical one. With two, either way will do.
      const meant =
        (across && wide > dragDistance && (down || wide >= high)) ||
        (down && high > dragDistance && (across || high >= wide));
      // The start point stays, so slow moves add up to the drag distance.
      if (!meant) return false;
      this.dragging = true;
      across?.hold();
      down?.hold();
    } else {
      across?.pull(-byX / this.scale);
      down?.pull(-byY / this.scale);
    }
    this.x = x;
    this.y = y;
    return true;
  }

  letGo() {
    if (!this.dragging) return;
    this.dragging = false;
    if (this.node.destroyed) return;
    this.across()?.release();
    this.down()?.release();
  }

  private turn(delta: number): boolean {
    // The vertical bar goes first. False at an end leaves the event to outer nodes.
    const bar = usable(this.down()) ?? usable(this.across());
    if (!bar) return false;
    const before = bar.value;
    bar.stopScroll();
    bar.value += Math.sign(delta) * Math.max(Math.abs(delta), bar.scrollSize);
    return bar.value !== before;
  }
}

const usable = (bar: ScrollBar | null) => (bar?.canScroll ? bar : null);
