import { box, button, goodsCell, innerWidth, label, Piece, panel, powerRow, text } from '../../kit';

const act = { size: 'small', width: 126 } as const;

/** One of the crew, and what can be done: sit down, change over, get off. */
export default () => {
  const width = innerWidth();
  const other = box(150, 104)
    .as('box')
    .put(label('小霸龙', text.caption).as('lblMount'), { top: 6 })
    .put(button('换乘', { ...act, colour: 'blue' }).as('btnReplace'), { bottom: 8 });
  return new Piece('View', width, 124)
    .put(panel('card', width, 124))
    .put(goodsCell(0.9).as('uiItem'), { left: 4, top: 3 })
    .put(label('贝鲁船长', text.heading, { size: 27 }).as('lblName'), { left: 140, top: 20 })
    .put(powerRow('lblPower', 28), { left: 140, top: 62 })
    .put(other, { right: 10 })
    .put(button('卸下', { ...act, colour: 'blue' }).as('btnDown'), { right: 22 })
    .put(button('骑乘', act).as('btnRide'), { right: 22 });
};
