import { awning, image, Piece, page, plaque } from '../../../kit';

/** Chests of diamonds for money. */
export default () =>
  page()
    .add(image('single/bg/zd_bg_05_01.jpg', 720, 1280).set({ left: 0, right: 0, top: 92, bottom: 0 }))
    .add(
      new Piece('List', 684, 900, { repeatX: 2, spaceY: 16, vScrollBarSkin: '' })
        .as('list')
        .set({ centerX: 0, top: 212, bottom: 0 }),
    )
    .add(awning())
    .add(plaque('钻石充值').set({ centerX: 0, top: 104 }));
