import { button, dialog, field, innerWidth, itemIcon, label, row, saleroom, space, text } from '../../kit';

const act = { size: 'large', width: 218 } as const;

/** A bid of one's own choice. */
export default () =>
  dialog({
    title: '自定义竞价',
    width: 600,
    gap: space.large,
    rows: [
      saleroom(innerWidth(600)),
      row([
        label('竞价金:', text.name, { size: 28 }),
        itemIcon('diamond', 52),
        field('ipCount', 240, { align: 'center', restrict: '0-9', text: '3100', maxChars: 9, height: 68 }),
      ]),
      label('最低价不低于3100元宝', text.caption, { size: 22 }).as('lbTips'),
    ],
    buttons: [button('取消', { ...act, colour: 'blue' }).as('btnCancel'), button('出价', act).as('btnConfirm')],
  });
