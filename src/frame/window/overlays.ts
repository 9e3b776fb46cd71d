import { Graphics } from 'pixi.js';
import { clock } from '#engine/clock';
import { Image } from '#engine/controls/Image';
import { Node } from '#engine/Node';
import { stopTweens } from '#engine/tween/registry';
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

  constructor() {
    super();
    this.varName = 'blurMask';
    this.varClass = 'BlurMask';
    this.shade.alpha = 0;
    this.addChild(this.shade);
    this.draw();
    this.on('resize', this.draw, this);
  }

  private draw() {
    this.shade.clear().rect(0, 0, this.width, this.height).fill(Color.Black);
  }

  setAlpha(alpha: number) {
    stopTweens(this.shade);
    this.shade.alpha = alpha;
  }

  /** Beside a window that closes. */
  fadeTo(alpha: number, time: number) {
    tween(this.shade, { alpha }, time, { replace: true });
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
