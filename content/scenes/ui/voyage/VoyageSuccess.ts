import { box, column, image, label, Piece, page, panel, picture, rewards, screen, text, turningRays } from '../../kit';
import { emblems } from './VoyageMain';

/** A new title, what it gives, and its gift. */
export default () => {
  const size = 200;
  const stage = emblems(270, size)
    .put(image('ui/voyage/title-1.png', 130).as('imgCur'), { left: 100 })
    .put(image('ui/voyage/title-2.png', size).as('imgNext'), { right: 92 })
    .put(picture('arrow-right', 56, 76), { left: 246 });
  const list = new Piece('List', 600, 152, { repeatX: 1, spaceY: 4 }).as('list');
  const gift = column([label('晋升礼物', text.heading), rewards(3, 0.95).as('listReward')], 4);
  const board = panel('parchment', 660, 660)
    .put(stage, { top: 14 })
    .put(list, { top: 300 })
    .put(gift, { top: 468 })
    .put(picture('frame', 668, 668).set({ mouseEnabled: false }));
  // A tap beside the board closes it.
  return page({ mouseThrough: true })
    .add(turningRays(1200).set({ centerX: 0, y: 350 }))
    .put(board, { top: 350 })
    .put(label('点击空白处关闭', text.caption, { fill: '#ffe9c4', size: 21 }), { top: 1030 })
    .put(box(screen.width, 120, { mouseEnabled: false }).as('img'), { top: 170 });
};
