import { button, column, goodsCell, html, innerWidth, label, Piece, panel, row, text } from '../../kit';

/** A piece with all that it gives. */
export default () => {
  const width = innerWidth();
  const soft = (words: string, name: string) => label(words, text.caption).as(name);
  return new Piece('View', width, 206)
    .put(panel('row-light', width, 206).as('imgBg'), { top: 0 })
    .put(goodsCell(0.8).as('uiItem'), { left: 8, top: 10 })
    .put(label('见习铁锚兵刃', text.name).as('lblName'), { left: 128, top: 12 })
    .put(row([soft('力量', 'lblType'), soft('30级', 'lblLevel'), soft('评分 100', 'lblScore')], 14), {
      left: 128,
      top: 48,
    })
    .put(label('攻击 +120  生命 +1500', text.body, { size: 19 }).as('lblAttr'), { left: 128, top: 78 })
    .put(html('', text.caption, width - 150, { leading: 3 }).as('htmlLuck'), { left: 128, top: 108 })
    .put(
      column(
        [
          label('罗莎', text.name, { size: 21 }).as('lblWearer'),
          button('穿戴', { size: 'small', width: 120 }).as('btn'),
        ],
        6,
      ),
      { right: 14, top: 14 },
    );
};
