import { Script } from '#engine/Script';
import { strongOut } from '#engine/tween/ease';
import { stopTweens } from '#engine/tween/registry';
import { tween } from '#engine/tween/Tween';

const places = ['x', 'y', 'top', 'bottom', 'left', 'right', 'centerX', 'centerY'] as const;
type Place = (typeof places)[number];

/** Lets a node come in from a side, as soon as it is shown. */
export class ViewTweenScript extends Script {
  /** "Down_Top" comes from below, and so on; any other only fades in. */
  tweenType = 'Down_Top';
  startAlpha = 0;
  time = 400;
  private rest = {} as Record<Place, number>;

  protected override onAwake() {
    for (const place of places) this.rest[place] = this.node[place];
    this.flush();
  }

  /** Comes in again. */
  flush() {
    const { node } = this;
    const [place, start] = this.start() ?? [];
    stopTweens(node);
    node.alpha = this.startAlpha;
    const end: Record<string, number> = { alpha: 1 };
    if (place && start !== undefined) {
      end[place] = this.rest[place];
      node[place] = start;
    }
    tween(node, end, this.time, { ease: strongOut });
  }

  private start(): [Place, number] | null {
    const { node, rest } = this;
    const { width, height } = node;
    const parent = node.parent ?? { width: 0, height: 0 };
    const isSet = (place: Place) => !Number.isNaN(rest[place]);
    switch (this.tweenType) {
      case 'Top_Down':
        return [isSet('top') ? 'top' : isSet('centerY') ? 'centerY' : 'y', -height];
      case 'Left_Right':
        return [isSet('left') ? 'left' : isSet('centerX') ? 'centerX' : 'x', -width];
      case 'Down_Top':
        if (isSet('bottom')) return ['bottom', -height];
        if (isSet('centerY')) return ['centerY', 2 * rest.centerY + height];
        return ['y', rest.y + Math.abs(parent.height - rest.y)];
      case 'Right_Left':
        if (isSet('right')) return ['right', -width];
        if (isSet('centerX')) return ['centerX', 2 * rest.centerX + width];
        return ['x', rest.x + Math.abs(parent.width - rest.x)];
      default:
        return null;
    }
  }

  protected override onDestroy() {
    stopTweens(this.node);
  }
}
