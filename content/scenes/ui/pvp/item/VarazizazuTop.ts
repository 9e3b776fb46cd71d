import { box, campScore, campTime, image, label, Piece, picture, text } from '../../../kit';

const length = 250;

/** The upper edge of the battle for the islands; below it, how far the point is on which one stands. */
export default () => {
  const pull = box(length, 52, { anchorX: 0.5, x: 170, y: 34 })
    .put(picture('bar-gold', length, 26), { top: 0 })
    .put(image('ui/gg/jdt_22_02.png', length / 2 - 6, 16), { left: 6, top: 5 })
    .put(image('ui/gg/jdt_22_03.png', length / 2 - 6, 16), { right: 6, top: 5 });
  // The pointer counts from the middle, and goes as far as the bar reaches to either side.
  const way = box(length / 2, 26)
    .set({ x: length / 2, y: 0 })
    .as('boxArrow')
    .add(picture('pointer', 40, 30).set({ anchorX: 0.5, x: 0, y: 20 }).as('imgArrow'));
  const point = new Piece('View', 340, 92, { mouseEnabled: false })
    .add(pull.add(way).as('box'))
    .put(label('灯塔', text.onWood, { size: 23 }).as('lblName'), { top: 0 });
  return new Piece('View', 440, 260, { mouseThrough: true })
    .put(campTime().as('uiTime'), { top: 0 })
    .put(campScore().as('uiTop'), { left: 0, top: 44 })
    .put(point.as('uiPos'), { top: 146 });
};
