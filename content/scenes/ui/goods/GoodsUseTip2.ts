import { button, chooseCount, dialog, goodsAbout, innerWidth, space } from '../../kit';

/** How many are used. */
export default () =>
  dialog({
    title: '使用物品',
    titleWidth: 250,
    width: 600,
    gap: space.large,
    rows: [goodsAbout(innerWidth(600), ['uiItem', 'lblName', 'lblDesc']), chooseCount()],
    buttons: [button('使用', { size: 'large', width: 300 }).as('btnAction')],
  });
