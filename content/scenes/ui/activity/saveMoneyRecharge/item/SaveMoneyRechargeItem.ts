import { barText, box, button, claimed, label, Piece, panel, progress, rewards, row, text } from '../../../../kit';

/** So many days, and what the pig gives back for them. */
export default () =>
  new Piece('View', 664, 150)
    .put(panel('card', 664, 150))
    .put(panel('jgg_46_05', 112, 126), { left: 12, top: 10 })
    .put(box(112, 60).put(label('连续充值', text.onWood, { size: 21 })), { left: 12, top: 14 })
    .put(box(112, 50).put(label('3天', text.count, { size: 34 }).as('lbNum')), { left: 12, top: 66 })
    .put(rewards(3, 0.74).as('list'), { left: 134, top: 26 })
    .put(button('领取', { width: 170 }).as('btnReward'), { right: 18, top: 40 })
    .put(box(170, 60, { mouseThrough: true }).put(claimed().as('lbReward').named('lbReward')), { right: 18, top: 46 })
    .put(
      box(190, 112, { mouseThrough: true }).put(button('前往充值', { colour: 'blue', width: 176 }).as('btnGo'), {
        top: 6,
      }),
      {
        right: 10,
        top: 14,
      },
    )
    .put(
      box(190, 30, { mouseEnabled: false }).put(
        row([progress(180, 'gold', 0.3, barText('20/60VIP经验').as('lbVipNum')).as('pro')]),
      ),
      { right: 10, top: 94 },
    );
