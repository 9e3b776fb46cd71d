import { box, button, html, image, joinServer, Piece, panel, scenery, text } from '../../kit';

const width = 696;

/** The first three on their steps, the others below each other, and the player's own row, which stays in sight. */
export default () => {
  const step = (place: number) => new Piece('View', 216, 306).of('view/rank/RankTopItem').as(`uiTop${place}`);
  // The crowd cheers for the first three.
  const stands = scenery('single/bg/arena.jpg', width - 20, 434, { size: [720, 1280], cut: 96 });
  const title = image('', 300, 62).loose().as('imgTitle');
  const tip = box(604, 34).put(html('', text.onWood, 604, { align: 'center', size: 22, strokeWidth: 4 }).as('html'), {
    top: 4,
  });
  const list = new Piece('List', width - 32, 300, { repeatX: 1, spaceY: 8, vScrollBarSkin: '' });
  const own = new Piece('View', width - 32, 104).of('view/rank/RankItem');
  const rewards = box(300, 84).put(button('首通奖励', { size: 'large', width: 300 }).as('btnReward'));
  return new Piece('View', 720, 1158).add(
    panel('parchment', width, 1040).as('imgBg').set({ left: 12, right: 12, top: 104, bottom: 10 }),
    stands.set({ centerX: 0, top: 114 }),
    title.set({ centerX: 0, top: 126 }),
    tip.as('imgHtml').set({ centerX: 0, top: 190 }),
    step(2).set({ centerX: -226, top: 236 }),
    step(1).set({ centerX: 0, top: 220 }),
    step(3).set({ centerX: 226, top: 236 }),
    list.as('listRank').set({ centerX: 0, top: 556, bottom: 140 }),
    own.as('uiMyRank').set({ centerX: 0, bottom: 26 }),
    rewards.as('boxBtn').set({ centerX: 0, bottom: 14 }),
    joinServer(true).set({ centerX: 0, top: 178 }), // its names lie over the steps
  );
};
