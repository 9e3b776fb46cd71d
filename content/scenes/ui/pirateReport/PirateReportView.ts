import { Piece, page, screen } from '../../kit';

/** The camps whose heroes are wanted. */
export default () =>
  page().add(
    new Piece('List', 696, 1040, { vScrollBarSkin: '', repeatX: 1, spaceY: 12 })
      .as('list')
      .set({ x: (screen.width - 696) / 2, centerX: 0, top: 106, bottom: 12 }),
  );
