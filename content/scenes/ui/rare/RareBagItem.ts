import { countBar, goodsCell, label, Piece, panel, text } from '../../kit';

/** What shards become, and how many of them there are. */
export default () =>
  new Piece('View', 212, 268)
    .put(panel('card', 212, 268))
    .put(goodsCell(1.1).as('uiItem'), { top: 16 })
    .put(label('小霸龙', text.name).as('lblName'), { top: 168 })
    .put(countBar(172), { top: 214 });
