// Common dialogs: a title, a text, one or two buttons on the wood below. Code sets all words.
import { space, text } from '../../theme/tokens';
import { box, Piece } from './Piece';
import { button, checkLine, picture } from './pieces';
import { dialog } from './window';

/** The game puts the buttons so far from the dialog's edges. */
const buttonEdge = 93;

export interface TipOptions {
  width: number;
  /** What stands on the parchment. */
  content: Piece;
  title?: string;
  /** Captions of the two buttons. */
  buttons?: [cancel: string, confirm: string];
  /** Offers not to ask again. */
  asksOnce?: boolean;
}

/** Somebody asks: he sits on the upper edge of the dialog. */
export const withParrot = (whole: Piece): Piece =>
  whole.put(picture('parrot', 104).set({ mouseEnabled: false }), { left: 40, top: -92 });

export function tipDialog({ width, content, title = '温馨提示', buttons, asksOnce }: TipOptions): Piece {
  const page = asksOnce
    ? box(content.width, content.height)
        .put(content)
        .put(checkLine('本次登陆不再提示').as('cbTips'), { bottom: -space.small })
    : content;
  const whole = dialog({ title, titleWidth: 300, width, rows: [page], buttons: buttons && [box(1, 66)] });
  withParrot(whole);
  if (!buttons) return whole;
  const each = Math.min(230, (width - 2 * buttonEdge - space.large) / 2);
  const place = { bottom: 22 + space.medium };
  return whole.add(
    button(buttons[0], { colour: 'blue', width: each })
      .as('btnCancel')
      .set({ left: buttonEdge, ...place }),
    button(buttons[1], { width: each })
      .as('btnConfirm')
      .set({ right: buttonEdge, ...place }),
  );
}

/** A text with markup that scrolls by the finger, without a bar. */
export const longText = (width: number, height: number): Piece =>
  new Piece('Panel', width, height, { vScrollBarSkin: '' }).as('panel').add(richText(width));

export const richText = (width: number): Piece =>
  new Piece('HtmlText', width, 10, {
    font: text.body.font,
    fontSize: 23,
    color: text.body.fill,
    leading: 10,
  })
    .loose()
    .set({ width })
    .as('htmlContent');
