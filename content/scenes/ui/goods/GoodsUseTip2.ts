import { button, chooseCount, dialog, goodsAbout, space } from '../../kit';

/** How many are used. */
export default () =>
  dialog({
    title: '使用物品',
    titleWidth: 250,
    width: 600,
    gap: space.large,
    rows: [goodsAbout(490, ['uiItem', 'lblName', 'lblDesc']), chooseCount()],
    buttons: [button('使用', { width: 230 }).as('btnAction')],
  });
