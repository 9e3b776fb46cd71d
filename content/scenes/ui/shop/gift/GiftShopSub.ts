import { awning, image, Piece, page, panel, shopWall, tabBar } from '../../../kit';

/** Packs of a week, of a month, and for good. */
export default () =>
  page()
    .add(shopWall('single/bg/zd_bg_05_02.jpg'))
    .add(awning())
    .add(panel('plaque', 400, 92).set({ centerX: 0, top: 100 }))
    .add(image('single/shop/mzlb_01.png', 230, 68).as('imgTitle').set({ centerX: 0, top: 108 }))
    .add(tabBar(['每周礼包', '每月礼包', '终身礼包'], 660).set({ centerX: 0, top: 196 }))
    .add(
      new Piece('List', 684, 880, { repeatX: 1, spaceY: 14, vScrollBarSkin: '' })
        .as('list')
        .set({ centerX: 0, top: 278, bottom: 0 }),
    );
