import { dialog, innerWidth, Piece, scenery, space } from '../../kit';

/** What the season's score brings. */
export default () =>
  dialog({
    title: '进度奖励',
    rows: [
      scenery('single/guild/hoard.jpg', innerWidth(), 190, { size: [720, 260], cut: 12 }),
      new Piece('List', innerWidth(), 4.6 * 158, { repeatX: 1, spaceY: space.small, vScrollBarSkin: '' })
        .as('list')
        .add(new Piece('View', innerWidth(), 150).of('view/arena/item/ArenaScoreItem')),
    ],
  });
