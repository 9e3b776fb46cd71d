import { label, Piece, panel, text } from '../../kit';

/** A page of the tabbed frame. */
export default () =>
  new Piece('View', 720, 1158)
    .put(panel('parchment', 696, 1040), { top: 106 })
    .put(label('页面', text.heading).as('lblTitle'), { top: 140 });
