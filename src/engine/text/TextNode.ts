import { clock, Phase } from '../clock';
import { host } from '../host';
import { Node } from '../Node';
import { isTouched, type PointerKind } from '../Pointer';
import { stage } from '../Stage';
import type { Align, Flow, Line } from './flow';
import { fonts } from './fonts';
import type { TextStyle } from './TextLook';
import { TextPicture } from './TextPicture';
import { TextSprite } from './TextSprite';

/** How a text stands in its node. */
export interface BlockStyle {
  align: Align;
  valign: 'top' | 'middle' | 'bottom';
  /** Between two lines. */
  leading: number;
  /** Lines end at the node's own width; without one, only at line breaks. */
  wordWrap: boolean;
}

const plain: TextStyle & BlockStyle = {
  font: '',
  fontSize: 0,
  color: '#000000',
  colors: null,
  bold: false,
  italic: false,
  underline: false,
  stroke: 0,
  strokeColor: '#000000',
  letterSpacing: 0,
  align: 'left',
  valign: 'top',
  leading: 6,
  wordWrap: false,
};

/** Properties that leave the text's size as it is. */
const sizeless = new Set(['color', 'colors', 'underline', 'stroke', 'strokeColor', 'align', 'valign']);

/** Pictures of long texts are cut between lines after this many design pixels. */
const pictureHeight = 800;

/**
 * What Label and HtmlText have in common: a style, lines that are laid out when somebody asks for the size, and sprites that
 * follow before the next frame. Texts stand 2 px above their line's place, in the native shell 2 px to its right.
 */
export abstract class TextNode extends Node {
  declare font: string;
  declare fontSize: number;
  declare color: string;
  declare colors: readonly string[] | null;
  declare bold: boolean;
  declare italic: boolean;
  declare underline: boolean;
  declare stroke: number;
  declare strokeColor: string;
  declare letterSpacing: number;
  declare align: Align;
  declare valign: BlockStyle['valign'];
  declare leading: number;
  declare wordWrap: boolean;

  static {
    for (const name of Object.keys(plain) as (keyof typeof plain)[])
      Object.defineProperty(TextNode.prototype, name, {
        get(this: TextNode) {
          return this.styling[name];
        },
        set(this: TextNode, given: unknown) {
          const value = typeof plain[name] === 'number' ? Number(given) || 0 : given;
          if (value === this.styling[name]) return;
          (this.styling as unknown as Record<string, unknown>)[name] = value;
          this.changed(!sizeless.has(name));
        },
      });
  }

  readonly styling: TextStyle & BlockStyle = { ...plain, fontSize: fonts.size };
  private laid: Flow | null = null;
  private laidEpoch = -1;
  private laidWidth = Number.NaN;
  private laidHeight = Number.NaN;
  private sprites: TextSprite[] = [];
  private arranged = false;

  /** Breaks the text into lines, for the node's present size and style. */
  protected abstract layOut(): Flow;

  protected get flow(): Flow {
    const width = this.hasOwnWidth ? this.width : Number.NaN;
    const height = this.hasOwnHeight ? this.height : Number.NaN;
    const valid = this.laid && this.laidEpoch === fonts.epoch;
    if (valid && Object.is(width, this.laidWidth) && Object.is(height, this.laidHeight)) return this.laid!;
    this.laidEpoch = fonts.epoch;
    this.laidWidth = width;
    this.laidHeight = height;
    return (this.laid = this.layOut());
  }

  protected override naturalWidth(): number {
    return this.textWidth;
  }

  protected override naturalHeight(): number {
    return this.textHeight;
  }

  /** What the text itself measures, in whole pixels. */
  get textWidth(): number {
    return Math.ceil(this.flow.width);
  }

  get textHeight(): number {
    return Math.ceil(this.flow.height);
  }

  /** To be called when the text or its style changed; `size` says whether it may measure something else now. */
  protected changed(size: boolean) {
    this.laid = null;
    if (size && !(this.hasOwnWidth && this.hasOwnHeight)) this.resized();
    else this.redraw();
  }

  /** Only what somebody listens to takes taps: a text must not keep them from what it stands on. */
  override hits(x: number, y: number): boolean {
    return tapKinds.some(kind => this.listenerCount(kind) > 0) && isTouched(this, x, y, touch);
  }

  protected override onResize() {
    this.redraw();
  }

  protected override onGray() {
    this.changed(false);
  }

  protected override onShow() {
    if (this.laid && this.laidEpoch !== fonts.epoch) this.resized();
    else if (!this.arranged) this.redraw();
  }

  /** The drawing lags behind. */
  redraw() {
    this.arranged = false;
    if (this.active) waiting.add(this);
  }

  fontsChanged() {
    this.resized();
  }

  /** Brings the drawing in line with the text. Runs before the frame is drawn. */
  arrange() {
    this.arranged = true;
    const { flow } = this;
    const { x, y } = this.originOf(flow);
    this.drawFlow(flow, x, y);
  }

  /** Where the lines begin in the node. */
  protected originOf({ width, height }: Flow): { x: number; y: number } {
    return { x: (this.width - width) * share[this.align], y: (this.height - height) * share[this.valign] };
  }

  protected drawFlow(flow: Flow, x: number, y: number) {
    if (!stage.renderer) return;
    const parts = flow.width ? cut(flow.lines) : [];
    while (this.sprites.length > parts.length) this.sprites.pop()!.destroy();
    parts.forEach((lines, index) => {
      const sprite = (this.sprites[index] ??= this.addChildAt(new TextSprite(this), index));
      sprite.show(lines, flow.width, x + (host.native ? 2 : 0), y - (host.native ? 0 : 2), parts.length > 1);
    });
  }
}

/** What a finger needs, however small the letters are. */
const touch = 48;
const tapKinds: readonly PointerKind[] = ['click', 'mousedown', 'mouseup', 'doubleclick', 'rightclick'];

const share = { left: 0, center: 0.5, right: 1, top: 0, middle: 0.5, bottom: 1 };

function cut(lines: readonly Line[]): Line[][] {
  const parts: Line[][] = [];
  for (const line of lines) {
    const part = parts.at(-1);
    if (part && line.y + line.height - part[0].y <= pictureHeight) part.push(line);
    else parts.push([line]);
  }
  return parts;
}

/** Shown texts whose drawing lags behind. */
const waiting = new Set<TextNode>();
let resolution = 0;

function drawWaiting() {
  const now = stage.renderer?.resolution ?? 0;
  if (now !== resolution) {
    resolution = now;
    fonts.changed();
    fonts.onChange();
  }
  for (const node of waiting) {
    waiting.delete(node);
    if (node.active) node.arrange();
  }
  TextSprite.paintAll();
}

// In both phases: what changed in the first, and what changed late.
clock.always(Phase.Late, drawWaiting);
clock.always(Phase.Draw, drawWaiting);

fonts.onChange = () => {
  TextPicture.dropSpare();
  tellFontChange(stage);
};

/** Texts off the stage find out when they are shown. */
function tellFontChange(node: Node) {
  (node as { fontsChanged?(): void }).fontsChanged?.();
  for (const child of node.nodes) tellFontChange(child);
}
