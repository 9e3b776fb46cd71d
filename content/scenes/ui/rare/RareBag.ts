import { Piece, page, panel } from '../../kit';

/** All shards of pets or of mounts, and how far each is from a whole. */
export default () =>
  page()
    .add(panel('parchment', 696, 1040).set({ centerX: 0, top: 104, bottom: 12 }))
    .add(
      new Piece('List', 656, 1000, { repeatX: 3, spaceX: 10, spaceY: 12, vScrollBarSkin: '' })
        .as('list')
        .set({ centerX: 0, top: 124, bottom: 32 }),
    );
