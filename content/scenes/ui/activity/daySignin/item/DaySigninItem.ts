import { box, goodsCell, label, Piece, panel, picture, text } from '../../../../kit';

export const signDay = { width: 160, height: 190 };
const { width, height } = signDay;
const card = height - 4;

/** A day of the month and its gift. */
export default () =>
  new Piece('View', width, height)
    .put(panel('card', width, card).as('imgBg'), { top: 0 })
    .put(label('第1天', text.name, { size: 24 }).as('labDay'), { top: 8 })
    .put(goodsCell().as('uiItem'), { left: 10, top: 42 })
    .put(box(0, 0, { mouseEnabled: false, scaleX: 0.97, scaleY: 0.87 }).as('boxAni'), {
      left: width / 2,
      top: card / 2,
    })
    .put(panel('card-disabled', width, card).set({ alpha: 0.7, visible: false, mouseEnabled: false }).as('imgMsk'), {
      top: 0,
    })
    .put(picture('tick', 68).set({ visible: false }).as('imgSelect'), { top: 70 })
    .put(picture('plus', 68).set({ visible: false }).as('imgAgain'), { top: 70 });
