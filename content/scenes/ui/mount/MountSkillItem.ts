import { image, Piece, picture } from '../../kit';

/** What a mount can do. */
export default () =>
  new Piece('View', 92, 92)
    .put(image('ui/main/medal.png', 92).as('img'))
    .put(image('', 54).as('imgIcon'))
    .put(picture('lock', 30, 35).as('imgLock'), { right: 2, bottom: 4 });
