import { button, chooseCount, column, dialog, goodsAbout, goodsSize, label, Piece, space, text } from '../../kit';

/** What may be in a gift, and how many are opened. */
export default () => {
  const list = new Piece('List', 560, goodsSize.height * 0.9, { repeatY: 1, hScrollBarSkin: '' }).as('list');
  return dialog({
    title: '使用物品',
    titleWidth: 250,
    width: 660,
    gap: space.large,
    rows: [
      goodsAbout(560, ['uiItem', 'lblName', 'lblDesc']),
      column([label('可能获得', text.caption), list], space.small),
      chooseCount(),
    ],
    buttons: [button('使用', { size: 'large', width: 300 }).as('btnAction')],
  });
};
