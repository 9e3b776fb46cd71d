import {
  button,
  checkLine,
  colour,
  column,
  dialog,
  innerWidth,
  itemIcon,
  label,
  row,
  saleroom,
  space,
  text,
} from '../../kit';

const act = { size: 'large', width: 218 } as const;
const question = { size: 28 };

/** Asks once more before a quick bid. */
export default () =>
  dialog({
    title: '竞拍',
    width: 600,
    gap: space.large,
    rows: [
      saleroom(innerWidth(600)),
      column([
        row([
          label('是否花费', text.name, question),
          itemIcon('diamond', 52),
          label('3100', text.heading, { fill: colour.bad, size: 38 }).as('content'),
        ]),
        label('竞拍该道具', text.name, question),
      ]),
      checkLine('下次不在提示').as('cbTips'),
    ],
    buttons: [button('取消', { ...act, colour: 'blue' }).as('btnCancel'), button('确定', act).as('btnConfirm')],
  });
