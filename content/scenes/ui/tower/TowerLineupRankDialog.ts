import { box, dialog, tabBar } from '../../kit';
import { rankPage } from './item/TowerLineupRankItem';

/** Who stands where, and what that is worth. Tower and arena use it. */
export default () =>
  dialog({
    title: '排行榜',
    width: 700,
    tabs: tabBar(['奖励', '排名'], 420),
    rows: [box(rankPage.width, rankPage.height).as('box')],
  });
