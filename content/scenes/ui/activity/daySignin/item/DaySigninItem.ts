import { box, goodsCell, label, Piece, panel, picture, text } from '../../../../kit';

/** A day of the month and its gift. */
export default () =>
  new Piece('View', 128, 168)
    .put(panel('card', 128, 164).as('imgBg'))
    .put(label('第1天', text.name, { size: 20 }).as('labDay'), { top: 8 })
    .put(goodsCell(0.78).as('uiItem'), { left: 9, top: 38 })
    // The frame of light is made for larger cards.
    .put(box(0, 0, { mouseEnabled: false, scaleX: 0.78, scaleY: 0.77 }).as('boxAni'), { left: 64, top: 82 })
    .put(panel('card-disabled', 128, 164).set({ alpha: 0.7, visible: false, mouseEnabled: false }).as('imgMsk'))
    .put(picture('tick', 54).set({ visible: false }).as('imgSelect'), { top: 64 })
    .put(picture('plus', 54).set({ visible: false }).as('imgAgain'), { top: 64 });
