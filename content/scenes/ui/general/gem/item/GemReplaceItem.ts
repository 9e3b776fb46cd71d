import { button, goodsCell, innerWidth, label, Piece, panel, text } from '../../../../kit';

/** A gem that fits into a slot, or the one that is there. */
export default () => {
  const width = innerWidth();
  return new Piece('View', width, 134)
    .put(panel('row-light', width, 134))
    .put(goodsCell(0.86).as('uiItem'), { left: 8, top: 10 })
    .put(label('3级攻击宝石', text.name).as('lblName'), { left: 138, top: 16 })
    .put(label('评分 100', text.caption).as('lblScore'), { left: 138, top: 54 })
    .put(label('攻击 +120', text.body).as('lblAttr'), { left: 138, top: 84 })
    .put(button('镶嵌', { size: 'small', width: 132 }).as('btnWear'), { right: 16 })
    .put(button('卸下', { size: 'small', colour: 'blue', width: 132 }).as('btnRemove'), { right: 16 });
};
