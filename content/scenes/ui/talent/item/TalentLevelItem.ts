import { label, Piece, picture, text } from '../../../kit';

/** The captain's level that a row asks for. */
export default () =>
  new Piece('View', 92, 40)
    .put(picture('pill', 92, 40))
    .put(label('100级', text.count, { size: 20 }).as('lbLevel'), { top: 7 });
