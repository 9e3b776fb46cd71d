import { box, label, Piece, text } from '../../kit';

const step = 56;

/** The digits below each other; a mask shows one of them. */
export default () => {
  const strip = box(32, 10 * step);
  for (let digit = 0; digit < 10; digit++) {
    const number = label(String(digit), text.big).as(`lblNum${digit}`);
    strip.add(number.set({ centerX: 0, y: digit * step }));
  }
  return new Piece('View', 32, step, { mouseEnabled: false }).add(strip.as('boxNums'));
};
