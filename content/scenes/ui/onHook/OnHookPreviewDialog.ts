import { dialog, goodsSize, label, Piece, row, text } from '../../kit';

/** What a minute away brings, and for how long. */
export default () => {
  const cells = new Piece('List', 3 * goodsSize.width, goodsSize.height, { repeatX: 3 }).as('listItem');
  const time = row([label('今天还能攒', text.body), label('00:00:00', text.name).as('lbSurOnHookTime')]);
  return dialog({
    title: '离线收获',
    width: 600,
    rows: [label('船长不在，船员照样干活。', text.body), time, cells],
  });
};
