import { button, label, Piece, panel, playerHead, scenery, space, text } from '../../../kit';
import { rankPage } from '../item/TowerLineupRankItem';

/** The player's own row. */
export const ownRow = (height = 104): Piece => panel('row-own', rankPage.width, height);

const top = { width: 200, height: 256 };

/** The first three on their steps, the others below each other, and the player's own row. */
export default () => {
  const { width, height } = rankPage;
  const step = (place: number) =>
    new Piece('View', top.width, top.height).of('view/tower/item/TowerLineupRankTopItem').as(`uiTop${place}`);
  const middle = (width - top.width) / 2;
  const row = new Piece('View', width, 92).of('view/tower/item/TowerLineupRankItem');
  const list = new Piece('List', width, 440, { repeatX: 1, spaceY: space.small, vScrollBarSkin: '' })
    .as('listRank')
    .add(row);
  const own = ownRow()
    .put(label('未上榜', text.heading).set({ width: 96, align: 'center' }).as('lbRank'), { left: 8, top: 34 })
    .put(playerHead(80).as('uiHead'), { left: 108, top: 12 })
    .put(label('海风船长', text.name).as('lbName'), { left: 202, top: 18 })
    .put(label('战力:12.8万', text.caption).as('lbFight'), { left: 202, top: 56 })
    .put(label('第12层', text.heading).as('lbScore'), { right: 22, top: 34 });
  return new Piece('View', width, height)
    .put(scenery('single/bg/arena.jpg', width, 276, { size: [720, 1280], cut: 150 }), { top: 0 })
    .put(step(2), { left: 10, top: 16 })
    .put(step(1), { left: middle, top: 4 })
    .put(step(3), { right: 10, top: 16 })
    .put(list, { left: 0, top: 280 })
    .put(own.as('imgMy'), { left: 0, top: 728 })
    .put(button('首通奖励', { size: 'large', width: 280 }).as('btnReward'), { top: 842 });
};
