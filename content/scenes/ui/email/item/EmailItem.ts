import { image, innerWidth, label, Piece, panel, text } from '../../../kit';

/** A letter in the list. Around its card is room for the red point. */
export default () => {
  const width = innerWidth(700);
  const whole = new Piece('View', width + 20, 134);
  whole.put(panel('card', width, 122).as('imgBg'), { left: 10, top: 10 });
  whole.put(panel('card-disabled', width, 122).as('imgMask'), { left: 10, top: 10 });
  whole.put(image('', 92).as('img'), { left: 26, top: 22 });
  whole.put(label('', text.heading, { size: 29 }).as('labTitle'), { left: 136, top: 28 });
  whole.put(label('', text.caption, { size: 21 }).as('lblTime'), { left: 136, top: 76 });
  return whole.put(label('', text.caption, { size: 21, fill: '#c05a10' }).as('labTime'), { right: 34, top: 76 });
};
