import { box, image, Piece } from '../../../kit';

/** A point on the map: a flag on a pole, and round it a ring in the colour of whoever holds it. */
export default () =>
  new Piece('View', 0, 0)
    .add(box(0, 0).as('grap'))
    .add(image('single/varazizazu/dszz_0000.png', 150, 175).as('img').set({ x: -75, y: -160 }));
