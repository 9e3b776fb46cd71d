import { button, checkLine, colour, column, dialog, itemIcon, label, row, space, text } from '../../kit';

/** Asks once more before a quick bid. */
export default () =>
  dialog({
    title: '竞拍',
    width: 560,
    gap: space.huge,
    rows: [
      column([
        row([
          label('是否花费', text.name),
          itemIcon('diamond', 40),
          label('3100', text.heading, { fill: colour.bad }).as('content'),
        ]),
        label('竞拍该道具', text.name),
      ]),
      checkLine('下次不在提示').as('cbTips'),
    ],
    buttons: [
      button('取消', { colour: 'blue', width: 200 }).as('btnCancel'),
      button('确定', { width: 200 }).as('btnConfirm'),
    ],
  });
