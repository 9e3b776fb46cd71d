import { bannerView, button, dialog, goodsSize, innerWidth, label, Piece, text } from '../../kit';

/** A gift for who moves here from the mini-game. */
export default () =>
  dialog({
    title: '下载有礼',
    width: 680,
    gap: 16,
    rows: [
      bannerView('supplies', innerWidth(), 250, { top: 0.02 }),
      label('装上App，从码头换到大船上来，这些都归你。', text.body, { size: 24 }),
      new Piece('List', 4 * goodsSize.width, goodsSize.height, { repeatY: 1, hScrollBarSkin: '' }).as('listItem'),
    ],
    buttons: [button('领取', { size: 'large', width: 300 }).as('btnGet')],
  });
