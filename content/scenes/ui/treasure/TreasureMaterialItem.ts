import { button, colour, countBar, goodsCell, label, Piece, panel, rowWidth, text } from '../../kit';

/** A material: how much of it the treasure has got, and what that gives. */
export default () =>
  new Piece('View', rowWidth, 152)
    .put(panel('row-light', rowWidth, 152))
    .put(goodsCell(0.94).as('uiItem'), { left: 8, top: 10 })
    .put(label('老蜂蜡', text.name).as('lblName'), { left: 148, top: 16 })
    .put(label('攻击 +12', text.body, { fill: colour.good }).as('lblAttr'), { left: 148, top: 54 })
    .put(countBar(300), { left: 148, top: 98 })
    .put(button('使用', { width: 146 }).as('btnUse'), { right: 18 })
    .put(label('请提升宝物星级', text.body, { width: 160, align: 'center', fill: colour.inkSoft }).as('lblMax'), {
      right: 12,
    });
