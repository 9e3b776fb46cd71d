import { bannerView, dialog, goodsSize, innerWidth, label, Piece, text } from '../../kit';
import { hours } from './OnHookDialog';

/** What a minute away brings, and for how long. */
export default () => {
  const width = innerWidth(640);
  const cells = new Piece('List', 3 * goodsSize.width, goodsSize.height, { repeatX: 3 }).as('listItem');
  return dialog({
    title: '离线收获',
    width: 640,
    gap: 16,
    rows: [
      bannerView('loading', width, 230, { top: 0.16 }),
      label('船长不在，船员照样干活。', text.body, { size: 23 }),
      hours('今天还能攒', 'lbSurOnHookTime', 330),
      cells,
    ],
  });
};
