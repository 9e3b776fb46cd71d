import { box, button, fairBoard, itemIcon, label, Piece, panel, rewards, row, soldOut, text } from '../../kit';

/** A pack of the fox's: goods, how often, and a price, a film or nothing at all. */
export default () => {
  const cost = row([itemIcon('diamond', 34).as('imgCost'), label('120', text.count, { size: 25 }).as('lblCost')], 2);
  const limit = row(
    [
      label('本日限购:', text.caption, { size: 20 }).as('lblLimitText'),
      label('3', text.caption, { size: 20 }).as('lblLimitNum'),
    ],
    2,
  );
  const vip = row([itemIcon('vip-exp', 32).as('imgVipExp'), label('+60', text.name, { size: 21 }).as('lblVipExp')], 2);
  return new Piece('View', 664, 176)
    .put(panel('card', 664, 176))
    .put(fairBoard(236).put(label('补给礼包', text.onWood, { size: 25 }).as('lblName'), { top: 7 }), {
      left: 12,
      top: 10,
    })
    .put(vip, { left: 258, top: 16 })
    .put(rewards(4, 0.74).as('listGoods'), { left: 14, top: 64 })
    .put(box(190, 28).put(limit), { right: 14, top: 44 })
    .put(button('¥6', { width: 176 }).as('btnBuy'), { right: 20, top: 82 })
    .put(box(176, 56, { mouseEnabled: false }).put(cost), { right: 20, top: 82 })
    .put(button('免费', { width: 176, icon: 'ui/gg/film.png' }).as('btnAd'), { right: 20, top: 82 })
    .put(soldOut().as('imgNone'), { right: 36, top: 90 });
};
