import { image, Piece } from '../../kit';

const size = 208;

/** Light round a target: a ring, or a frame for what is wider than high. It breathes. */
export default () =>
  new Piece('View', 0, 0).add(
    image('ui/effect/ring.png', size)
      .as('imgRing')
      .set({ x: -size / 2, y: -size / 2 }),
    image('ui/guide/focus.png', size).as('imgFrame').set({ visible: false }),
  );
