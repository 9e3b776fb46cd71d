import { barText, box, button, claimed, label, Piece, panel, progress, rewards, row, text } from '../../../../kit';

/** A load for the ship: the hold fills up along the card's foot. */
export default () =>
  new Piece('View', 664, 178)
    .put(panel('card', 664, 178))
    .put(label('累计获得300点VIP经验', text.name).as('lbVipCount'), { left: 22, top: 14 })
    .put(rewards(4, 0.66).as('listItem'), { left: 14, top: 45 })
    .put(
      row([
        label('进度:', text.caption, { size: 20 }),
        progress(410, 'gold', 0.5, barText('150/300').as('lbSpeed')).as('proSpeed'),
      ]),
      { left: 22, top: 138 },
    )
    .put(box(172, 66).put(button('领取', { width: 160 }).as('btnReward')), { right: 14, top: 56 })
    .put(button('前往充值', { colour: 'blue', width: 172 }).as('btnRecharge'), { right: 14, top: 56 })
    .put(claimed().as('imgGet'), { right: 30, top: 62 });
