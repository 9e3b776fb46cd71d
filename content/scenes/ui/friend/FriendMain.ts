import { board, box, closeButton, plaque, tabBar } from '../../kit';

const size = { width: 700, height: 1138 };

/** Friends, those to come, and those one has heard enough of. */
export default () =>
  board(size.width, size.height)
    .put(box(size.width - 44, size.height - 140).as('boxView'), { top: 118 })
    .put(tabBar(['好友', '添加', '申请', '黑名单'], 590), { top: 52 })
    .put(plaque('好友'), { top: -38 })
    .put(closeButton(), { right: -8, top: -14 });
