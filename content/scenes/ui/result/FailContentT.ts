import { button, label, Piece, text } from '../../kit';

/** A floor of the tower that was not won. It costs nothing, and can be tried again at once. */
export default () =>
  new Piece('View', 680, 560, { mouseThrough: true })
    .put(label('第12层', text.heading, { size: 38 }).as('lblValue'), { top: 130 })
    .put(label('门票还在，换个阵容再来', text.body), { top: 200 })
    .put(button('确定', { colour: 'blue', size: 'large', width: 260 }).as('btnOK'), { left: 60, top: 366 })
    .put(button('再战一次', { size: 'large', width: 260 }).as('btnAgain'), { right: 60, top: 366 });
