import { dialog, Piece } from '../../kit';
import letter from './item/CollectExcItem';

/** What the partner of a private talk is asked for, or given. */
export default () =>
  dialog({
    title: '交换文字',
    titleWidth: 300,
    rows: [
      new Piece('List', 596, 296, { repeatX: 4, spaceX: 8, spaceY: 6, vScrollBarSkin: '' }).as('list').add(letter()),
    ],
  });
