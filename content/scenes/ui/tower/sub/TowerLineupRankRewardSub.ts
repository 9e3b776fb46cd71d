import { button, colour, label, Piece, panel, rewards, scenery, space, text } from '../../../kit';
import { rankPage } from '../item/TowerLineupRankItem';
import { ownRow } from './TowerLineupRankSub';

/** What each rank is worth; below, what is the player's own. */
export default () => {
  const { width, height } = rankPage;
  const row = new Piece('View', width, 110).of('view/tower/item/TowerLineupRankRewardItem');
  const list = new Piece('List', width, 542, { repeatX: 1, spaceY: space.small, vScrollBarSkin: '' })
    .as('list')
    .add(row);
  const own = ownRow(110)
    .put(label('第12名', text.heading).as('lbDesc'), { left: 24, top: 36 })
    .put(rewards(3, 0.62).as('listItem'), { right: 12, top: 12 });
  const none = panel('well', width, 110).put(label('还没有名次，继续加油', text.heading, { fill: colour.inkSoft }));
  return new Piece('View', width, height)
    .put(scenery('single/guild/hoard.jpg', width, 150, { size: [720, 260], cut: 40 }), { top: 0 })
    .put(list, { left: 0, top: 158 })
    .put(own.as('imgThis'), { left: 0, top: 708 })
    .put(none.as('imgNotSb'), { left: 0, top: 708 })
    .put(label('每天可按最高层数领取一次', text.caption, { size: 20, width: 330, leading: 4 }).as('lblTips'), {
      left: 12,
      top: 862,
    })
    .put(button('领取', { size: 'large', width: 260 }).as('btnReward'), { right: 8, top: 838 });
};
