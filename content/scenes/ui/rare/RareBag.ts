import { Piece, page, scenery, sheet } from '../../kit';

/** All shards of pets or of mounts, and how far each is from a whole. */
export default () =>
  page()
    .add(scenery('single/rare/fragments.jpg', 696, 176, { size: [720, 216], cut: 20 }).set({ centerX: 0, top: 100 }))
    .add(sheet(696, 864, 'Bag').set({ centerX: 0, top: 282, bottom: 12 }))
    .add(
      new Piece('List', 656, 832, { repeatX: 3, spaceX: 10, spaceY: 12, vScrollBarSkin: '' })
        .as('list')
        .set({ centerX: 0, top: 298, bottom: 28 }),
    );
