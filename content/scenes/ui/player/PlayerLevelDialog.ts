import { colour, image, label, Piece, ribbon, text } from '../../kit';

/** Of the star, from the upper edge. */
const middle = 112;
const round = (skin: string, size: number) =>
  image(skin, size).set({ anchorX: 0.5, anchorY: 0.5, centerX: 0, y: middle, mouseEnabled: false });

/** A new level, on a star in its rays. It stands in the upper half: below it the captain himself shines. */
export default () =>
  new Piece('View', 560, 920)
    .add(
      round('ui/effect/dusk.png', 500).set({ alpha: 0.75 }), // no larger: below it they fight
      round('ui/effect/rays.png', 400).as('imgRays'),
      round('ui/playerLevel/star.png', 216).as('imgStar'),
    )
    .put(label('', text.big, { size: 70, fill: colour.cream }).as('lbLevel'), { top: middle - 36 })
    .put(ribbon('升级啦', 380), { top: 178 })
    .put(label('', text.onWood, { size: 28, fill: colour.sand }).as('lbCount'), { top: 276 });
