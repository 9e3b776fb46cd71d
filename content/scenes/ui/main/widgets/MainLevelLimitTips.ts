import { colour, label, Piece, panel, text } from '../../../kit';

/** The captain can rise no further before he has another title. */
export default () =>
  new Piece('View', 300, 60)
    .put(panel('toast', 300, 54), { top: 0 })
    .put(label('等级已满，快去远航晋升头衔', text.onWood, { size: 20, fill: colour.gold }), { top: 14 });
