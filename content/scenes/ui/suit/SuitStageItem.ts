import { innerWidth, label, Piece, panel, text } from '../../kit';
import { pairs, suitLine } from '../../kit/suits';

/** What so many parts of one stage give. */
export default () => {
  const width = innerWidth();
  const whole = new Piece('View', width, 2 * suitLine);
  return whole
    .add(panel('row-light', width, 2 * suitLine).set({ left: 0, right: 0, top: 0, bottom: 0 }))
    .put(label('2件激活', text.name, { size: 23 }).as('lblName'), { left: 20, top: 6 })
    .put(label('(1/2)', text.name, { size: 21 }).as('lblState'), { left: 132, top: 7 })
    .put(pairs(width - 40), { left: 20, top: suitLine });
};
