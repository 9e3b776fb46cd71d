import { colour, image, label, Piece, text } from '../../../kit';

/** A point: who holds it, and what it brings. */
export default () =>
  new Piece('View', 284, 42)
    .put(image('ui/jgg/jgg_01.png', 264, 2).set({ alpha: 0.5 }).as('img'), { top: 0 })
    .put(label('灯塔', text.count, { size: 20 }).as('lblName'), { left: 12, top: 8 })
    .put(label('我方占领', text.count, { size: 19, fill: '#33de22' }).as('lblState'), { left: 98, top: 9 })
    .put(label('+5/10s', text.count, { size: 19, fill: colour.gold }).as('lblDesc'), { right: 12, top: 9 });
