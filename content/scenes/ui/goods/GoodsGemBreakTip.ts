import { button, chooseCount, dialog, goodsAbout, innerWidth, itemIcon, label, row, space, text } from '../../kit';

/** How many gems are taken apart, and what they leave. */
export default () =>
  dialog({
    title: '物品分解',
    titleWidth: 250,
    width: 600,
    gap: space.large,
    rows: [
      goodsAbout(innerWidth(600), ['item', 'lblName', 'lbDesc']),
      chooseCount(),
      row([
        label('分解可得:', text.body),
        itemIcon('drop-of-sea', 42).as('imgTotal'),
        label('99999', text.name).as('lbTotal'),
      ]),
    ],
    buttons: [button('分解', { size: 'large', width: 300 }).as('btnOK')],
  });
