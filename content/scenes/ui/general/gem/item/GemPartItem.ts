import { label, Piece, panel, text } from '../../../../kit';

/** A place of equipment, by which slots are chosen. */
export default () =>
  new Piece('View', 152, 52)
    .put(panel('card', 152, 52))
    .put(panel('card-on', 152, 52).set({ visible: false }).as('imgSelect'))
    .put(label('武器', text.name, { size: 23 }).as('lblName'), { top: 9 });
