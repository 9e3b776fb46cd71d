import { label, Piece, picture, text } from '../../../kit';
import fnCell from '../../fn/FnCell';

/** An event that runs now, and how long. */
export default () =>
  new Piece('View', 130, 134)
    .put(fnCell().as('uiFn'), { top: 0 })
    .put(picture('pill', 130, 28).set({ mouseEnabled: false }), { top: 104 })
    .put(label('', text.count, { size: 19, strokeWidth: 3 }).as('lblTime'), { top: 108 });
