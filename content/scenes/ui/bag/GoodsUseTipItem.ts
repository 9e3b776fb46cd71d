import { chooseCount, goodsCell, label, Piece, panel, tag, text } from '../../kit';

/** One thing that may be chosen, and how many of it. */
export default () =>
  new Piece('View', 560, 150)
    .put(panel('card', 560, 148))
    .put(goodsCell(0.9).as('uiItem'), { left: 8, top: 14 })
    .put(label('不灭火种', text.heading).as('lblName'), { left: 146, top: 18 })
    .put(tag('NEW', 'tag-new').as('imgNew'), { left: 0, top: 4 })
    .put(chooseCount(90), { right: 14, bottom: 18 });
