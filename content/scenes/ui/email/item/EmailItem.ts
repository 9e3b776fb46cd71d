import { image, innerWidth, label, Piece, panel, text } from '../../../kit';

/** A letter in the list. Around its card is room for the red point. */
export default () => {
  const width = innerWidth(700);
  const whole = new Piece('View', width + 20, 134);
  whole.put(panel('card', width, 122).as('imgBg'), { left: 10, top: 10 });
  whole.put(panel('card-disabled', width, 122).as('imgMask'), { left: 10, top: 10 });
  whole.put(image('', 84).as('img'), { left: 28, top: 26 });
  whole.put(label('', text.heading, { size: 27 }).as('labTitle'), { left: 132, top: 30 });
  whole.put(label('', text.caption, { size: 20 }).as('lblTime'), { left: 132, top: 76 });
  return whole.put(label('', text.caption, { size: 20, fill: '#c05a10' }).as('labTime'), { right: 34, top: 76 });
};
