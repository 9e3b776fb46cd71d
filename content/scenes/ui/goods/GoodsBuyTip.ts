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
  spread,
  text,
} from '../../kit';

const fact = (caption: string, value: string) => [label(caption, text.body), label(value, text.name)] as const;

/** How many are bought, and what they cost together. */
export default () => {
  const [held, count] = fact('当前拥有数量:', '0');
  const [stock, left] = fact('剩余数量:', '无限制');
  const facts = [
    row([held, count.as('lblCount')]).as('boxCount'),
    row([stock.as('txtLackTips'), left.as('txtLack')]).as('boxStock'),
  ];
  const total = [
    label('购买总价:', text.body),
    itemIcon('diamond', 42).as('imgTotal'),
    label('0', text.name).as('lbTotal'),
  ];
  return dialog({
    title: '购买物品',
    titleWidth: 250,
    width: 600,
    gap: space.large,
    rows: [
      goodsAbout(innerWidth(600), ['item', 'txtName', 'lbDesc']),
      spread(facts, 470),
      column([label('选择数量', text.caption), chooseCount()], space.small),
      row(total).as('hbox'),
    ],
    buttons: [button('购买', { size: 'large', width: 300 }).as('btnOK')],
  });
};
