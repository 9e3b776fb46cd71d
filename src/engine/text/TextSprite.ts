import { Sprite, Texture } from 'pixi.js';
import { stage } from '../Stage';
import type { Line } from './flow';
import { fonts } from './fonts';
import { overhang, paintLines } from './paint';
import { TextPicture } from './TextPicture';

/** Shows some lines of a text. Their picture is painted no sooner than it is seen. */
export class TextSprite extends Sprite {
  private picture: TextPicture | null = null;
  private lines: readonly Line[] = [];
  private textWidth = 0;
  private key = '';
  private painted = true;

  constructor() {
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
    this.painted = false;
  }

  paint() {
    const { renderer } = stage;
    if (this.painted || !renderer) return;
    this.painted = true;
    const { lines } = this;
    const edge = overhang(lines);
    const top = lines[0].y;
    const bottom = lines[lines.length - 1].y + lines[lines.length - 1].height;
    this.picture = TextPicture.take(
      this.key,
      this.textWidth + edge * 2,
      bottom - top + edge * 2,
      renderer.resolution,
      context => {
        context.translate(edge, edge - top);
        paintLines(context, lines);
      },
      this.picture,
    );
    this.texture = this.picture.texture;
  }

  // What was hidden when its text changed is painted when the renderer first comes by.
  override collectRenderablesSimple(...args: Parameters<Sprite['collectRenderablesSimple']>) {
    this.paint();
    super.collectRenderablesSimple(...args);
  }

  override destroy() {
    this.picture?.release();
    this.picture = null;
    super.destroy();
  }
}

const keyOf = (line: Line) =>
  line.runs.map(run => ('look' in run.piece ? `${run.x}|${run.piece.look.key}|${run.text}` : '')).join('\t');
