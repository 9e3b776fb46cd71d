import { bannerView, dialog, innerWidth, label, Piece, space, text } from '../../kit';

/** Whoever is the first on the server wins something for all. */
export default () =>
  dialog({
    title: '首通奖励',
    rows: [
      bannerView('chests', innerWidth(), 220, { top: 0.16 }),
      label('有人第一个做到，全服船长都有礼', text.body, { size: 23 }),
      new Piece('List', innerWidth(), 5 * 124, { repeatX: 1, spaceY: space.small, vScrollBarSkin: '' })
        .as('list')
        .add(new Piece('View', innerWidth(), 116).of('view/rank/RankFirstPassRewardItem')),
    ],
  });
