import { box, button, image, label, Piece, picture, poster, posterWidth, text } from '../../kit';
import day from './item/FirstChargeItem';

/** The first charge: a chest that gives for several days, and one price. */
export default () => {
  const whole = poster({ height: 960, picture: image('single/offers/first-charge.jpg', posterWidth - 20, 552) });
  const days = new Piece('List', 640, 176, { repeatY: 1, spaceX: 10, hScrollBarSkin: '' }).as('list').add(day());
  // The price is written beside the button's face, so that the button itself may turn grey.
  const buy = button('', { size: 'large', width: 340 })
    .as('btnPur')
    .put(box(340, 70, { mouseEnabled: false }).put(label('¥6', text.count, { size: 38 }).as('lbPur')), { top: 0 });
  return whole
    .put(picture('band', 470, 60).put(label('一次充值，连送好几天', text.onWood, { size: 27 }), { top: 8 }), {
      top: 530,
    })
    .put(days, { top: 606 })
    .put(buy, { bottom: 60 })
    .put(label('买下当天起，每天领一份', text.caption, { size: 20 }), { bottom: 26 });
};
