import { dialog, innerWidth, Piece, space } from '../../kit';
import { rowHeight } from './RareRewardItem';

/** All that may be drawn, by tiers: as many as fit when each has one line. */
export default () =>
  dialog({
    title: '奖品一览',
    rows: [
      new Piece('List', innerWidth(), 5 * rowHeight, { repeatX: 1, spaceY: space.small, vScrollBarSkin: '' })
        .of('view/common/ExtList')
        .as('list'),
    ],
  });
