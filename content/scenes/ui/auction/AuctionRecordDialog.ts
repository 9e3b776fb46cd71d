import { box, dialog, Piece } from '../../kit';

/** All bids for a lot, the newest first. */
export default () =>
  dialog({
    title: '竞拍记录',
    rows: [new Piece('Panel', 590, 620, { vScrollBarSkin: '' }).as('panel').add(box(590, 620).as('recordBox'))],
  });
