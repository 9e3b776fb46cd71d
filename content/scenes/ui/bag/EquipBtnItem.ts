import { label, Piece, panel, text } from '../../kit';

/** One value by which pieces are chosen. */
export default () =>
  new Piece('View', 122, 48)
    .put(panel('card', 122, 48).as('imgBg'), { left: 0, top: 0 })
    .put(panel('card-on', 122, 48).set({ visible: false }).as('imgSelect'), { left: 0, top: 0 })
    .put(label('白色', text.name, { size: 21 }).as('lblName'), { top: 9 });
