import { embed, emoji, paint, svg } from '../drawing';

/**
 * One picture of a figure. It is drawn around the point where it hangs on its bone: that point is (0, 0), y grows
 * downwards, lengths are design pixels.
 */
export interface Part {
  /** What the drawing covers, seen from (0, 0). */
  box: [left: number, top: number, width: number, height: number];
  shapes: string;
  /** Gradients, masks and the like. */
  defs?: string;
  /** Fades out like shadow or light, and so needs all degrees of transparency. */
  soft?: boolean;
}

export const paintPart = ({ box: [left, top, width, height], shapes, defs = '' }: Part, fineness?: number) =>
  paint(svg(width, height, `<g transform="translate(${-left} ${-top})">${shapes}</g>`, defs), fineness);

/** An emoji as a shape of a part: its square is centred on (x, y), then turned and mirrored about that point. */
export async function emojiShape(sign: string, size: number, x = 0, y = 0, angle = 0, mirror = false) {
  const picture = embed(await emoji(sign, size), -size / 2, -size / 2, size);
  return `<g transform="translate(${x} ${y}) rotate(${angle}) scale(${mirror ? -1 : 1} 1)">${picture}</g>`;
}

/** The same, of which only what lies inside a path is seen. The path is one in the emoji, a square of 256. */
export async function cutEmoji(sign: string, size: number, path: string, x = 0, y = 0) {
  const name = `cut${path.length}-${size}`;
  return `<clipPath id="${name}"><path d="${path}"/></clipPath><g transform="translate(${x - size / 2} ${y - size / 2}) scale(${size / 256})"><g clip-path="url(#${name})">${await emojiShape(sign, 256, 128, 128)}</g></g>`;
}
