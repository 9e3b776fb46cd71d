import { figure, image, offerTime, Piece, screen, sheet, stretched, tabPage } from '../../kit';
import row from './DirectPurchaseItem';

/** The fox's counter: packs that are worth more than they cost. */
export default () => {
  const { whole, body } = tabPage();
  body.put(image('single/offers/stall.jpg', screen.width, 420).as('imgBanner'), { left: 0, top: 90 });
  body.put(figure('spine/npc/shangren.sk', 0, 0, 1.5).set({ mouseEnabled: false }), { left: 360, top: 446 });
  body.put(offerTime('lblTime', '剩余时间:2天06:30:08', 330), { right: 14, top: 106 });
  body.add(stretched(sheet(704, 700, 'DirectPurchase'), 454, 16));
  const list = new Piece('List', 664, 640, { repeatX: 1, spaceY: 8, vScrollBarSkin: '' }).as('list').add(row());
  body.add(stretched(list, 486, 34));
  return whole;
};
