import { box, image, Piece, picture } from '../../../kit';

/** A place of a team, and who stands there. */
export default () => {
  const [width, height] = [124, 170];
  const spot = (skin: string, sign: Piece) =>
    box(width, height, { mouseEnabled: false })
      .put(image(`ui/itemBox/${skin}.png`, 116, 44), { top: 124 })
      .put(sign, { top: 84 });
  return new Piece('View', width, height)
    .put(spot('spot-free', picture('plus', 46)).as('boxSelect'), { top: 0 })
    .put(spot('spot-locked', picture('lock', 40, 47)).as('boxLevelUnlok'), { top: 0 })
    .put(image('ui/effect/shadow.png', 100, 34).as('imgShadow'), { top: 132 })
    .put(box(0, 0, { mouseEnabled: false }).as('imgRole'), { left: width / 2, top: 152 });
};
