import { box, button, claimed, label, Piece, panel, picture, rewards, text } from '../../../kit';

/** A level and its gift. */
export default () =>
  new Piece('View', 664, 142)
    .put(panel('card', 664, 142))
    .put(label('你升到20级', text.name).as('lbTitle'), { left: 22, top: 14 })
    .put(
      picture('pill', 120, 34).put(label('(20/20)', text.count, { size: 22, strokeWidth: 3 }).as('lbNum'), { top: 4 }),
      {
        left: 240,
        top: 12,
      },
    )
    .put(rewards(4, 0.64).as('list'), { left: 14, top: 48 })
    .put(button('领取', { width: 160 }).as('btnReward'), { right: 20, top: 50 })
    .put(box(160, 60).put(claimed().named('mark')).as('lbReward'), { right: 20, top: 54 })
    .put(
      box(170, 40)
        .put(label('等级不足', text.caption, { size: 22 }))
        .as('lbNot'),
      { right: 16, top: 64 },
    );
