import { box, image, Piece, page, screen } from '../../kit';

/** All mounts there are, on their paddock: whoever is still to come is awaited with hay and carrots. */
export default () =>
  page()
    .add(box(screen.width, 1070, { bgColor: '#63b53c' }).set({ centerX: 0, top: 88, bottom: 0 }))
    .add(image('single/mount/paddock.jpg', screen.width, 1090).set({ centerX: 0, top: 88 }))
    .add(
      new Piece('List', 660, 1000, { repeatX: 3, spaceX: 12, spaceY: 12, vScrollBarSkin: '' })
        .as('list')
        .set({ centerX: 0, top: 124, bottom: 32 }),
    );
