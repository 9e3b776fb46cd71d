import { image, Piece } from '../../kit';

/** The picture of a function that is still to come. */
export default () =>
  new Piece('View', 96, 96).put(image('ui/main/sign.png', 96)).put(image('ui/function/Bag.png', 64).as('imgIcon'));
