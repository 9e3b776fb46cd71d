import { button, colour, label, offerPage, offerTime, Piece, panel, row, stamp, text } from '../../../kit';
import day from './item/DailySupplyItem';

/** Boxes on parachutes: paid once, one comes down each day. */
export default () => {
  const { whole, body } = offerPage({ scene: 'supplies', edge: 560 });
  body.put(offerTime('lbTime', '剩余时间:06天08时30分', 330), { right: 14, top: 106 });
  const days = new Piece('List', 672, 204, { repeatY: 1, spaceX: 12, hScrollBarSkin: '' }).as('listReward').add(day());
  body.put(panel('plate', 704, 236).put(days, { top: 16 }), { top: 458 });

  const big = { size: 30 };
  const gain = row([
    label('购买后立即获得', text.heading, big),
    label('300', text.big, { size: 46 }).as('lbCount'),
    label('及对应', text.heading, big),
    label('VIP', text.heading, { ...big, fill: '#b35407' }),
    label('经验值', text.heading, big),
  ]);
  const about = panel('well', 660, 190)
    .put(gain, { top: 34 })
    .put(label('购买后可免费领取之前的奖励', text.name, { fill: colour.good }), { top: 118 });
  body.put(about.as('box'), { top: 744 });
  body.put(stamp('全部领完', 'stamp-green').as('imgReward'), { top: 810 });
  body.put(button('¥30', { size: 'large', width: 340 }).as('btnPur'), { top: 980 });
  return whole;
};
