import { colour, image, label, Piece, ribbon, text } from '../../kit';

const middle = { anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: -10 };

/** A new level, on a star in its rays. */
export default () =>
  new Piece('View', 560, 470)
    .add(
      image('ui/effect/dusk.png', 860).set({ ...middle, mouseEnabled: false }),
      image('ui/effect/rays.png', 460).as('imgRays').set(middle),
      image('ui/playerLevel/star.png', 260).as('imgStar').set(middle),
    )
    .put(label('', text.big, { size: 84, fill: colour.cream }).as('lbLevel'), { top: 182 })
    .put(ribbon('升级啦', 420), { top: -20 })
    .put(label('', text.onWood, { size: 32, fill: colour.sand }).as('lbCount'), { bottom: 20 });
