import { box, image, Piece } from '../../kit';

export default () =>
  new Piece('View', 188, 48)
    .put(image('', 188, 48).as('imgTitle'))
    .put(box(188, 48).as('boxTitle').set({ mouseThrough: true }));
