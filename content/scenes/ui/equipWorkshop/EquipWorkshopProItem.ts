import { image, label, Piece, text } from '../../kit';

/** How likely a quality is. */
export default () =>
  new Piece('View', 128, 44)
    .put(image('', 32).as('imgIcon'), { left: 4, top: 6 })
    .put(label('25%', text.onWood, { size: 20, width: 88, align: 'left' }).as('lblPro'), { left: 40, top: 9 });
