import { button, colour, label, offerPage, Piece, stretched, text } from '../../../kit';
import { signDay } from './item/DaySigninItem';

/** The daily sign-in. */
export default () => {
  const { whole, body } = offerPage({ scene: 'quay', sign: 'DaySignin', edge: 400, foot: 156 });
  const cell = new Piece('View', signDay.width, signDay.height).of('view/activity/daySignin/item/DaySigninItem');
  const gap = 6;
  const list = new Piece('List', 4 * (signDay.width + gap) - gap, 600, {
    repeatX: 4,
    spaceX: gap,
    spaceY: gap,
    vScrollBarSkin: '',
  });
  body.add(stretched(list.as('list').add(cell), 418, 174));
  const note = { size: 21, fill: colour.sand, strokeWidth: 4 };
  body.put(label('当天充值任意金额,可再次领取当天奖励一份', text.onWood, note), { bottom: 116 });
  body.put(button('签到', { size: 'large', width: 320 }).as('btnGo'), { bottom: 22 });
  return whole;
};
