import { image, label, Piece, panel, text } from '../../kit';

const [width, height] = [200, 160];

/** A material that can be forged. */
export default () =>
  new Piece('View', width, height)
    .put(panel('card', width, height).as('imgBg'), { left: 0, top: 0 })
    .put(panel('card-on', width, height).set({ visible: false }).as('imgSelect'), { left: 0, top: 0 })
    .put(image('', 100).as('imgIcon'), { top: 12 })
    .put(label('x0', text.heading).as('lblCount'), { top: 114 });
