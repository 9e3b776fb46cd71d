import { box, fairBoard, goodsCell, label, Piece, panel, picture, text } from '../../../../kit';

/** The box that comes down on one of the days. */
export default () =>
  new Piece('View', 150, 204)
    .put(panel('card', 150, 190), { left: 0, top: 12 })
    .put(goodsCell(0.9).as('uiItem'), { left: 12, top: 52 })
    .put(box(0, 0, { mouseEnabled: false, scaleX: 0.9, scaleY: 0.9 }).as('boxAni'), { left: 75, top: 112 })
    .put(fairBoard(124, 44).put(label('第1天', text.onWood, { size: 21 }).as('labDay'), { top: 6 }), { top: 0 })
    .put(
      box(150, 190, { mouseEnabled: false }).put(picture('seal-green', 66), { right: 2, bottom: 4 }).as('boxSelect'),
      { left: 0, top: 12 },
    );
