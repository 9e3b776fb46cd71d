import { box, button, itemIcon, label, Piece, panel, rewards, row, soldOut, text } from '../../kit';

const line = (name: string) => panel('jgg_01', 60, 4).set({ visible: false }).as(name);

/** Something on sale, cheaper than elsewhere. */
export default () =>
  new Piece('View', 656, 128)
    .put(panel('card', 656, 128))
    .put(rewards(2, 0.62).as('list'), { left: 14, top: 22 })
    .put(label('招募令', text.name).as('lblDesc'), { left: 204, top: 16 })
    .put(label('活动限购:3/3', text.caption, { size: 20 }).as('lblProg'), { left: 204, top: 50 })
    .put(
      box(200, 30)
        .put(label('原价:300', text.caption, { size: 20 }).as('lblOld'), { left: 0, top: 2 })
        .put(line('line1'), { left: 0, top: 14 })
        .as('boxCost'),
      { left: 204, top: 80 },
    )
    .put(label('原价:300', text.caption, { size: 20 }).as('lblOldPay'), { left: 204, top: 82 })
    .put(line('line2'), { left: 204, top: 94 })
    .put(row([itemIcon('diamond', 34).as('imgCost'), label('180', text.name).as('lblCost')], 2), { right: 60, top: 10 })
    .put(button('购买', { width: 150 }).as('btn'), { right: 18, top: 46 })
    .put(soldOut().as('imgMask'), { right: 22, top: 38 });
