import { image, label, Piece, text } from '../../../kit';

/** A beast of the battle: what it brings, or when it comes back. */
export default () =>
  new Piece('View', 224, 42)
    .put(image('ui/jgg/jgg_01.png', 204, 2).set({ alpha: 0.5 }).as('img'), { top: 0 })
    .put(label('熔岩蟹王', text.count, { size: 19 }).as('lblName'), { left: 10, top: 9 })
    .put(label('+80资源', text.count, { size: 19 }).as('lblState'), { right: 10, top: 10 });
