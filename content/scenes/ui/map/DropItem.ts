import { itemIcon, label, Piece, text } from '../../kit';

const middle = { x: 0, y: 0, anchorX: 0.5, anchorY: 0.5 };

/** Booty in the air: its middle is the page's corner. What it was worth shows when it has gone. */
export default () =>
  new Piece('View', 0, 0, { mouseEnabled: false }).add(
    itemIcon('gold', 42).set(middle).as('img'),
    label('+30', text.count, { size: 26, strokeWidth: 5 }).set(middle).as('lbl'),
  );
