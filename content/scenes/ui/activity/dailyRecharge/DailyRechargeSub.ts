import { label, offerBoard, offerPage, offerTime, Piece, stretched, text } from '../../../kit';
import row from './item/DailyRechargeItem';

/** The cave fills up by the day: each step of the day's charges has a gift. */
export default () => {
  const { whole, body } = offerPage({ scene: 'hoard', sign: 'DailyRecharge' });
  body.put(offerTime(), { right: 14, top: 106 });
  body.put(offerBoard('lbVip', '本日获得VIP经验:30'), { top: 414 });
  body.put(label('每日充值满足响应档次即可获得丰厚奖励,每日0点刷新', text.caption), { top: 482 });
  const list = new Piece('List', 664, 600, { repeatX: 1, spaceY: 8, vScrollBarSkin: '' }).as('listItem').add(row());
  body.add(stretched(list, 516, 34));
  return whole;
};
