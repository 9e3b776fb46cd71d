import {
  button,
  chooseCount,
  column,
  dialog,
  goodsAbout,
  innerWidth,
  itemIcon,
  label,
  row,
  space,
  text,
} from '../../kit';

/** How many wholes are made of pieces. */
export default () =>
  dialog({
    title: '物品合成',
    titleWidth: 250,
    width: 600,
    gap: space.large,
    rows: [
      goodsAbout(innerWidth(600), ['goodsGrid', 'lblName', 'lblDesc']),
      column([label('合成数量', text.caption), chooseCount()], space.small),
      row([label('合成消耗:', text.body), itemIcon('gold', 42).as('imgCost'), label('0/0', text.name).as('lblCost')]),
    ],
    buttons: [button('合成', { size: 'large', width: 300 }).as('btnAction')],
  });
