import { Piece, picture } from '../../kit';

/** It comes from the side, so that name and marks of the target stay readable. Its finger ends near the origin. */
export default () =>
  new Piece('View', 0, 0).add(
    picture('hand', 116).as('imgHand').set({ anchorX: 0.5, anchorY: 0.5, angle: -52, x: 58 }),
  );
