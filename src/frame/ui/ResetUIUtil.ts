import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { stopTweens } from '#engine/tween/registry';

const unset = Number.NaN;
/** In this order: edges let go before the place is set. */
const defaults = {
  top: unset,
  bottom: unset,
  left: unset,
  right: unset,
  centerX: unset,
  centerY: unset,
  anchorX: unset,
  anchorY: unset,
  name: '',
  alpha: 1,
  scaleX: 1,
  scaleY: 1,
  pivotX: 0,
  pivotY: 0,
  angle: 0,
  gray: false,
  visible: true,
  disabled: false,
  mouseEnabled: true,
  varName: '',
  x: 0,
  y: 0,
} satisfies Partial<Node>;

/** Makes a used node fit to be used again. */
export class ResetUIUtil {
  static reset(node: Node): typeof ResetUIUtil {
    const fields = node as unknown as Record<string, unknown>;
    for (const [name, value] of Object.entries(defaults)) if (!Object.is(fields[name], value)) fields[name] = value;
    return ResetUIUtil;
  }

  static clear(node: Node): typeof ResetUIUtil {
    node.removeSelf();
    return ResetUIUtil.offEvents(node);
  }

  static offEvents(node: Node): typeof ResetUIUtil {
    node.offAll();
    clock.clearAll(node);
    stopTweens(node);
    (node as { removeEvent?(): void }).removeEvent?.();
    return ResetUIUtil;
  }
}
