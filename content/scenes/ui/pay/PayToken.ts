import { box, button, column, dialog, itemIcon, label, panel, row, space, text, withParrot } from '../../kit';

/** What an order costs in tokens, and how many the player has. */
export default () => {
  const total = row([itemIcon('token-festival', 52), label('648', text.big).as('lbTotal')], space.medium);
  return withParrot(
    dialog({
      title: '徽章支付',
      width: 600,
      gap: space.large,
      rows: [
        label('用庆典徽章支付这份订单？', text.body),
        panel('well', 480, 100).put(total, { top: 20 }),
        column([label('剩余代币: 0', text.caption).as('lessCoin'), box(480, 1)], 0),
      ],
      buttons: [
        button('其他支付', { colour: 'blue', width: 210 }).as('btnCancel'),
        button('支付', { width: 210 }).as('btnConfirm'),
      ],
      closes: false,
    }),
  );
};
