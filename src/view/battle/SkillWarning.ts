import { Graphics } from 'pixi.js';
import { clock } from '#engine/clock';
import { Node } from '#engine/Node';
import { MapFacade } from '#world/facade/MapFacade';

export const lineColor = '#ea3838';
export const lineWidth = 5;
export const fillColor = '#ff0000';
export const fillAlpha = 0.2;

/** Below all who stand on the ground. */
const underFeet = -1;

/**
 * Shows on the ground where a blow will land: an outline that fills up until it does. Then it is gone by itself.
 * Subclasses draw their shape once, at full size around the point from which it grows.
 */
export abstract class SkillWarning extends Node {
  protected readonly outline = this.addChild(new Graphics());
  protected readonly fill = this.addChild(new Graphics());
  private playTime = 0;
  private startTime = 0;

  static createUI<T extends SkillWarning>(this: new () => T): T {
    return new this();
  }

  constructor() {
    super();
    this.mouseEnabled = false;
    this.fill.visible = false;
  }

  /** `trace` writes the shape's path. */
  protected draw(trace: (shape: Graphics) => Graphics): this {
    trace(this.outline.clear()).stroke({ color: lineColor, width: lineWidth });
    trace(this.fill.clear()).fill({ color: fillColor, alpha: fillAlpha });
    return this;
  }

  setPos(x: number, y: number, layer: Node | null = MapFacade.it.objLayer): this {
    this.zOrder = underFeet;
    this.position.set(x, y);
    layer?.addChild(this);
    return this;
  }

  /** In ms. */
  playAni(playTime = 2000, delay = 0): this {
    this.playTime = playTime;
    clock.clear(this, this.grow);
    clock.once(delay, this, this.begin);
    return this;
  }

  private begin() {
    this.startTime = clock.now;
    clock.frameLoop(1, this, this.grow);
  }

  private grow() {
    const share = (clock.now - this.startTime) / this.playTime;
    if (!(share < 1)) {
      this.destroy();
      return;
    }
    this.fill.visible = true;
    this.fillUpTo(share);
  }

  protected fillUpTo(share: number) {
    this.fill.scale.set(share);
  }
}
