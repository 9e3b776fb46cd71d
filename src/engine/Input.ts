import { clock } from './clock';
import type { Node } from './Node';
import { answering, dispatch, PointerEvent, type PointerKind } from './Pointer';
import { PressShade } from './PressShade';

/** A finger that moved this far means to drag, not to tap; design pixels. */
export const dragDistance = 12;

/** Two taps within this time and distance are meant for the same thing; ms and design pixels. */
const [haste, sameSpot] = [350, 40];

/** Goes along with one press, wherever the pointer is. */
export interface Follower {
  /** The pointer has moved. True takes the press for good: no click follows, and the other followers are let go. */
  follow(x: number, y: number): boolean;
  /** The press has ended, or another follower has taken it. */
  letGo(): void;
  /** It takes the press as soon as the finger moves. */
  readonly waitsForDrag?: boolean;
}

interface Press {
  path: Node[];
  click: boolean;
  followers: Follower[];
  /** Where the pointer was, and where the node under it. */
  x: number;
  y: number;
  place: Point | null;
}

interface Point {
  x: number;
  y: number;
}

/**
 * Brings the pointer to the nodes. Of several fingers only the first counts, unless `multiTouch`. A click goes to the
 * deepest node that was under the pointer both when it went down and when it came up. A node that moves on under a pointer
 * that rests, as the world does when its camera follows a fight, gets it as well.
 */
export class Input {
  multiTouch = false;
  /** While false, nothing reaches any node. */
  enabled = true;
  x = 0;
  y = 0;
  /** What answers the tap that is being delivered. */
  tapped: Node | null = null;
  /** The last press has moved something, and was no tap. */
  endedDrag = false;
  /** Told after a release or cancel has been delivered, with the node under the pointer. */
  afterRelease: ((target: Node | null) => void) | null = null;

  private pressed = new Map<number, Press>();
  private hovered: Node | null = null;
  private lastClick = { node: null as Node | null, time: Number.NEGATIVE_INFINITY, x: 0, y: 0 };
  private isTapSpent = false;

  constructor(private root: Node) {}

  /** The topmost node at a point of the stage that takes taps. */
  nodeAt(x: number, y: number): Node | null {
    return find(this.root, x, y);
  }

  down(x: number, y: number, id = 0, button = 0) {
    this.moveTo(x, y);
    if (!this.enabled || (this.pressed.size && !this.multiTouch && !this.pressed.has(id)) || this.isTooHasty()) return;
    const target = this.nodeAt(x, y);
    if (button === 2) {
      if (target) this.send('rightclick', target, id);
      return;
    }
    const unended = this.pressed.get(id); // its end went unnoticed, as when the window lost the pointer
    this.pressed.set(id, { path: pathOf(target), click: true, followers: [], x, y, place: placeOf(target) });
    for (const follower of unended?.followers ?? []) follower.letGo();
    if (target) this.send('mousedown', target, id);
    if (target) this.shade(target, this.pressed.get(id));
  }

  private shade(target: Node, press?: Press) {
    if (!press?.click) return;
    const mayDrag = press.followers.some(follower => follower.waitsForDrag);
    const shade = PressShade.on(target, this.root, mayDrag);
    if (shade) press.followers.push(shade);
  }

  move(x: number, y: number, id = 0) {
    this.moveTo(x, y);
    if (!this.enabled || (this.pressed.size && !this.pressed.has(id))) return;
    this.lead(this.pressed.get(id));
    const target = this.nodeAt(x, y);
    this.hover(target, id);
    if (target) this.send('mousemove', target, id);
  }

  up(x: number, y: number, id = 0) {
    this.moveTo(x, y);
    const press = this.pressed.get(id);
    if (!press) return;
    this.pressed.delete(id);
    this.endedDrag = !press.click;
    for (const follower of press.followers) follower.letGo();
    if (!this.enabled) return;
    const target = this.nodeAt(x, y);
    if (target) this.send('mouseup', target, id);
    const clicked = press.click && (this.movedOn(press) ?? pathOf(target).find(node => press.path.includes(node)));
    if (clicked && !clicked.destroyed) this.click(clicked, id);
    this.afterRelease?.(target);
  }

  private movedOn({ path: [node], x, y, place }: Press): Node | null {
    const now = node && !node.destroyed && placeOf(node);
    if (!now || !place || Math.hypot(this.x - x, this.y - y) >= dragDistance) return null;
    return this.nodeAt(this.x + now.x - place.x, this.y + now.y - place.y) === node ? node : null;
  }

