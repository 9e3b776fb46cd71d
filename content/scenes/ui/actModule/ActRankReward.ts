import { dialog, ownRank, Piece } from '../../kit';
import row from './ActRankRewardItem';

/** What the places of an event bring, and one's own. */
export default () => {
  const list = new Piece('List', 596, 740, { repeatX: 1, spaceY: 4, vScrollBarSkin: '' }).as('list').add(row());
  return dialog({ title: '排行奖励', titleWidth: 300, rows: [list, ownRank()] });
};
