import { image, label, Piece, panel, text } from '../../kit';

/** A material that can be forged. */
export default () =>
  new Piece('View', 150, 132)
    .put(panel('card', 150, 132).as('imgBg'), { left: 0, top: 0 })
    .put(panel('card-on', 150, 132).set({ visible: false }).as('imgSelect'), { left: 0, top: 0 })
    .put(image('', 76).as('imgIcon'), { top: 12 })
    .put(label('x0', text.name).as('lblCount'), { top: 92 });
