import { box, button, goodsCell, itemIcon, label, Piece, panel, row, soldOut, text } from '../../kit';

/** Something to be had for points, on its card: its number, how often, how much, or what opens it. */
export default () => {
  const price = row([itemIcon('token-festival', 32).as('imgCost'), label('120', text.count).as('txtCost')], 2);
  const limit = row(
    [
      label('活动限购:', text.caption, { size: 20 }).as('txtLimitWord'),
      label('3/3', text.caption, { size: 20, fill: '#2c8a1c' }).as('txtLimit'),
    ],
    2,
  );
  return new Piece('View', 194, 274)
    .put(panel('card', 194, 268))
    .put(label('不迷路罗盘', text.name, { size: 22 }).as('txtName'), { top: 14 })
    .put(goodsCell(0.94).as('goods'), { left: 31, top: 46 })
    .put(box(180, 26).put(limit), { top: 172 })
    .put(button('', { size: 'small', width: 162 }).as('btnBuy'), { top: 202 })
    .put(box(162, 44, { mouseEnabled: false }).put(price).as('boxPrice'), { top: 202 })
    .put(soldOut().as('imgNone'), { left: 27, top: 206 })
    .put(label('本次得300分解锁', text.name, { size: 20, fill: '#94663a' }).as('lblLock'), { top: 214 });
};
