import { button, column, dialog, goodsSize, label, Piece, row, text } from '../../kit';

/** What the crew has earned while the captain was away. */
export default () => {
  const cells = new Piece('List', 4 * goodsSize.width, 330, { repeatX: 4, vScrollBarSkin: '' }).as('listItem');
  const line = (caption: string, name: string) =>
    row([label(caption, text.body), label('00:00:00', text.name).as(name)]);
  return dialog({
    title: '船员的收获',
    rows: [column([line('离开了', 'lbOnHookTime'), line('今天还能攒', 'lbSurOnHookTime')], 8), cells],
    buttons: [button('收下').as('btnClose1')],
  });
};
