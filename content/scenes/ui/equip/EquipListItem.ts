import { button, column, goodsCell, html, innerWidth, label, Piece, panel, row, text } from '../../kit';

/** A piece with all that it gives. */
export default () => {
  const width = innerWidth();
  const soft = (words: string, name: string) => label(words, text.caption, { size: 21 }).as(name);
  return new Piece('View', width, 214)
    .put(panel('row-light', width, 214).as('imgBg'), { top: 0 })
    .put(goodsCell(0.96).as('uiItem'), { left: 4, top: 10 })
    .put(label('见习铁锚兵刃', text.heading, { size: 27 }).as('lblName'), { left: 146, top: 12 })
    .put(row([soft('力量', 'lblType'), soft('30级', 'lblLevel'), soft('评分 100', 'lblScore')], 14), {
      left: 146,
      top: 51,
    })
    .put(label('攻击 +120  生命 +1500', text.body, { size: 22 }).as('lblAttr'), { left: 146, top: 82 })
    .put(html('', text.caption, width - 168, { size: 21, leading: 3 }).as('htmlLuck'), { left: 146, top: 116 })
    .put(
      column(
        [
          label('罗莎', text.name, { size: 21 }).as('lblWearer'),
          button('穿戴', { size: 'small', width: 128 }).as('btn'),
        ],
        6,
      ),
      { right: 14, top: 14 },
    );
};
