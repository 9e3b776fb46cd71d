import { box, dialog, innerWidth, Piece, panel, saleroom } from '../../kit';

/** All bids for a lot, the newest first. */
export default () => {
  const bids = new Piece('Panel', 576, 500, { vScrollBarSkin: '' }).as('panel').add(box(576, 500).as('recordBox'));
  return dialog({ title: '竞拍记录', rows: [saleroom(innerWidth()), panel('well', innerWidth(), 532).put(bids)] });
};
