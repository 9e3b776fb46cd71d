import { label, Piece, text } from '../../kit';
import boxRebirth from './BoxRebirth';

/** How the crew can get up again. */
export default () =>
  new Piece('View', 680, 560, { mouseThrough: true })
    .put(label('船员们都倒下了', text.heading).set({ width: 600, align: 'center' }).as('lblWhy'), { top: 114 })
    .put(boxRebirth().as('uiRebirth'), { top: 176 });
