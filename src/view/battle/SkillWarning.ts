import { Graphics, GraphicsContext } from 'pixi.js';
import { clock } from '#engine/clock';
import { Node } from '#engine/Node';
import { MapFacade } from '#world/facade/MapFacade';

export const lineColor = '#ea3838';
export const lineWidth = 6;
/** A thin red over grass turns brown, so the zone hides the ground nearly whole. */
const ground = { color: '#ffa08a', alpha: 0.82 };
const filled = { color: '#f8402c', alpha: 0.72 };
const edge = { color: '#ffffff', width: 11, alpha: 0.65, join: 'round' } as const;

interface Drawings {
  outline: GraphicsContext;
  fill: GraphicsContext;
  rim: GraphicsContext;
}

/** A skill strikes again and again, and shapes are dear to make. */
const drawings = new Map<string, Drawings>();

function drawingsOf(shape: string, trace: (context: GraphicsContext) => GraphicsContext): Drawings {
  const known = drawings.get(shape);
  if (known) return known;
  const drawn = {
    outline: trace(new GraphicsContext()).fill(ground),
    fill: trace(new GraphicsContext()).fill(filled),
    rim: trace(trace(new GraphicsContext()).stroke(edge)).stroke({ color: lineColor, width: lineWidth, join: 'round' }),
  };
  drawings.set(shape, drawn);
  return drawn;
}

/** Below all who stand on the ground. */
const underFeet = -1;
/** An edge over people leaves them to be seen. */
const seenThrough = 0.7;
/** One sees it come, ms. */
const appears = 120;

/**
 * Shows on the ground where a blow will land: an outline that fills up until it does. Then it is gone by itself.
 * Subclasses draw their shape once, at full size around the point from which it grows.
 */
export abstract class SkillWarning extends Node {
  protected readonly outline = this.addChild(new Graphics());
  protected readonly fill = this.addChild(new Graphics());
  private readonly rim = this.addChild(new Graphics());
  private raised: Node | null = null;
  private playTime = 0;
  private shownSince = 0;
  private startTime = 0;

  static createUI<T extends SkillWarning>(this: new () => T): T {
    return new this();
  }

  constructor() {
    super();
    this.mouseEnabled = false;
    this.fill.visible = false;
  }

  /** `trace` writes the path of the shape, which `name` and `sizes` tell from all others. */
  protected draw(name: string, sizes: number[], trace: (context: GraphicsContext) => GraphicsContext): this {
    const { outline, fill, rim } = drawingsOf(`${name} ${sizes}`, trace);
    this.outline.context = outline;
    this.fill.context = fill;
    this.rim.context = rim;
    return this;
  }

  setPos(x: number, y: number, layer: Node | null = MapFacade.it.objLayer): this {
    this.zOrder = underFeet;
    this.position.set(x, y);
    layer?.addChild(this);
    return this;
  }

  /** Its edge lies over all who stand there, or in a crowd nobody would see it. */
  overCrowd(layer: Node | null = MapFacade.it.effectLayer): this {
    if (!layer) return this;
    const raised = new Node();
    this.raised = raised;
    Object.assign(raised, { mouseEnabled: false, zOrder: underFeet, angle: this.angle, alpha: 0 });
    raised.position.set(this.x, this.y);
    raised.addChild(this.rim);
    layer.addChild(raised);
    return this;
  }

  protected override onDestroy() {
    if (!this.raised?.destroyed) this.raised?.destroy();
  }

  /** In ms. Until the delay has passed only the outline shows. */
  playAni(playTime = 2000, delay = 0): this {
    this.playTime = playTime;
    this.shownSince = clock.now;
    clock.clear(this, this.grow);
    clock.once(delay, this, this.begin);
    return this;
  }

  private begin() {
    this.startTime = clock.now;
    clock.frameLoop(1, this, this.grow);
  }

  private grow() {
    const elapsed = clock.now - this.startTime;
    const share = elapsed / this.playTime;
    if (!(share < 1)) {
      this.destroy();
      return;
    }
    this.alpha = Math.min(1, (clock.now - this.shownSince) / appears);
    if (this.raised) this.raised.alpha = seenThrough * this.alpha;
    this.fill.visible = true;
    this.fillUpTo(share);
  }

  protected fillUpTo(share: number) {
    this.fill.scale.set(share);
  }
}
