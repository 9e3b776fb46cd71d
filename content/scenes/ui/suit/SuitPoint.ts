import { image, label, Piece, text } from '../../kit';

/** A part of a suit: its badge, and the stage on its ribbon. */
export default () =>
  new Piece('View', 104, 112)
    .put(image('ui/suit/bqxl_03.png', 104, 112).as('img'), { top: 0 })
    .put(image('', 50).as('imgIcon'), { top: 19 })
    .put(label('0阶', text.count, { size: 21 }).as('lbl'), { top: 77 });
