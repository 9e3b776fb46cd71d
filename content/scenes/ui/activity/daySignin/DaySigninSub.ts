import { button, colour, label, Piece, page, panel, text } from '../../../kit';

/** The daily sign-in. */
export default () => {
  const whole = page();
  whole.put(panel('parchment', 696, 820), { left: 12, top: 112 });
  const cell = new Piece('View', 128, 168).of('view/activity/daySignin/item/DaySigninItem');
  const list = new Piece('List', 656, 780, { repeatX: 5, spaceX: 4, spaceY: 6, vScrollBarSkin: '' })
    .as('list')
    .add(cell);
  whole.put(list, { left: 32, top: 132 });
  whole.put(
    label('当天充值任意金额,可再次领取当天奖励一份', text.onWood, { size: 20, fill: colour.sand, strokeWidth: 4 }),
    { top: 950 },
  );
  return whole.put(button('签到', { size: 'large', width: 300 }).as('btnGo'), { top: 1000 });
};
