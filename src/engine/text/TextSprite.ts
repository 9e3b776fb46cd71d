import { Sprite, Texture } from 'pixi.js';
import type { Node } from '../Node';
import { stage } from '../Stage';
import type { Line } from './flow';
import { fonts } from './fonts';
import { overhang, paintLines } from './paint';
import type { TextNode } from './TextNode';
import { TextPicture } from './TextPicture';
import { textPages } from './textPages';

/** Parts of long texts are painted when they come so near to the screen. */
const foresight = 400;

/** Shows some lines of a text. Their picture is painted no sooner than it can be seen. */
export class TextSprite extends Sprite {
  private picture: TextPicture | null = null;
  private lines: readonly Line[] = [];
  private key = '';
  private edge = 0;
  private lineWidth = 0;
  private lineHeight = 0;

  constructor(readonly owner: TextNode) {
    super(Texture.EMPTY);
    this.roundPixels = true; // letters between two pixels blur
  }

  /**
   * `width` is that of the whole text, in which the lines are aligned; (x, y) is its upper left corner. One part of
   * many has a picture only while it is near the screen.
   */
  show(lines: readonly Line[], width: number, x: number, y: number, isPart: boolean) {
    const top = lines[0].y;
    const last = lines[lines.length - 1];
    this.lines = lines;
    this.edge = overhang(lines);
    this.lineWidth = width;
    this.lineHeight = last.y + last.height - top;
    this.position.set(Math.round(x) - this.edge, Math.round(y + top) - this.edge);
    const key = `${fonts.epoch}|${width}|${lines.map(line => keyOf(line, top)).join('\n')}`;
    if (isPart) parts.add(this);
    else parts.delete(this);
    if (key === this.key && (isPart || this.picture)) return;
    this.key = key;
    if (isPart) this.drop();
    else unpainted.add(this);
  }

  /** The owner has left the stage; it will show the lines again when it comes back. */
  private wait() {
    parts.delete(this);
    this.drop();
    this.key = '';
    this.owner.redraw();
  }

  private paint(resolution: number, together: boolean) {
    const { lines, key, edge, picture } = this;
    // The old one first: a text that changes can then keep its page.
    picture?.release();
    this.picture = TextPicture.take(
      {
        key,
        width: this.lineWidth + edge * 2,
        height: this.lineHeight + edge * 2,
        paint(context) {
          context.translate(edge, edge - lines[0].y);
          paintLines(context, lines);
        },
      },
      resolution,
      together && !picture,
    );
    this.texture = this.picture.texture;
  }

  /** For parts: gets or loses its picture as it comes and goes. */
  private follow() {
    if (!this.owner.active) this.wait();
    else if (!isSeen(this.owner) || !this.isNear()) this.drop();
    else if (!this.picture) unpainted.add(this);
  }

  private isNear(): boolean {
    const start = this.toGlobal({ x: 0, y: 0 }).y;
    const end = this.toGlobal({ x: 0, y: this.lineHeight }).y;
    return Math.max(start, end) > -foresight && Math.min(start, end) < stage.height + foresight;
  }

  private drop() {
    unpainted.delete(this);
    if (!this.picture) return;
    this.texture = Texture.EMPTY;
    this.picture.release();
    this.picture = null;
  }

  /** Paints the texts that have changed and can be seen. Hidden ones stay in the list. */
  static paintAll() {
    const { renderer } = stage;
    if (!renderer) return;
    for (const part of parts) part.follow();
    if (!unpainted.size) return;
    const seen: TextSprite[] = [];
    for (const sprite of unpainted) {
      if (!sprite.owner.active) sprite.wait();
      else if (isSeen(sprite.owner)) seen.push(sprite);
    }
    for (const sprite of seen) {
      unpainted.delete(sprite);
      sprite.paint(renderer.resolution, seen.length > 4);
    }
    textPages.send();
  }

  override destroy() {
    parts.delete(this);
    this.drop();
    super.destroy();
  }
}

const keyOf = ({ runs, baseline }: Line, top: number) =>
  `${baseline - top}|${runs.map(({ piece, text, x }) => ('look' in piece ? `${x}|${piece.look.key}|${text}` : '')).join('\t')}`;

const unpainted = new Set<TextSprite>();
const parts = new Set<TextSprite>();

export function isSeen(node: Node): boolean {
  for (let each: Node['parent'] = node; each; each = each.parent) if (!each.visible) return false;
  return true;
}
