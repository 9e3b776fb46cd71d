import { image, label, Piece, text } from '../../kit';

/** A point to fight for on the small map. Its middle is the point. */
export default () =>
  new Piece('View', 120, 70, { mouseEnabled: false, anchorX: 0.5, anchorY: 0.3 })
    .put(image('ui/main/dszz_25.png', 42).as('img'), { top: 0 })
    .put(label('北岸', text.count, { size: 19 }).as('lblName'), { top: 44 });
