import { box, button, claimed, label, Piece, panel, picture, rewards, text } from '../../kit';

/** A number of days, and the gift for having come on so many. */
export default () =>
  new Piece('View', 596, 142)
    .put(panel('card', 596, 142))
    .put(label('活动期间累计登录1天', text.name).as('lblDesc'), { left: 22, top: 14 })
    .put(
      picture('pill', 110, 34).put(label('(1/1)', text.count, { size: 22, strokeWidth: 3 }).as('lblProg'), { top: 4 }),
      {
        left: 300,
        top: 12,
      },
    )
    .put(rewards(4, 0.62).as('list'), { left: 14, top: 50 })
    .put(button('领取', { width: 150 }).as('btn'), { right: 18, top: 54 })
    .put(claimed().as('imgReward'), { right: 24, top: 60 })
    .put(
      box(150, 50)
        .put(label('再来几天', text.caption, { size: 21 }).named('label'))
        .as('lblNone'),
      { right: 18, top: 64 },
    );
