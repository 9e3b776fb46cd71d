import { image, label, Piece, picture, text } from '../../../../kit';

/** How much the player holds of a currency. */
export default () =>
  new Piece('View', 160, 42)
    .put(picture('pill', 160, 42))
    .put(image('icon/item/diamond.png', 46).as('imgIcon'), { left: -8, top: -3 })
    .put(label('0', text.count).as('lbNum'), { left: 46, top: 8 });
