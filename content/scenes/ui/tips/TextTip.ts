import { label, Piece, panel, text } from '../../kit';

/** Tips stand below each other at the distance of this view's height. */
export default () =>
  new Piece('View', 640, 74, { mouseEnabled: false })
    .put(panel('toast', 640, 64).as('imgBg').set({ centerX: 0 }))
    .put(label('', text.onWood).as('lblTip'));
