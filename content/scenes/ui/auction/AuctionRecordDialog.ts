import { box, colour, dialog, innerWidth, label, Piece, panel, saleroom, text } from '../../kit';

/** All bids for a lot, the newest first. */
export default () => {
  const bids = new Piece('Panel', 576, 500, { vScrollBarSkin: '' }).as('panel').add(box(576, 500).as('recordBox'));
  const none = label('还没有人出价，锤子等着你', text.name, { fill: colour.inkSoft })
    .as('lblNone')
    .set({ visible: false });
  const records = panel('well', innerWidth(), 532).put(bids).put(none, { top: 40 });
  return dialog({ title: '竞拍记录', rows: [saleroom(innerWidth()), records] });
};
