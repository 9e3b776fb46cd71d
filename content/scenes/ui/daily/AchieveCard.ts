import { image, itemIcon, label, Piece, panel, picture, row, text } from '../../kit';

/** A place in the line-up, and the points that open it. */
export default () =>
  new Piece('View', 150, 160)
    .put(panel('card', 150, 160))
    .put(image('ui/main/hero-place.png', 76).as('imgIcon'), { top: 10 })
    .put(label('上阵位4', text.name, { size: 20 }).as('lblDesc'), { top: 88 })
    .put(row([itemIcon('achieve-active', 28), label('10', text.name, { size: 22 }).as('lblNum')], 2), { top: 118 })
    .put(picture('tick', 54).set({ visible: false }).as('imgUnlock'), { right: 2, top: 2 });
