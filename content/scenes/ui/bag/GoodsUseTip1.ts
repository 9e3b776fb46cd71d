import { button, dialog, goodsAbout, label, Piece, space, text } from '../../kit';

/** A gift whose owner says what is in it. */
export default () => {
  const list = new Piece('List', 560, 3 * 156, { repeatX: 1, spaceY: 6, vScrollBarSkin: '' }).as('list');
  return dialog({
    title: '自选礼包',
    titleWidth: 250,
    width: 660,
    gap: space.medium,
    rows: [
      goodsAbout(560, ['uiItem', 'lblName', 'lblDesc']),
      label('可以自己选择想要的道具，打开礼包即可获得哦！', text.caption),
      list,
    ],
    buttons: [button('打开', { size: 'large', width: 300 }).as('btnAction')],
  });
};
