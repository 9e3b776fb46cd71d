import { Piece, page, panel } from '../../kit';

/** All mounts there are. */
export default () =>
  page()
    .add(panel('parchment', 696, 1040).set({ centerX: 0, top: 104, bottom: 12 }))
    .add(
      new Piece('List', 660, 1000, { repeatX: 3, spaceX: 12, spaceY: 12, vScrollBarSkin: '' })
        .as('list')
        .set({ centerX: 0, top: 124, bottom: 32 }),
    );
