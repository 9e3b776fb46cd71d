import { Piece, page } from '../../kit';

/** Mounts that belong together. */
export default () =>
  page().add(
    new Piece('List', 684, 1040, { repeatX: 1, spaceY: 14, vScrollBarSkin: '' })
      .of('view/common/ExtList')
      .as('list')
      .set({ centerX: 0, top: 104, bottom: 8 }),
  );
