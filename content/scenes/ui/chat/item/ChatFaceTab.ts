import { image, Piece, panel } from '../../../kit';

/** A kind of faces. */
export default () =>
  new Piece('View', 94, 84)
    .put(panel('card', 84, 80).as('imgSelect'), { left: 10 })
    .put(image('', 56).as('imgIcon'), { left: 24, top: 12 });
