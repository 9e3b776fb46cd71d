import { box, button, goodsCell, Piece, text } from '../../../kit';
import { chatWidth } from '../item/ChatItem';

const aside = 104;
/** The speaker's face below it is tapped as ever. */
const through = { mouseThrough: true };
const look = { font: text.body.font, fontSize: 22, leading: 4, color: '#434342' };

/** What hangs on a bubble while letters are collected: one in the bubble, and what can be done about it below. */
function half(own: boolean): Piece {
  const side = own ? 'right' : 'x';
  const words = new Piece('HtmlText', 350, 60, look).loose().set({ width: 350, x: 86, y: 10 }).as('html');
  const letter = box(448, 72)
    .add(goodsCell(0.46).as('itemCollect').set({ x: 12, y: 5 }))
    .add(words)
    .set({ [side]: aside, y: 38 });
  const foot = box(430, 56)
    .put(button('索要', { size: 'small', width: 122 }).as('btnReq'), { left: 0, top: 0 })
    .put(button('赠送', { size: 'small', colour: 'blue', width: 122 }).as('btnGive'), { left: 130, top: 0 })
    .put(button('收下', { size: 'small', width: 122 }).as('btnCollect'), { left: 260, top: 0 })
    .as('boxFoot')
    .set({ [side]: aside, y: 118 });
  return new Piece('View', chatWidth, 180, through)
    .as(own ? 'uiRight' : 'uiLeft')
    .add(letter.as('boxCollect'))
    .add(foot);
}

export default () => new Piece('View', chatWidth, 180, through).add(half(false), half(true));
