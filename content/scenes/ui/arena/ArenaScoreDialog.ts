import { dialog, innerWidth, Piece, space } from '../../kit';

/** What the season's score brings. */
export default () =>
  dialog({
    title: '进度奖励',
    rows: [
      new Piece('List', innerWidth(), 5 * 158, { repeatX: 1, spaceY: space.small, vScrollBarSkin: '' })
        .as('list')
        .add(new Piece('View', innerWidth(), 150).of('view/arena/item/ArenaScoreItem')),
    ],
  });
