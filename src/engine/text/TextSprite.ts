import { Sprite, Texture } from 'pixi.js';
import type { Node } from '../Node';
import { stage } from '../Stage';
import type { Line } from './flow';
import { fonts } from './fonts';
import { overhang, paintLines } from './paint';
import type { TextNode } from './TextNode';
import { TextPicture } from './TextPicture';
import { textPages } from './textPages';

/** Shows some lines of a text. Their picture is painted no sooner than it can be seen. */
export class TextSprite extends Sprite {
  private picture: TextPicture | null = null;
  private lines: readonly Line[] = [];
  private textWidth = 0;
  private key = '';

  constructor(readonly owner: TextNode) {
    super(Texture.EMPTY);
    this.roundPixels = true; // letters between two pixels blur
  }

  /** `width` is that of the whole text, in which the lines are aligned; (x, y) is its upper left corner. */
  show(lines: readonly Line[], width: number, x: number, y: number) {
    this.lines = lines;
    this.textWidth = width;
    const edge = overhang(lines);
    this.position.set(Math.round(x) - edge, Math.round(y + lines[0].y) - edge);
    const key = `${fonts.epoch}|${width}|${lines.map(keyOf).join('\n')}`;
    if (key === this.key) return;
    this.key = key;
    unpainted.add(this);
  }

  /** The owner is off the stage; it will show the lines again when it comes back. */
  wait() {
    this.key = '';
    this.owner.redraw();
  }

  paint(resolution: number, together: boolean) {
    const { lines, key, picture } = this;
    const edge = overhang(lines);
    const top = lines[0].y;
    const { y, height } = lines[lines.length - 1];
    // The old one first: a text that changes can then keep its page.
    picture?.release();
    this.picture = TextPicture.take(
      {
        key,
        width: this.textWidth + edge * 2,
        height: y + height - top + edge * 2,
        paint(context) {
          context.translate(edge, edge - top);
          paintLines(context, lines);
        },
      },
      resolution,
      together && !picture,
    );
    this.texture = this.picture.texture;
  }

  override destroy() {
    unpainted.delete(this);
    this.picture?.release();
    this.picture = null;
    super.destroy();
  }
}

const keyOf = (line: Line) =>
  line.runs.map(run => ('look' in run.piece ? `${run.x}|${run.piece.look.key}|${run.text}` : '')).join('\t');

const unpainted = new Set<TextSprite>();

/** Paints the texts that have changed and can be seen. Hidden ones stay in the list. */
export function paintTexts() {
  const { renderer } = stage;
  if (!unpainted.size || !renderer) return;
  const seen: TextSprite[] = [];
  for (const sprite of unpainted) {
    const { active } = sprite.owner;
    if (active && !isSeen(sprite.owner)) continue;
    unpainted.delete(sprite);
    if (active) seen.push(sprite);
    else sprite.wait();
  }
  for (const sprite of seen) sprite.paint(renderer.resolution, seen.length > 4);
  textPages.send();
}

export function isSeen(node: Node): boolean {
  for (let each: Node['parent'] = node; each; each = each.parent) if (!each.visible) return false;
  return true;
}
