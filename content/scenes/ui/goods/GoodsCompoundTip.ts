import { button, chooseCount, column, dialog, goodsAbout, itemIcon, label, row, space, text } from '../../kit';

/** How many wholes are made of pieces. */
export default () =>
  dialog({
    title: '物品合成',
    titleWidth: 250,
    width: 600,
    gap: space.large,
    rows: [
      goodsAbout(490, ['goodsGrid', 'lblName', 'lblDesc']),
      column([label('合成数量', text.caption), chooseCount()], space.small),
      row([label('合成消耗:', text.body), itemIcon('gold', 42).as('imgCost'), label('0/0', text.name).as('lblCost')]),
    ],
    buttons: [button('合成', { width: 230 }).as('btnAction')],
  });
