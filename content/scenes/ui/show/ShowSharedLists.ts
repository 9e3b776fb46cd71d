import { colour, column, foldPanel, gap, image, label, Piece, page, pagedList, panel, row, text } from '../../kit';

const place = (ground: string): Piece =>
  new Piece('View', 640, 84)
    .put(panel(ground, 640, 84))
    .put(label('12', text.heading).as('lblRank').set({ width: 90, align: 'center' }), { left: 8, top: 24 })
    .put(label('红胡子', text.name).as('lblName'), { left: 120, top: 26 })
    .put(label('3280', text.name, { fill: colour.good }).as('lblScore'), { right: 24, top: 26 });

/** A list that pages in, and a board that folds away, as `src/gallery/entries/shared.ts` fills them. */
export default () => {
  const lines = ['灯塔湾', '沉船礁', '鲸骨岛'].map(name =>
    row([label(name, text.onWood, { size: 22 }), gap(30), label('中立', text.count)]),
  );
  const own = place('row-own').as('uiMine');
  return page()
    .put(image('single/bg/harbour.jpg', 720, 700), { left: 0, top: 0 })
    .put(panel('parchment', 700, 900), { top: 340 })
    .put(pagedList(640, 850, place('row-light'), own), { top: 364 })
    .put(foldPanel(column(lines, 10, 'left')), { left: 0, top: 60 });
};
