import { barText, button, claimed, label, Piece, panel, progress, rewards, row, text } from '../../../../kit';

/** A step of the day: how much is needed, and its gift. */
export default () =>
  new Piece('View', 664, 148)
    .put(panel('card', 664, 148))
    .put(label('今日获得60点VIP经验', text.name).as('lbVipCount'), { left: 22, top: 14 })
    .put(
      row([
        label('进度:', text.caption, { size: 20 }),
        progress(190, 'green', 0.5, barText('30/60').as('lbSpeed')).as('proSpeed'),
      ]),
      { right: 20, top: 14 },
    )
    .put(rewards(4, 0.68).as('listItem'), { left: 14, top: 50 })
    .put(button('领取', { width: 160 }).as('btnReward'), { right: 20, top: 62 })
    .put(button('前往充值', { colour: 'blue', width: 172 }).as('btnRecharge'), { right: 14, top: 62 })
    .put(claimed().as('imgGet'), { right: 30, top: 68 });
