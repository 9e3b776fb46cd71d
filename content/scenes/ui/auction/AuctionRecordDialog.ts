import { box, dialog, emptyIsle, innerWidth, Piece, panel, saleroom } from '../../kit';

/** All bids for a lot, the newest first. */
export default () => {
  const bids = new Piece('Panel', 576, 500, { vScrollBarSkin: '' }).as('panel').add(box(576, 500).as('recordBox'));
  const none = emptyIsle('还没有人出价，锤子等着你', 'bids', { size: 25 }).as('lblNone').set({ visible: false });
  const records = panel('well', innerWidth(), 532).put(bids).put(none, { top: 330 });
  return dialog({ title: '竞拍记录', rows: [saleroom(innerWidth()), records] });
};
