import { dialog, innerWidth, label, Piece, space, text } from '../../kit';

/** Whoever is the first on the server wins something for all. */
export default () =>
  dialog({
    title: '首通奖励',
    rows: [
      label('有人第一个做到，全服船长都有礼', text.caption),
      new Piece('List', innerWidth(), 6 * 124, { repeatX: 1, spaceY: space.small, vScrollBarSkin: '' })
        .as('list')
        .add(new Piece('View', innerWidth(), 116).of('view/rank/RankFirstPassRewardItem')),
    ],
  });
