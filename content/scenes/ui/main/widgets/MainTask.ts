import { box, colour, goodsCell, html, image, Piece, text } from '../../../kit';

/** It ends where the news roll by. */
const [width, height] = [326, 86];

/** The main task and its reward, on a scroll at the left edge. */
export default () => {
  const words = {
    fontSize: 20,
    color: colour.cream,
    stroke: 5,
    strokeColor: colour.outline,
    wordWrap: true,
    valign: 'middle',
    leading: 3,
  };
  return new Piece('View', width, height)
    .put(image('ui/main/scroll.png', 312, height), { left: 8, top: 0 })
    .put(goodsCell(0.56).as('goods'), { left: 20, top: 8 })
    .put(box(72, 72, { visible: false, mouseThrough: true }).as('img').put(image('', 68).as('imgTips')), {
      left: 24,
      top: 8,
    })
    .put(html('', text.body, 202).as('html').set({ height }).script('view/common/HTMLDivScript', words), {
      left: 104,
      top: 2,
    });
};
