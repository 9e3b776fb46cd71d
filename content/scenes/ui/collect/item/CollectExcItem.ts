import { button, goodsCell, Piece, panel } from '../../../kit';

/** A letter: ask a friend for it, or give one away. */
export default () =>
  new Piece('View', 143, 290)
    .put(panel('card', 143, 286))
    .put(goodsCell(0.94).as('uiItem'), { left: 6, top: 16 })
    .put(button('索要', { size: 'small', width: 122 }).as('btnReq'), { top: 156 })
    .put(button('赠送', { size: 'small', colour: 'blue', width: 122 }).as('btnGive'), { top: 216 });
