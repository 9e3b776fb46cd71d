import { bannerView, dialog, fairBoard, figure, holding, label, Piece, text } from '../../kit';
import card from './ModuleShopItem';

/** The fox keeps a stall: points of the event against goods. */
export default () => {
  const stall = bannerView('stall', 596, 276)
    .put(figure('spine/npc/shangren.sk', 0, 0, 1.25).set({ mouseEnabled: false }), { left: 298, top: 268 })
    .put(fairBoard(214).put(label('积分换宝贝', text.onWood, { size: 24 }), { top: 8 }), { left: 16, bottom: 14 })
    .put(holding('Diamond', 'token-festival').as('costItem'), { right: 18, bottom: 16 });
  const list = new Piece('List', 596, 666, { repeatX: 3, spaceX: 7, spaceY: 6, vScrollBarSkin: '' });
  return dialog({ title: '积分商店', titleWidth: 300, rows: [stall, list.as('list').add(card())] });
};
