import { box, button, colour, image, itemIcon, label, Piece, rewards, row, soldOut, text } from '../../../../kit';

/** A pack: what is in it, how often it can be had, and what it costs. */
export default () => {
  const price = row([itemIcon('diamond', 34).as('imgCur'), label('120', text.count, { size: 24 }).as('lbCur')], 2);
  const pay = button('', { width: 176 })
    .as('btnPur')
    .put(label('免费', text.count, { size: 28 }).as('lbFree').set({ mouseEnabled: false }), { top: 14 })
    .put(box(176, 56, { mouseEnabled: false }).as('boxCur').put(price), { top: 0 });
  const count = row(
    [
      label('本周限购:', text.caption, { size: 20 }).as('lbLimitName'),
      label('1/1', text.caption, { size: 20, fill: colour.good }).as('lbLimitNum'),
    ],
    2,
  );
  return new Piece('View', 684, 178)
    .put(image('single/shop/mzlb_02.png', 684, 178).as('imgBg'), { left: 0, top: 0 })
    .put(label('每周见面礼', text.onWood, { size: 25 }).as('lbName'), { left: 24, top: 14 })
    .put(rewards(4, 0.8).as('list'), { left: 14, top: 58 })
    .put(box(176, 26).put(count), { right: 20, top: 62 })
    .put(pay, { right: 20, top: 92 })
    .put(soldOut().as('imgSq'), { right: 38, top: 100 });
};
