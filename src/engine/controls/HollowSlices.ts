import { Container, Rectangle, Sprite, Texture } from 'pixi.js';
import type { Slice } from '../load/formats';

/** Start and length in the picture, and on the screen. */
type Span = [from: number, length: number, to: number, shown: number];

const spansOf = (size: number, shown: number, start: number, end: number): Span[] => [
  [0, start, 0, start],
  [start, size - start - end, start, shown - start - end],
  [size - end, end, shown - end, end],
];

/** A sliced picture without its middle: edges and corners alone are drawn, which is little of a large frame. */
export class HollowSlices extends Container {
  private picture: Texture | null = null;
  private slice = '';

  fit(picture: Texture, slice: Slice, width: number, height: number) {
    const [left, top, right, bottom] = slice;
    const columns = spansOf(picture.frame.width, width, left, right);
    const rows = spansOf(picture.frame.height, height, top, bottom);
    const parts = rows.flatMap(row => columns.map(column => [column, row])).filter((_, index) => index !== 4);
    if (picture !== this.picture || slice.join() !== this.slice) {
      this.clear();
      this.picture = picture;
      this.slice = slice.join();
      for (const [column, row] of parts) this.addChild(new Sprite(cut(picture, column, row)));
    }
    parts.forEach(([column, row], index) => {
      const sprite = this.children[index] as Sprite;
      sprite.position.set(column[2], row[2]);
      sprite.setSize(Math.max(0, column[3]), Math.max(0, row[3]));
    });
  }

  private clear() {
    for (const child of this.removeChildren() as Sprite[]) {
      const { texture } = child;
      child.destroy();
      texture.destroy(); // the cut alone; its picture is somebody else's
    }
  }

  override destroy() {
    this.clear();
    super.destroy();
  }
}

const cut = ({ source, frame }: Texture, [x, width]: Span, [y, height]: Span) =>
  new Texture({ source, frame: new Rectangle(frame.x + x, frame.y + y, width, height) });
