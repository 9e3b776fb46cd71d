import { label, offerBoard, offerPage, Piece, stretched, text } from '../../../kit';
import row from './item/SaveMoneyRechargeItem';

/** The money pig: whoever feeds it every day gets more back. */
export default () => {
  const { whole, body } = offerPage({ scene: 'savings', sign: 'SaveMoneyRecharge' });
  body.put(offerBoard('lbTime', '已经连续充值:2天'), { top: 414 });
  body.put(label('每日充值获取60VIP经验及其以上，即可领取超值奖励哦！', text.caption).as('lbDesc'), { top: 482 });
  const list = new Piece('List', 664, 600, { repeatX: 1, spaceY: 8, vScrollBarSkin: '' }).as('list').add(row());
  body.add(stretched(list, 516, 34));
  return whole;
};
