import { Piece, page, screen } from '../../kit';

/** The line-up on open water, then everybody else. */
export default () =>
  page().add(
    new Piece('List', screen.width, 1058, { vScrollBarSkin: '', repeatX: 1 })
      .of('view/common/ExtList')
      .as('list')
      .set({ centerX: 0, top: 90, bottom: 0 }),
  );
