import { isWide, lettersOf } from './measure';
import type { TextLook } from './TextLook';

export type Align = 'left' | 'center' | 'right';

/** What a text is made of: words in one look, and pictures between them. Line breaks are "\n" inside the words. */
export interface Words {
  text: string;
  look: TextLook;
  link?: string;
}

export interface Figure {
  image: string;
  width: number;
  height: number;
  link?: string;
}

export type Piece = Words | Figure;

/** Part of a piece on one line. */
export interface Run {
  piece: Piece;
  text: string;
  x: number;
  width: number;
}

export interface Line {
  runs: Run[];
  y: number;
  width: number;
  height: number;
  /** Where the letters stand. */
  baseline: number;
}

/** A text set in lines. A line is as high as its largest letters, or its highest picture. */
export interface Flow {
  lines: Line[];
  width: number;
  height: number;
}

/** Of the font size, from the top of a line to where its letters stand. */
const rise = 0.92;

const closing = /^[，。！？、；：）》」』】〉〕”’…—～·％,.!?:;)\]}%]/;
const opening = /[（《「『【〈〔“‘([{]$/;

/** Whether a line may end between two letters. */
function mayBreak(before: string, after: string): boolean {
  if (after === ' ' || closing.test(after) || opening.test(before)) return false;
  return before === ' ' || before === '-' || isWide(before) || isWide(after);
}

/** What is put on a line as a whole. */
interface Atom {
  piece: Piece;
  text: string;
  width: number;
}

/** Sets pieces in lines of at most `room` pixels; with Infinity, lines end at line breaks only. */
export function flowPieces(pieces: readonly Piece[], room: number, leading: number, align: Align): Flow {
  const lines: Line[] = [];
  let atoms: Atom[] = [];
  let width = 0;
  let breakAt = 0;
  let last: Piece | undefined;

  const endLine = (piece: Piece | undefined) => {
    const above = lines.at(-1);
    lines.push(lineOf(atoms, piece, above ? above.y + above.height + leading : 0));
    atoms = [];
    width = breakAt = 0;
  };

  const add = (atom: Atom) => {
    if (room !== Number.POSITIVE_INFINITY && atoms.length) {
      if (mayBreak(atoms[atoms.length - 1].text, atom.text)) breakAt = atoms.length;
      if (width + atom.width - spacingOf(atom.piece) > room && atom.text !== ' ') {
        const rest = atoms.splice(breakAt || atoms.length);
        while (atoms.at(-1)?.text === ' ') atoms.pop();
        endLine(atom.piece);
        for (const each of rest) add(each);
      }
    }
    atoms.push(atom);
    width += atom.width;
  };

  for (const piece of pieces) {
    last = piece;
    if ('image' in piece) add({ piece, text: '\ufffc', width: piece.width });
    else
      piece.text.split('\n').forEach((text, index) => {
        if (index) endLine(piece);
        if (room !== Number.POSITIVE_INFINITY)
          for (const letter of lettersOf(text)) add({ piece, text: letter, width: piece.look.widthOf(letter) });
        else if (text) add({ piece, text, width: piece.look.measure(text) });
      });
  }
  if (last) endLine(last);
  return alignLines(lines, align);
}

const spacingOf = (piece: Piece) => ('image' in piece ? 0 : piece.look.style.letterSpacing);

function lineOf(atoms: readonly Atom[], piece: Piece | undefined, y: number): Line {
  const runs: Run[] = [];
  let x = 0;
  let letters = 0;
  let height = 0;
  for (const atom of atoms.length ? atoms : [{ piece: piece!, text: '', width: 0 }]) {
    const run = runs.at(-1);
    if (run?.piece === atom.piece) {
      run.text += atom.text;
      run.width += atom.width;
    } else runs.push({ piece: atom.piece, text: atom.text, x, width: atom.width });
    x += atom.width;
    if ('image' in atom.piece) height = Math.max(height, atom.piece.height);
    else letters = Math.max(letters, atom.piece.look.style.fontSize);
  }
  height = Math.max(height, letters);
  const width = Math.max(0, x - spacingOf(runs.at(-1)!.piece));
  return { runs, y, width, height, baseline: y + (height - letters) / 2 + letters * rise };
}

function alignLines(lines: Line[], align: Align): Flow {
  const width = lines.reduce((widest, line) => Math.max(widest, line.width), 0);
  if (align !== 'left')
    for (const line of lines) {
      const shift = (width - line.width) * (align === 'center' ? 0.5 : 1);
      if (shift) for (const run of line.runs) run.x += shift;
    }
  const last = lines.at(-1);
  return { lines, width, height: last ? last.y + last.height : 0 };
}
