import { label, Piece, panel, text } from '../../kit';

/** What a piece has by luck. */
export default () =>
  new Piece('View', 516, 46)
    .put(panel('row-light', 516, 46).as('imgBg'), { left: 0, top: 0 })
    .put(label('攻击 +12', text.body, { size: 23 }).as('lblAttr'), { left: 18, top: 8 });
