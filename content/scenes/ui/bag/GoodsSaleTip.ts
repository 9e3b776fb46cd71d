import { button, chooseCount, dialog, goodsAbout, innerWidth, itemIcon, label, row, space, text } from '../../kit';

/** How many are sold or taken apart, and what they bring. */
export default () =>
  dialog({
    title: '出售',
    titleWidth: 250,
    width: 600,
    gap: space.large,
    rows: [
      goodsAbout(innerWidth(600), ['uiItem', 'lblName', 'lblDesc']),
      chooseCount(),
      row([label('获得:', text.body), itemIcon('gold', 42).as('imgGain'), label('99999', text.name).as('lblGain')]),
    ],
    buttons: [button('出售', { size: 'large', width: 300 }).as('btnAction')],
  });
