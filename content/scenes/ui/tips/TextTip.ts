import { label, Piece, panel, text } from '../../kit';

/** Tips stand below each other at the distance of this view's height. */
export default () =>
  new Piece('View', 600, 46, { mouseEnabled: false })
    .put(panel('toast', 600, 42).as('imgBg').set({ centerX: 0 }))
    .put(label('', text.onWood, { size: 24 }).as('lblTip'));
