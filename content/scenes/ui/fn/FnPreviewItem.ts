import { colour, goodsCell, innerWidth, label, Piece, panel, stamp, text } from '../../kit';
import fnCell2 from './FnCell2';

const lines = [1, 2, 3];

/** One function to come: what it is, what it takes, and the gift that waits. */
export default () => {
  const width = innerWidth();
  const condition = (line: number) =>
    label('', text.caption)
      .as(`lblCondition${line}`)
      .set({ x: 120, y: 62 + line * 24 });
  const progress = (line: number) =>
    label('', text.caption, { fill: colour.good })
      .as(`lblProg${line}`)
      .set({ right: 142, y: 62 + line * 24 });
  return new Piece('View', width, 160)
    .put(panel('card', width, 156))
    .put(fnCell2().as('uiFn'), { left: 12 })
    .add(
      label('招募', text.heading).as('lblName').set({ x: 120, y: 20 }),
      label('', text.caption).as('lblDesc').set({ x: 120, y: 58 }),
      ...lines.map(condition),
      ...lines.map(progress),
    )
    .put(goodsCell(0.86).as('uiItem'), { right: 6, top: 16 })
    .put(stamp('已领取', 'stamp-green').as('imgReward'), { right: 6, top: 50 });
};
