import { box, column, image, label, Piece, page, panel, picture, rewards, row, screen, text } from '../../kit';

/** A new title, what it gives, and its gift. */
export default () => {
  const emblems = row(
    [
      image('ui/voyage/title-1.png', 130).as('imgCur'),
      picture('arrow-right', 44, 60),
      image('ui/voyage/title-2.png', 180).as('imgNext'),
    ],
    24,
  );
  const list = new Piece('List', 560, 142, { repeatX: 1, spaceY: 2 }).as('list');
  const gift = column([label('晋升礼物', text.onWood), rewards(3, 0.8).as('listReward')], 4);
  const board = panel('plate', 640, 560).put(emblems, { top: 60 }).put(list, { top: 260 }).put(gift, { top: 408 });
  // A tap beside the board closes it.
  return page({ mouseThrough: true })
    .put(board, { top: 400 })
    .put(label('点击空白处关闭', text.caption, { fill: '#ffe9c4' }), { top: 984 })
    .put(box(screen.width, 120, { mouseEnabled: false }).as('img'), { top: 200 });
};
