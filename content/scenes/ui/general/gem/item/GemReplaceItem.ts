import { button, goodsCell, innerWidth, label, Piece, panel, text } from '../../../../kit';

/** A gem that fits into a slot, or the one that is there. */
export default () => {
  const width = innerWidth();
  return new Piece('View', width, 134)
    .put(panel('row-light', width, 134))
    .put(goodsCell(0.94).as('uiItem'), { left: 6, top: 6 })
    .put(label('3级攻击宝石', text.heading, { size: 27 }).as('lblName'), { left: 146, top: 14 })
    .put(label('评分 100', text.caption, { size: 21 }).as('lblScore'), { left: 146, top: 54 })
    .put(label('攻击 +120', text.body, { size: 24 }).as('lblAttr'), { left: 146, top: 84 })
    .put(button('镶嵌', { size: 'small', width: 132 }).as('btnWear'), { right: 16 })
    .put(button('卸下', { size: 'small', colour: 'blue', width: 132 }).as('btnRemove'), { right: 16 });
};
