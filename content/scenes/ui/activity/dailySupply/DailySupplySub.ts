import {
  bannerView,
  box,
  button,
  colour,
  label,
  offerPage,
  offerTime,
  Piece,
  panel,
  row,
  stamp,
  text,
} from '../../../kit';
import day from './item/DailySupplyItem';

/** Boxes on parachutes: paid once, one comes down each day. */
export default () => {
  const { whole, body } = offerPage({ scene: 'supplies', sign: 'DailySupply', edge: 560 });
  body.put(offerTime('lbTime', '剩余时间:06天08时30分', 330), { right: 14, top: 106 });
  const days = new Piece('List', 672, 204, { repeatY: 1, spaceX: 12, hScrollBarSkin: '' }).as('listReward').add(day());
  body.put(panel('plate', 704, 236).put(days, { top: 16 }), { top: 458 });

  const big = { size: 28 };
  const gain = row([
    label('购买后立即获得', text.onWood, big),
    label('300', text.big, { size: 64 }).as('lbCount'),
    label('及对应', text.onWood, big),
    label('VIP', text.onWood, { ...big, fill: colour.gold }),
    label('经验值', text.onWood, big),
  ]);
  const hoard = bannerView('hoard', 664, 236, { top: 0.22 }).put(panel('smoke', 640, 84).put(gain), { top: 10 });
  const about = box(664, 282)
    .put(hoard, { top: 0 })
    .put(label('购买后可免费领取之前的奖励', text.name, { size: 26, fill: colour.good }), { bottom: 2 });
  body.put(about.as('box'), { top: 708 });
  body.put(stamp('今日领完', 'stamp-green').as('imgReward'), { top: 810 });
  body.put(button('¥30', { size: 'large', width: 340 }).as('btnPur'), { top: 1014 });
  return whole;
};
