import { button, colour, label, Piece, panel, stretched, tabPage, text } from '../../../kit';

/** The daily sign-in. */
export default () => {
  const { whole, body } = tabPage();
  body.add(stretched(panel('parchment', 696, 820), 112, 226));
  const cell = new Piece('View', 128, 168).of('view/activity/daySignin/item/DaySigninItem');
  const list = new Piece('List', 656, 780, { repeatX: 5, spaceX: 4, spaceY: 6, vScrollBarSkin: '' })
    .as('list')
    .add(cell);
  body.add(stretched(list, 132, 246));
  body.put(
    label('当天充值任意金额,可再次领取当天奖励一份', text.onWood, { size: 20, fill: colour.sand, strokeWidth: 4 }),
    { bottom: 184 },
  );
  body.put(button('签到', { size: 'large', width: 300 }).as('btnGo'), { bottom: 74 });
  return whole;
};
