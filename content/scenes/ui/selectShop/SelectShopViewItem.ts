import { button, fairBoard, goodsCell, goodsSize, label, Piece, panel, text } from '../../kit';

/** One line of places; each further line makes the row higher by as much as the list. */
const height = 210;

/** A chest: what is in it for sure, and the places that the buyer fills. */
export default () => {
  const places = new Piece('List', 392, goodsSize.height, {
    repeatX: 3,
    spaceX: -14,
    spaceY: 127 - goodsSize.height,
  }).as('listReward');
  return new Piece('View', 680, height)
    .put(panel('card', 680, height - 8).set({ height: undefined, top: 0, bottom: 8 }), { left: 0, top: 0 })
    .put(fairBoard(300).put(label('白银自选宝箱(1/1)', text.onWood, { size: 25 }).as('lbName'), { top: 7 }), {
      left: 14,
      top: 10,
    })
    .put(goodsCell(0.9).as('vReward'), { left: 4, top: 66 })
    .put(label('+', text.heading, { size: 38 }), { left: 132, top: 96 })
    .put(places.add(goodsCell()), { left: 152, top: 58 })
    .put(button('¥30', { width: 128 }).as('btnBuy'), { right: 10, top: 88 });
};
