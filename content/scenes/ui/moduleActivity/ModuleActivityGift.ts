import { bannerView, dialog, Piece } from '../../kit';
import row from './ModuleActivityGiftItem';

/** A boat full of gifts has come to the festival. */
export default () => {
  const list = new Piece('List', 596, 706, { repeatX: 1, spaceY: 6, vScrollBarSkin: '' }).as('list').add(row());
  return dialog({ title: '庆典礼包', titleWidth: 300, rows: [bannerView('gift-boat', 596, 260, { top: 0.12 }), list] });
};
