import { box, goodsCell, image, label, Piece, text } from '../../../kit';

/** One of the lots, and how its sale stands. */
export default () =>
  new Piece('View', 112, 112)
    .put(goodsCell(0.64).as('uiItem'), { left: 11, top: 4 })
    .put(image('ui/itemBox/veil.png', 78).set({ visible: false, mouseEnabled: false }).as('imgMask'), {
      left: 17,
      top: 7,
    })
    .put(box(130, 28, { mouseEnabled: false }).put(label('进行中', text.count, { size: 20 }).as('lbStatus')), {
      left: -9,
      top: 84,
    });
