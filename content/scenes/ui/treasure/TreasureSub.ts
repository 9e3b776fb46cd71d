import { image, Piece, page, screen, space } from '../../kit';
import { treasureSize } from './TreasureItem';

/** All treasures on their shelves. */
export default () => {
  const { width, height } = treasureSize;
  const cards = { vScrollBarSkin: '', repeatX: 3, spaceX: 14, spaceY: 10 };
  return page()
    .add(image('single/treasure/bw_bg_01.jpg', screen.width, 1600).set({ centerX: 0, top: 0 }))
    .add(
      new Piece('List', 3 * width + 2 * 14, 4 * height, cards)
        .as('list')
        .set({ centerX: 0, top: 108, bottom: space.small }),
    );
};
