import { box, colour, heroCardSize, image, label, Piece, panel, picture, powerRow, starRow, text } from '../../kit';

/** A treasure as lists show it. */
export default () => {
  const { width, height } = heroCardSize;
  const owned = box(width, height)
    .as('boxBase')
    .put(starRow('uiStar', 24), { bottom: 48 })
    .put(panel('jgg_46_01', 124, 32).as('imgPower').put(powerRow('lblPower', 22)), { bottom: 13 });
  const missing = box(width, height)
    .as('boxGet')
    .put(label('未激活', text.count, { fill: colour.sand }), { bottom: 20 });
  return new Piece('View', width, height)
    .put(image('ui/itemBox/jsk_01.png', width, height).as('imgQuality'))
    .put(image('', 400).set({ scaleX: 0.36, scaleY: 0.36 }).as('imgIcon'), { left: 10, top: 4 })
    .put(picture('card-foot', width - 20, 84), { bottom: 12 })
    .put(label('星辰罗盘', text.count, { size: 23 }).as('lblName'), { bottom: 76 })
    .put(owned)
    .put(missing);
};
