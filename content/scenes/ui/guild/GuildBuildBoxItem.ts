import { image, label, Piece, picture, text } from '../../kit';

/** A chest on the bar of the day's work. */
export default () =>
  new Piece('View', 84, 100, { anchorX: 0.5, anchorY: 0.5 })
    .put(image('ui/effect/glow.png', 110).as('imgLight'), { left: -13, top: -16 })
    .put(image('icon/item/chest-gold.png', 70).as('imgBox'), { top: 2 })
    .put(picture('tick', 44).as('imgGet').set({ visible: false }), { top: 16 })
    .put(label('1000', text.count, { size: 20 }).as('lblActive'), { top: 74 });
