import { bannerView, box, button, dialog, emptyIsle, innerWidth, Piece, tabBar } from '../../kit';

const size = { width: innerWidth(700) + 20, height: 5 * 134 };

/** Five letters in sight, and what can be done with all of them at once. */
export default () =>
  dialog({
    title: '邮件',
    width: 700,
    tabs: tabBar(['普通邮件', '系统邮件'], 590),
    rows: [
      bannerView('bottle', size.width - 20, 200, { top: 0.3 }),
      box(size.width, size.height)
        .as('boxLetters')
        .add(
          new Piece('List', size.width, 0, { repeatX: 1, vScrollBarSkin: '', top: 0, bottom: 0 }).as('listEmail'),
          emptyIsle('信箱空空的，海鸥也歇着呢', 'mail').as('lblNone').set({ centerX: 0, centerY: 110 }),
        ),
    ],
    buttons: [
      button('一键删除', { colour: 'blue', width: 210 }).as('btnDel'),
      button('一键领取', { width: 250 }).as('btnReward'),
    ],
  });
