import { box, colour, image, label, Piece, panel, picture, powerRow, starRow, text } from '../../kit';

/** Four rows of three fill the shelves of a small phone. */
export const treasureSize = { width: 220, height: 250 };

/** A treasure as lists show it. */
export default () => {
  const { width, height } = treasureSize;
  const owned = box(width, height)
    .as('boxBase')
    .put(starRow('uiStar', 28), { bottom: 50 })
    .put(panel('jgg_46_01', 160, 34).as('imgPower').put(powerRow('lblPower', 25)), { bottom: 13 });
  const missing = box(width, height)
    .as('boxGet')
    .put(label('未激活', text.count, { fill: colour.sand }), { bottom: 22 });
  return new Piece('View', width, height)
    .put(image('ui/itemBox/jsk_01.png', width, height).as('imgQuality'))
    .put(image('', 400).set({ scaleX: 0.38, scaleY: 0.38 }).as('imgIcon'), { left: 34, top: 6 })
    .put(picture('card-foot', width - 20, 92), { bottom: 12 })
    .put(label('星辰罗盘', text.count, { size: 26 }).as('lblName'), { bottom: 76 })
    .put(owned)
    .put(missing);
};
