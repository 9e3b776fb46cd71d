import { colour, goodsCell, innerWidth, label, Piece, panel, stamp, text } from '../../kit';
import fnCell2 from './FnCell2';

const lines = [1, 2, 3];

/** One function to come: what it is, what it takes, and the gift that waits. */
export default () => {
  const width = innerWidth();
  const condition = (line: number) =>
    label('', text.body)
      .as(`lblCondition${line}`)
      .set({ x: 128, y: 62 + line * 27 });
  const progress = (line: number) =>
    label('', text.name, { fill: colour.good, size: 22 })
      .as(`lblProg${line}`)
      .set({ right: 146, y: 62 + line * 27 });
  return new Piece('View', width, 178)
    .put(panel('card', width, 174))
    .put(fnCell2().as('uiFn').set({ scaleX: 1.1, scaleY: 1.1 }), { left: 12, top: 32 })
    .add(
      label('招募', text.heading, { size: 30 }).as('lblName').set({ x: 128, y: 16 }),
      label('', text.body, { fill: colour.inkSoft, size: 23 }).as('lblDesc').set({ x: 128, y: 58 }),
      ...lines.map(condition),
      ...lines.map(progress),
    )
    .put(goodsCell(0.96).as('uiItem'), { right: 4, top: 24 })
    .put(stamp('已领取', 'stamp-green').as('imgReward'), { right: 4, top: 60 });
};
