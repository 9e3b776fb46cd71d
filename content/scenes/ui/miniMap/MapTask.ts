import { bannerView, box, button, claimed, dialog, label, Piece, panel, rewards, text } from '../../kit';

const width = 612;

/** What an island asks of the crew, and above it the great reward for all of it. */
export default () => {
  const gains = new Piece('List', 600, 100, { repeatX: 1, vScrollBarSkin: '' }).as('list');
  const prize = box(560, 96)
    .put(rewards(3, 0.66).as('listReward'), { left: 4, top: 2 })
    .put(button('领取', { width: 170 }).as('btnPromotion'), { right: 8, top: 16 })
    .put(claimed().as('imgReward'), { right: 20, top: 22 });
  const great = panel('card-on', width, 256)
    .put(label('全部完成可得', text.heading), { top: 14 })
    .put(gains, { top: 54 })
    .put(prize, { top: 148 });
  const tasks = new Piece('List', 600, 568, { repeatX: 1, spaceY: 4, vScrollBarSkin: '' }).as('listTask');
  return dialog({
    title: '海岛任务',
    titleWidth: 300,
    gap: 12,
    rows: [bannerView('notices', width, 180, { top: 0.28 }), great, tasks],
  });
};
