import { dialog, goodsCell, Piece, withIsle } from '../../kit';
import friend from './item/CollectPlayerExcItem';

/** Which friend is asked for a letter, or gets it. */
export default () =>
  dialog({
    title: '索要',
    titleWidth: 300,
    rows: [
      goodsCell(0.9).as('uiItem'),
      withIsle(
        new Piece('List', 600, 560, { repeatX: 1, spaceY: 8, vScrollBarSkin: '' }).as('list').add(friend()),
        '先交几个朋友，再来交换',
        'friends',
      ),
    ],
  });
