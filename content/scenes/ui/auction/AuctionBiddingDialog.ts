import { button, dialog, field, itemIcon, label, row, space, text } from '../../kit';

/** A bid of one's own choice. */
export default () =>
  dialog({
    title: '自定义竞价',
    width: 560,
    gap: space.huge,
    rows: [
      row([
        label('竞价金:', text.name),
        itemIcon('diamond', 40),
        field('ipCount', 220, { align: 'center', restrict: '0-9', text: '3100', maxChars: 9 }),
      ]),
      label('最低价不低于3100元宝', text.caption, { size: 21 }).as('lbTips'),
    ],
    buttons: [
      button('取消', { colour: 'blue', width: 200 }).as('btnCancel'),
      button('出价', { width: 200 }).as('btnConfirm'),
    ],
  });
