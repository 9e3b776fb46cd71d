import { box, button, fairBoard, itemIcon, label, Piece, panel, rewards, row, soldOut, text } from '../../kit';

/** A pack of gifts: its name, what is in it, how often it can be had, and its price on the button. */
export default () => {
  const price = row(
    [itemIcon('diamond', 34).as('imgItem'), label('120', text.count, { size: 25 }).as('labItemNum')],
    2,
  );
  const limit = row(
    [
      label('活动限购:', text.caption, { size: 20 }).as('txtLimitName'),
      label('3', text.caption, { size: 20 }).as('txtLimit'),
    ],
    2,
  );
  return new Piece('View', 596, 172)
    .put(panel('card', 596, 172))
    .put(fairBoard(230).put(label('海风礼包', text.onWood, { size: 25 }).as('txtName'), { top: 7 }), {
      left: 12,
      top: 10,
    })
    .put(rewards(4, 0.72).as('listGoods'), { left: 12, top: 64 })
    .put(box(160, 28).put(limit), { right: 16, top: 50 })
    .put(button('', { width: 160 }).as('btn'), { right: 16, top: 84 })
    .put(box(160, 56, { mouseEnabled: false }).put(price).as('boxItem'), { right: 16, top: 84 })
    .put(soldOut().as('imgDone'), { right: 26, top: 92 });
};
