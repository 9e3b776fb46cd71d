import type { Node } from './Node';

export type PointerKind =
  | 'mousedown'
  | 'mouseup'
  | 'mousemove'
  | 'mouseover'
  | 'mouseout'
  | 'click'
  | 'doubleclick'
  | 'rightclick'
  | 'wheel'
  | 'cancel';

/** What a node's handlers get. It rises from the node under the pointer to the stage until somebody stops it. */
export class PointerEvent {
  currentTarget: Node;
  stopped = false;

  constructor(
    readonly type: PointerKind,
    readonly target: Node,
    readonly stageX: number,
    readonly stageY: number,
    readonly pointerId = 0,
    /** Of a wheel, in design pixels. */
    readonly delta = 0,
  ) {
    this.currentTarget = target;
  }

  stopPropagation() {
    this.stopped = true;
  }
}

/**
 * Sends an event to a node and on to its parents, or, with `bubbles` false, to that node alone. At each of them the
 * control itself comes before its handlers.
 */
export function dispatch(event: PointerEvent, bubbles = true) {
  for (let node: Node | null = event.target; node && !event.stopped; node = node.parent as Node | null) {
    event.currentTarget = node;
    node.onPointer(event);
    if (node.listenerCount(event.type)) node.emit(event.type, event);
    if (!bubbles) return;
  }
}

/** The handlers of a node with what they are bound to, in calling order. */
export function handlersOf(node: Node, type: string): { run: (...args: unknown[]) => unknown; context: unknown }[] {
  const events = (node as unknown as { _events: Record<string, Listener | Listener[] | undefined> })._events;
  const found = events[type];
  const listeners = found ? (Array.isArray(found) ? found : [found]) : [];
  return listeners.map(({ fn, context }) => ({ run: fn, context }));
}

/** Whoever listens to more nodes than he has an answer for says so. */
export interface PartlyDeaf {
  readonly hearsTaps: boolean;
}

/** Somebody waits for this at the node. */
export const isHeard = (node: Node, type: PointerKind): boolean =>
  node.listenerCount(type) > 0 &&
  handlersOf(node, type).some(({ context }) => (context as Partial<PartlyDeaf> | null)?.hearsTaps !== false);

/** Whether a point, in the node's own coordinates, lies on it, or so near that a finger means it: `least` is what that needs. */
export function isTouched({ width, height }: Node, x: number, y: number, least: number): boolean {
  const besideX = Math.max(0, least - width) / 2;
  const besideY = Math.max(0, least - height) / 2;
  return x >= -besideX && y >= -besideY && x < width + besideX && y < height + besideY;
}

/** What answers a tap on a node: it or something around it, such as the button to which a picture belongs. */
export function answering(target: Node | null): Node | null {
  for (let node = target; node; node = node.parent as Node | null)
    if (node.answersTaps || isHeard(node, 'click')) return node;
  return null;
}

interface Listener {
  fn: (...args: unknown[]) => unknown;
  context: unknown;
}
