import { box, label, Piece, text } from '../../kit';

const step = 40;

/** The digits below each other; a mask shows one of them. */
export default () => {
  const strip = box(21, 10 * step);
  for (let digit = 0; digit < 10; digit++) {
    const number = label(String(digit), text.big, { size: 30 }).as(`lblNum${digit}`);
    strip.add(number.set({ centerX: 0, y: digit * step }));
  }
  return new Piece('View', 21, step, { mouseEnabled: false }).add(strip.as('boxNums'));
};
