import { heroCardSize, image, Piece, page, screen, space } from '../../kit';

/** All treasures on their shelves. */
export default () => {
  const { width, height } = heroCardSize;
  const cards = { vScrollBarSkin: '', repeatX: 4, spaceX: space.small, spaceY: space.small };
  return page()
    .add(image('single/treasure/bw_bg_01.jpg', screen.width, 1600).set({ centerX: 0, top: 0 }))
    .add(
      new Piece('List', 4 * width + 3 * space.small, 4 * height, cards)
        .as('list')
        .set({ centerX: 0, top: 108, bottom: space.medium }),
    );
};
