import { innerWidth, label, Piece, panel, text } from '../../kit';
import { pairs, suitLine } from '../../kit/suits';

/** All that one suit gives. */
export default () => {
  const width = innerWidth();
  const height = 2 * suitLine + 1;
  return new Piece('View', width, height)
    .add(panel('row-light', width, height).set({ left: 0, right: 0, top: 0, bottom: 0 }))
    .put(label('船长礼服', text.name, { size: 23 }).as('lblName'), { left: 20, top: 6 })
    .put(label('还没修炼', text.caption).as('lblNone'), { right: 20, top: 5 })
    .put(pairs(width - 40), { left: 20, top: suitLine + 1 });
};