  cancel(id = 0) {
    const press = this.pressed.get(id);
    if (!press) return;
    this.pressed.delete(id);
    for (const follower of press.followers) follower.letGo();
    if (!this.enabled) return;
    const target = this.nodeAt(this.x, this.y);
    if (target) this.send('cancel', target, id);
    this.afterRelease?.(target);
  }

  wheel(x: number, y: number, delta: number) {
    this.moveTo(x, y);
    const target = this.enabled && this.nodeAt(x, y);
    if (target) dispatch(new PointerEvent('wheel', target, x, y, 0, delta));
  }

  /** To be called while a press is being delivered. Of several followers the first to ask, the innermost, moves first. */
  follow(follower: Follower, id = 0) {
    this.pressed.get(id)?.followers.push(follower);
  }

  private lead(press?: Press) {
    if (!press) return;
    for (const follower of press.followers) {
      if (!follower.follow(this.x, this.y)) continue;
      press.click = false;
      if (press.followers.length === 1) return;
      const others = press.followers.filter(each => each !== follower);
      press.followers = [follower];
      for (const other of others) other.letGo();
      return;
    }
  }

  /** The present press has become a drag: no click will follow it. */
  cancelClick() {
    for (const press of this.pressed.values()) press.click = false;
  }

  /** What answers the present tap goes away with it. A hasty second one must not reach what lies at its place then. */
  spendTap() {
    if (this.tapped) this.isTapSpent = true;
  }

  /** The present tap has only closed something: it also reaches what lies below. */
  passOn(x: number, y: number, id: number) {
    this.isTapSpent = false;
    this.down(x, y, id);
    this.up(x, y, id);
  }

  /** A tap has just closed something: until this ends, another one at its place does not count. */
  get isResting(): boolean {
    return this.isTapSpent && this.sinceTap < haste;
  }

  private isTooHasty(): boolean {
    const { x, y } = this.lastClick;
    return this.isResting && Math.hypot(this.x - x, this.y - y) < sameSpot;
  }

  /** Milliseconds since the last tap that something could hear. */
  get sinceTap(): number {
    return clock.now - this.lastClick.time;
  }

  private click(node: Node, id: number) {
    const again = this.lastClick.node === node && clock.now - this.lastClick.time < haste;
    this.lastClick = { node: again ? null : node, time: clock.now, x: this.x, y: this.y };
    this.isTapSpent = false;
    this.tapped = answering(node);
    try {
      this.send('click', node, id);
    } finally {
      this.tapped = null;
    }
    if (again && !node.destroyed) this.send('doubleclick', node, id);
  }

  private hover(target: Node | null, id: number) {
    if (target === this.hovered) return;
    const before = this.hovered;
    this.hovered = target;
    if (before && !before.destroyed) this.send('mouseout', before, id);
    if (target) this.send('mouseover', target, id);
  }

  private moveTo(x: number, y: number) {
    this.x = x;
    this.y = y;
  }

  private send(type: PointerKind, target: Node, id: number) {
    dispatch(new PointerEvent(type, target, this.x, this.y, id));
  }
}

const placeOf = (node: Node | null): Point | null => node?.toGlobal({ x: 0, y: 0 }) ?? null;

function pathOf(node: Node | null): Node[] {
  const path: Node[] = [];
  for (let each = node; each; each = each.parent as Node | null) path.push(each);
  return path;
}

/** Depth first, the last drawn first. Coordinates are those of the node's parent. */
function find(node: Node, parentX: number, parentY: number): Node | null {
  if (!node.visible || !node.mouseEnabled) return null;
  node.updateLocalTransform();
  const { a, b, c, d, tx, ty } = node.localTransform;
  const area = a * d - b * c;
  if (!area) return null;
  const x = (d * (parentX - tx) - c * (parentY - ty)) / area;
  const y = (a * (parentY - ty) - b * (parentX - tx)) / area;
  if (node.clips && !node.showsAt(x, y)) return null;
  const children = node.drawingOrder;
  for (let index = children.length - 1; index >= 0; index--) {
    const child = children[index];
    if (!('mouseThrough' in child)) continue; // a drawing of pixi's
    const found = find(child as Node, x, y);
    if (found) return found;
  }
  return node.hits(x, y) ? node : null;
}
