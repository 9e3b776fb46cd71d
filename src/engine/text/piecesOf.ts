import { pictures } from '../load/pictures';
import type { Figure, Piece } from './flow';
import type { MarkupNode } from './markup';
import { lookOf, type TextStyle } from './TextLook';

/** Makes parsed markup ready to be set in lines. */
export function piecesOf(nodes: readonly MarkupNode[], style: TextStyle, gray: boolean): Piece[] {
  const pieces: Piece[] = [];
  let inLine = false;
  let breaks = false;

  const put = (piece: Piece, own: TextStyle) => {
    if (breaks) pieces.push({ text: '\n', look: lookOf(own, gray) });
    breaks = false;
    pieces.push(piece);
    inLine = !('text' in piece && piece.text.endsWith('\n'));
  };

  const collect = (content: readonly MarkupNode[], outer: TextStyle, link?: string) => {
    for (const { tag, text, style: changes, children, image, link: target } of content) {
      const own = { ...outer, ...changes };
      if (image) put({ ...figureOf(image, own.fontSize), link }, own);
      else if (tag === 'br') put({ text: '\n', look: lookOf(own, gray) }, own);
      else if (!tag) put({ text, look: lookOf(own, gray), link }, own);
      const isBlock = tag === 'p' || tag === 'div';
      if (isBlock) breaks ||= inLine;
      collect(children, own, target ?? link);
      if (isBlock) breaks ||= inLine;
    }
  };

  collect(nodes, style);
  // A line break at the very end ends the last line and begins no other.
  const last = pieces.at(-1);
  if (last && 'text' in last && last.text.endsWith('\n')) last.text = last.text.slice(0, -1);
  return pieces;
}

/** A picture without a size takes its own, and the letters' until that is known. */
function figureOf({ source, width, height }: NonNullable<MarkupNode['image']>, fontSize: number): Figure {
  const picture = width && height ? null : pictures.get(source);
  const ratio = picture ? picture.width / picture.height : 1;
  return {
    image: source,
    width: width || (height ? height * ratio : (picture?.width ?? fontSize)),
    height: height || (width ? width / ratio : (picture?.height ?? fontSize)),
  };
}
