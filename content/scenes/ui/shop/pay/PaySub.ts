import { awning, Piece, page, plaque, shopWall } from '../../../kit';

/** Chests of diamonds for money. */
export default () =>
  page()
    .add(shopWall('single/bg/zd_bg_05_01.jpg'))
    .add(
      new Piece('List', 684, 900, { repeatX: 2, spaceY: 16, vScrollBarSkin: '' })
        .as('list')
        .set({ centerX: 0, top: 212, bottom: 0 }),
    )
    .add(awning())
    .add(plaque('钻石充值').set({ centerX: 0, top: 104 }));
