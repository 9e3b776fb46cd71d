import { Node } from '../Node';
import { Label } from '../text/Label';
import { edgesOf } from './edges';
import { Image } from './Image';

/** A caption that is too long becomes smaller, so that this much is free at both sides. */
const beside = 8;

/** The base of controls with a caption and an icon, which stand together in the middle. */
export abstract class Captioned extends Node {
  protected words: Label | null = null;
  private sign: Image | null = null;
  private colors = '#ffffff';
  private strokeColors = '#000000';
  private edges: string | number = 0;
  private arranging = false;

  /** Whether the second colours count, and how far the caption is pressed down. */
  protected abstract readonly isOn: boolean;
  protected abstract readonly sinking: number;

  /** The caption itself, for styles that have no property here. */
  get caption(): Label {
    if (!this.words) {
      this.words = new Label();
      this.words.overflow = 'shrink';
      this.addChild(this.words);
      this.recolor();
    }
    return this.words;
  }

  override get label(): string {
    return this.words?.text ?? '';
  }

  override set label(value: string | number) {
    if (this.words || value) this.caption.text = value;
  }

  get labelSize(): number {
    return this.caption.fontSize;
  }

  set labelSize(value: number) {
    this.caption.fontSize = value;
  }

  get labelFont(): string {
    return this.caption.font;
  }

  set labelFont(value: string) {
    this.caption.font = value;
  }

  get labelBold(): boolean {
    return this.caption.bold;
  }

  set labelBold(value: boolean) {
    this.caption.bold = value;
  }

  get labelStroke(): number {
    return this.caption.stroke;
  }

  set labelStroke(value: number) {
    this.caption.stroke = value;
  }

  /** One colour, or two with a comma: as usual and when selected. */
  get labelColors(): string {
    return this.colors;
  }

  set labelColors(value: string) {
    this.colors = value;
    this.recolor();
  }

  get labelStrokeColor(): string {
    return this.strokeColors;
  }

  /** One colour, or two with a comma. */
  set labelStrokeColor(value: string) {
    this.strokeColors = value;
    this.recolor();
  }

  /** Room around caption and icon: "4", or "left,top,right,bottom". */
  get labelPadding(): string | number {
    return this.edges;
  }

  set labelPadding(value: string | number) {
    this.edges = value;
    this.arrange();
  }

  get icon(): string {
    return this.sign?.skin ?? '';
  }

  /** Stands before the caption. */
  set icon(value: string) {
    if (!value && !this.sign) return;
    if (!this.sign) {
      this.sign = this.addChild(new Image());
      this.sign.mouseEnabled = false;
    }
    this.sign.skin = value;
    this.arrange();
  }

  protected recolor() {
    if (!this.words) return;
    this.words.color = stateOf(this.colors, this.isOn);
    this.words.strokeColor = stateOf(this.strokeColors, this.isOn);
  }

  /** Centres icon and caption, as one. */
  protected arrange() {
    const { words, sign } = this;
    if (this.arranging || (!words && !sign)) return;
    this.arranging = true; // sizes change here that would ask for it again
    const { left, top, right, bottom } = edgesOf(this.edges);
    const [room, height] = [this.width - left - right, this.height - top - bottom];
    const signWidth = sign ? fitIcon(sign, words?.text ? words.fontSize * 1.25 : height) + (words?.text ? 4 : 0) : 0;
    if (words) {
      const longest = room - signWidth - 2 * beside;
      words.width = Number.NaN;
      if (longest > 0 && words.width > longest) words.width = longest;
    }
    const x = left + (room - signWidth - (words?.width ?? 0)) / 2;
    const y = top + this.sinking;
    sign?.position.set(Math.round(x), Math.round(y + (height - sign.height) / 2));
    words?.position.set(Math.round(x + signWidth), Math.round(y + (height - words.height) / 2));
    this.arranging = false;
  }

  /** What the caption needs when nothing else says how large the control is. */
  protected override naturalWidth(): number {
    return this.words?.width ?? 0;
  }

  protected override naturalHeight(): number {
    return this.words?.height ?? 0;
  }

  protected override onResize() {
    this.arrange();
  }

  protected override onChildResized(child: Node) {
    if (!this.arranging && (child === this.words || child === this.sign)) this.arrange();
  }
}

/** Makes an icon as high as its caption, but not larger than it is. Returns its width. */
function fitIcon(icon: Image, height: number): number {
  const { texture } = icon;
  if (!texture) return 0;
  const scale = height > 0 ? Math.min(1, height / texture.height) : 1;
  icon.size(Math.round(texture.width * scale), Math.round(texture.height * scale));
  return icon.width;
}

function stateOf(list: string, selected: boolean): string {
  const [usual, chosen = usual] = list.split(',');
  return selected ? chosen : usual;
}
