import { board, box, closeButton, panel, plaque, tabBar } from '../../kit';

/** How the battle stands: the two camps, or all captains in one row. */
export default () =>
  board(716, 1080)
    .put(panel('parchment', 676, 930), { top: 118 })
    .put(box(672, 920, { mouseThrough: true }).as('boxView'), { top: 126 })
    .put(tabBar(['阵营', '排行'], 400), { top: 50 })
    .put(plaque('战况'), { top: -38 })
    .put(closeButton(), { right: -8, top: -14 });
