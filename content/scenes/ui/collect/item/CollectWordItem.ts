import { button, colour, goodsCell, goodsSize, label, Piece, panel, picture, text } from '../../../kit';

const scale = 0.7;
const each = Math.round(goodsSize.width * scale);

/** Letters that make a word, and what the word is worth. */
export default () => {
  const letters = new Piece('List', 4 * each - 30, 112, {
    repeatY: 1,
    spaceX: each - goodsSize.width - 8,
    hScrollBarSkin: '',
  });
  return new Piece('View', 664, 138)
    .put(panel('card', 664, 138))
    .put(letters.as('list').add(goodsCell(scale)), { left: 12, top: 20 })
    .put(picture('arrow-right', 30, 41), { left: 378, top: 46 })
    .put(goodsCell(0.8).as('uiItem'), { left: 410, top: 18 })
    .put(label('可兑换: 5', text.caption, { size: 20, fill: colour.good }).as('lblCount'), { right: 26, top: 20 })
    .put(button('兑换', { width: 124 }).as('btnExchange'), { right: 14, top: 52 });
};
