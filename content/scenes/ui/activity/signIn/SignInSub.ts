import {
  box,
  button,
  colour,
  itemIcon,
  label,
  offerPage,
  offerTime,
  Piece,
  panel,
  picture,
  rewards,
  row,
  text,
} from '../../../kit';
import cell from './item/SignInItem';

/** An evening under lanterns: one more is lit for each day in a row. */
export default () => {
  const { whole, body } = offerPage({ scene: 'lanterns', sign: 'SignIn', edge: 660 });
  body.put(offerTime('lbTime', '剩余时间:剩余12日 08:30:00', 370), { right: 14, top: 106 });
  const days = new Piece('List', 668, 226, { repeatY: 1, spaceX: 16, hScrollBarSkin: '', centerX: 0 })
    .as('listSign')
    .add(cell());
  body.put(days, { top: 390 });
  const count = row([
    label('已充值:', text.onWood),
    label('2天', text.count, { size: 27, fill: colour.gold }).as('lblDay'),
  ]);
  body.put(picture('pill', 260, 50).put(count), { top: 326 });

  const best = row([
    label('每日获得60VIP经验,必得价值', text.name).as('lbGetTips'),
    itemIcon('diamond', 46).as('imgGetItem'),
    label('1280', text.heading, { fill: '#b35407' }).as('lbGetNum'),
  ]);
  body.put(box(680, 50).put(best), { top: 684 });
  body.put(panel('well', 660, 220).put(label('今日奖励', text.heading), { top: 14 }), { top: 746 });
  body.put(rewards(4, 1).as('listItem').set({ centerX: 0 }), { top: 808 });
  body.put(button('前往充值', { size: 'large', width: 320 }).as('btnRecharge'), { top: 1000 });
  body.put(button('领取奖励', { size: 'large', width: 320 }).as('btnGet'), { top: 1000 });
  return whole;
};
