import { Graphics } from 'pixi.js';
import { clock } from '#engine/clock';
import { Image } from '#engine/controls/Image';
import { Node } from '#engine/Node';
import { hasTweens, stopTweens } from '#engine/tween/registry';
import { tween } from '#engine/tween/Tween';
import { AppFacade } from '../AppFacade';
import { NotifyName } from '../names/NotifyName';
import { ScreenAdapter } from '../screen/ScreenAdapter';
import { Color } from '../settings/colors';

/** Covers the whole screen, whatever its size becomes. */
class ScreenCover extends Node {
  constructor() {
    super();
    AppFacade.dsp.on(NotifyName.StageResize, this, this.fit);
    this.fit();
  }

  protected fit() {
    this.size(ScreenAdapter.renderW, ScreenAdapter.renderH);
    this.emit('resize');
  }

  protected override onDestroy() {
    AppFacade.dsp.offCaller(this);
  }
}

/** Takes every tap while it is shown. */
export class BlankMask extends ScreenCover {
  constructor() {
    super();
    this.visible = false;
  }

  show(flag: boolean) {
    this.visible = flag;
  }
}

/** Dims what lies below the top dialog. Click records know it by its names. */
export class BlurMask extends BlankMask {
  private readonly shade = new Graphics();
  /** Below the next dialog: one of both gets dark while the other gets bright, and the ground stays as it is. */
  private readonly lower = new Graphics(this.shade.context);

  constructor() {
    super();
    this.varName = 'blurMask';
    this.varClass = 'BlurMask';
    this.shade.alpha = this.lower.alpha = 0;
    this.addChild(this.shade);
    this.draw();
    this.on('resize', this.draw, this);
  }

  private draw() {
    this.shade.clear().rect(0, 0, this.width, this.height).fill(Color.Black);
  }

  get alphaAbove(): number {
    return this.shade.alpha;
  }

  set alphaAbove(alpha: number) {
    this.shade.alpha = alpha;
  }

  /** How dark both make what lies below them; follows `alphaAbove`. */
  get darkness(): number {
    return 1 - (1 - this.shade.alpha) * (1 - this.lower.alpha);
  }

  set darkness(darkness: number) {
    const light = 1 - this.shade.alpha;
    this.lower.alpha = light > 0 ? Math.max(0, 1 - (1 - darkness) / light) : 0;
  }

  setAlpha(alpha: number) {
    stopTweens(this);
    this.shade.alpha = alpha;
    this.lower.removeFromParent();
    this.lower.alpha = 0;
  }

  get isFading(): boolean {
    return hasTweens(this);
  }

  /** Beside a window that opens or closes. */
  fadeTo(alphaAbove: number, darkness: number, time: number) {
    tween(this, { alphaAbove, darkness }, time, { replace: true, done: () => this.setAlpha(alphaAbove) });
  }

  /** Leaves its darkness where it is, and begins anew elsewhere. */
  handDown() {
    const { darkness } = this;
    this.placeLower(this);
    this.shade.alpha = 0;
    this.lower.alpha = darkness;
  }

  /** From now on the other part of the darkness lies below this node. */
  placeLower(above: Node) {
    const { lower } = this;
    lower.removeFromParent(); // or it would count among those below
    above.parent?.addChildAt(lower, above.parent.getChildIndex(above));
  }

  protected override onDestroy() {
    this.lower.destroy();
    super.onDestroy();
  }
}

/**
 * Blocks the screen while something is awaited, and counts who waits. Its turning icon shows only after a while, so
 * that short waits pass unseen.
 */
export class Loading extends ScreenCover {
  private readonly icon = new Image();
  private count = 0;

  constructor(private readonly iconDelay: number) {
    super();
    this.icon.skin = 'single/other/loading.png';
    Object.assign(this.icon, { anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0, visible: false });
    this.addChild(this.icon);
    this.visible = false;
  }

  show(flag: boolean) {
    if (!flag) {
      this.count--;
      if (this.count <= 0) this.clear();
      return;
    }
    this.count++;
    if (this.visible) return;
    this.visible = true;
    this.icon.visible = false;
    clock.once(this.iconDelay, this, this.showIcon);
  }

  clear() {
    this.count = 0;
    this.visible = false;
    clock.clear(this, this.showIcon);
    stopTweens(this.icon);
  }

  setIcon(skin: string) {
    this.icon.skin = skin;
  }

  private showIcon() {
    this.icon.visible = true;
    this.turn();
  }

  private turn() {
    this.icon.angle = 0;
    tween(this.icon, { angle: 360 }, 1000, { done: () => this.turn() });
  }
}
