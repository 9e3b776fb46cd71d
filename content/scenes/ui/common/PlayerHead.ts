import { image, Piece, picture } from '../../kit';

/** A player's face in his frame. Larger and smaller ones are scaled. */
export default () =>
  new Piece('View', 128, 128)
    .put(image('', 96).as('imgHead'))
    .put(image('', 128).as('imgFrame'))
    .put(picture('tick', 44).as('imgSelect').set({ visible: false }), { right: 0, bottom: 0 });
