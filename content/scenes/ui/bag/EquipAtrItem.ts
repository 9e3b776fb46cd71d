import { label, Piece, panel, text } from '../../kit';

/** What a piece has by luck. */
export default () =>
  new Piece('View', 508, 42)
    .put(panel('row-light', 508, 42).as('imgBg'), { left: 0, top: 0 })
    .put(label('攻击 +12', text.body, { size: 21 }).as('lblAttr'), { left: 16, top: 7 });
