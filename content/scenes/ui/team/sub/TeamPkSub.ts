import { box, image, roundSign, screen, tabPage } from '../../../kit';

/** The teams' great match; code puts a view into `boxView` for each time of the week. */
export default () => {
  const ground = box(0, 0, { left: 0, right: 0, top: 92, bottom: 0, clips: true });
  ground.add(image('single/team/zd_bg_03.jpg', screen.width, 1280).set({ centerX: 0, y: -92 }).as('img'));
  const { whole, body } = tabPage(ground);
  body.add(box(0, 0, { left: 0, right: 0, top: 0, bottom: 0, mouseThrough: true }).as('boxView'));
  return whole.add(roundSign('Gift', '奖励预览', 'btnReward').set({ right: 28, top: 130 }));
};
