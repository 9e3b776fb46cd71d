import { box, button, image, label, offerTime, Piece, screen, sheet, stretched, tabPage, text } from '../../kit';
import row from './item/CollectWordItem';

/** Letters that monsters drop fly as kites; whoever has a whole word swaps it. */
export default (ground?: Piece) => {
  const { whole, body } = tabPage(ground);
  const view = box(screen.width, 366, { clips: true });
  body.put(view.add(image('single/offers/kites.jpg', screen.width, 420).as('imgBanner')), { left: 0, top: 90 });
  body.put(offerTime('lblTime', '倒计时: 2天06:30:08', 300), { top: 390 });
  body.add(stretched(sheet(704, 600, 'CollectWord'), 440, 120));
  body.put(label('击杀怪有概率掉落文字，不同文字组合可兑换相应奖励', text.caption), { top: 458 });
  const list = new Piece('List', 664, 500, { repeatX: 1, spaceY: 8, vScrollBarSkin: '' }).as('list').add(row());
  body.add(stretched(list, 492, 138));
  body.put(button('前往交换', { size: 'large', width: 320 }).as('btn'), { bottom: 18 });
  return whole;
};
