import { image, label, Piece, text } from '../../kit';

/** How likely a quality is. */
export default () =>
  new Piece('View', 112, 44)
    .put(image('', 38).as('imgIcon'), { left: 0, top: 3 })
    .put(label('25%', text.onWood, { size: 23, width: 70, align: 'left' }).as('lblPro'), { left: 42, top: 6 });
