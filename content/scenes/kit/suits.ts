// Attributes in pairs, under a line that tells whose they are.
import { space, text } from '../../theme/tokens';
import { Piece } from './Piece';
import { label } from './pieces';

/** A line of words, and the room between two lines of attributes. */
export const suitLine = 37;

export function pairs(width: number): Piece {
  const half = Math.floor(width / 2);
  const words = new Piece('View', half, suitLine).put(label('攻击+120', text.body).as('lbl'), { left: 0, top: 5 });
  return new Piece('List', 2 * half, suitLine, { repeatX: 2, spaceY: space.hair }).as('listAttr').add(words);
}
