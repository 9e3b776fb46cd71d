import { clock } from '#engine/clock';
import { handlersOf } from '#engine/Pointer';
import { Script } from '#engine/Script';
import { stopTweens } from '#engine/tween/registry';
import { tween } from '#engine/tween/Tween';

const pressTime = 100;
const repeatTime = 300;
/** A finger that rests holds the button down for so long. */
const longestPress = 4000;

/** A button gives way under the finger, about its middle, wherever it hangs. */
export class ClickEffectScript extends Script {
  /** Clicks again and again while the finger stays. A click handler that returns false ends it. */
  keepClicking = false;
  isTween = true;
  /** The pressed size as a share of the usual one. */
  param = 0.9;
  private restX = 1;
  private restY = 1;

  protected override onEnable() {
    const { node } = this;
    this.restX = node.scaleX;
    this.restY = node.scaleY;
    this.centre();
    if (!node.width) node.once('loaded', this.centre, this);
    if (!this.isTween) return;
    node.on('mousedown', this.press, this).on('mouseout', this.release, this).on('mouseup', this.release, this);
  }

  /** Turns about the middle from now on, and stays where it is. */
  private centre() {
    const { node } = this;
    if (!node.width) return;
    const left = node.x - node.pivotX * node.scaleX;
    const top = node.y - node.pivotY * node.scaleY;
    if (node.anchorX !== 0.5) node.anchorX = 0.5;
    if (node.anchorY !== 0.5) node.anchorY = 0.5;
    node.position.set(left + node.pivotX * node.scaleX, top + node.pivotY * node.scaleY);
  }

  private press() {
    this.scaleTo(this.param);
    if (this.keepClicking) clock.loop(repeatTime, this, this.clickAgain);
    else clock.once(longestPress, this, this.rest);
  }

  private release() {
    clock.clear(this, this.clickAgain);
    clock.clear(this, this.rest);
    this.rest(); // a short tap ends before the button has begun to move
  }

  private rest() {
    this.scaleTo(1);
  }

  /** By the scale itself: a node's own setters would keep its edge in place, not its middle. */
  private scaleTo(share: number) {
    tween(this.node.scale, { x: this.restX * share, y: this.restY * share }, pressTime, { replace: true });
  }

  private clickAgain() {
    const handlers = handlersOf(this.node, 'click');
    const handler = handlers.length > 1 ? handlers.find(({ context }) => context !== this.node) : handlers[0];
    if (handler?.run.call(handler.context) === false) clock.clear(this, this.clickAgain);
  }

  protected override onDisable() {
    const { node } = this;
    stopTweens(node.scale);
    node.scale.set(this.restX, this.restY);
    node.off('mousedown', this.press, this).off('mouseout', this.release, this).off('mouseup', this.release, this);
    node.off('loaded', this.centre, this);
    clock.clearAll(this);
    this.keepClicking = false;
  }
}
