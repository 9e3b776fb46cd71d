import { box, image, Piece } from '../../kit';

/** At the screen's edge: where the next target is. The arrow turns round the sign. */
export default () => {
  const sign = box(150, 150)
    .put(image('ui/main/sign.png', 84))
    .put(image('ui/main/insMonster.png', 52))
    .add(image('ui/ins/way-monster.png', 54, 40).set({ x: 75, y: 75, pivotX: 27, pivotY: 78, angle: 64 }).as('imgDir'))
    .as('imgCircle');
  return new Piece('View', 612, 150, { mouseEnabled: false }).put(sign, { right: 0, top: 0 });
};
