/*
 * Draws the words of laid-out lines on a canvas, going over the same runs twice: outlines, then
 * fills. Font and colour are put on the context for each run before its letters and underline are
 * drawn, so the context carries state from one run to the next. Pieces that are pictures are
 * passed over.
 */
import type { Line, Run, Words } from './flow';
import { lettersOf } from './measure';
import type { TextLook } from './TextLook';

/** Letters reach this far beyond their line: outline, tails, leaning tops. */
export function overhang(lines: readonly Line[]): number {
  let reach = 0;
  for (const { runs } of lines)
    for (const { piece } of runs)
      if ('look' in piece) reach = Math.max(reach, piece.look.style.stroke / 2 + piece.look.style.fontSize * 0.25);
  // An outline of 4 on letters of 20 gives 2 + 5, and 1 more: 8 pixels. Without any words it is 1.
  return Math.ceil(reach) + 1;
}

/** Draws the words of some lines. All outlines come first: none may cover a letter beside it. */
export function paintLines(context: CanvasRenderingContext2D, lines: readonly Line[]) {
  context.lineJoin = 'round';
  context.fontKerning = 'none'; // letters are measured one by one
  for (const outline of [true, false])
    for (const line of lines)
      for (const run of line.runs) {
        if ('image' in run.piece || !run.text || (outline && !run.piece.look.style.stroke)) continue;
        paintRun(context, run, run.piece, line.baseline, outline);
      }
}

function paintRun(context: CanvasRenderingContext2D, run: Run, { look }: Words, baseline: number, outline: boolean) {
  const { style } = look;
  context.font = look.cssFont;
  if (outline) {
    context.lineWidth = style.stroke;
    // A canvas ignores a colour it cannot parse, so without this black the outline would keep the
    // colour of an earlier run.
    context.strokeStyle = '#000';
    context.strokeStyle = style.strokeColor;
  } else {
    context.fillStyle = '#000'; // stays if the colour is none
    context.fillStyle = style.colors?.length ? shading(context, style.colors, baseline, style.fontSize) : style.color;
  }
  paintLetters(context, run, look, baseline, outline);
  if (!style.underline) return;
  const thickness = Math.max(1, Math.round(style.fontSize / 14));
  const line = [
    run.x,
    Math.round(baseline + style.fontSize * 0.1),
    run.width - style.letterSpacing,
    thickness,
  ] as const;
  if (outline) context.strokeRect(...line);
  else context.fillRect(...line);
}

function paintLetters(context: CanvasRenderingContext2D, run: Run, look: TextLook, y: number, outline: boolean) {
  const { letterSpacing } = look.style;
  const paint = (text: string, x: number) => (outline ? context.strokeText(text, x, y) : context.fillText(text, x, y));
  // Spaced letters are placed one by one. The spacing is not added here, so the gaps come from
  // `widthOf`.
  if (!letterSpacing) return paint(run.text, run.x);
  let x = run.x;
  for (const letter of lettersOf(run.text)) {
    paint(letter, x);
    x += look.widthOf(letter);
  }
}

function shading(context: CanvasRenderingContext2D, colors: readonly string[], baseline: number, size: number) {
  // With the baseline at 100 and a size of 20, the colours run from 84 down to 102.
  const gradient = context.createLinearGradient(0, baseline - size * 0.8, 0, baseline + size * 0.1);
  colors.forEach((color, index) => {
    try {
      // Three colours stop at 0, 0.5 and 1. A single one stops at 0, where dividing by 0 would
      // give NaN.
      gradient.addColorStop(index / Math.max(1, colors.length - 1), color);
    } catch {
      // no colour: its neighbours fill in
    }
  });
  return gradient;
}
