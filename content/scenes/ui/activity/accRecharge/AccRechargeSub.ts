import { label, offerBoard, offerPage, offerTime, Piece, stretched, text } from '../../../kit';
import row from './item/AccRechargeItem';

/** Chest after chest comes on board: all charges of the event count together. */
export default () => {
  const { whole, body } = offerPage({ scene: 'loading', sign: 'AccRecharge' });
  body.put(offerTime('lbTime', '剩余时间:剩余12日 08:30:00', 370), { right: 14, top: 106 });
  body.put(offerBoard('lbVip', '本日获得VIP经验:150'), { top: 414 });
  body.put(label('累计充值满足相应档次即可获得丰厚奖励', text.caption), { top: 482 });
  const list = new Piece('List', 664, 600, { repeatX: 1, spaceY: 8, vScrollBarSkin: '' }).as('listItem').add(row());
  body.add(stretched(list, 516, 34));
  return whole;
};
