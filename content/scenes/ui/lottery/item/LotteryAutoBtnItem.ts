import { checkBox, label, Piece, text } from '../../../kit';

/** A choice, and whether it is made. */
export default () =>
  new Piece('View', 134, 54)
    .put(checkBox().as('btn'), { left: 4, top: 5 })
    .put(label('蓝色', text.name).as('lbCount'), { left: 56, top: 12 });
