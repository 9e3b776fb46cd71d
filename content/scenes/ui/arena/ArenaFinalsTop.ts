import { label, Piece, panel, row, text } from '../../kit';

/** The own crew, the time of the finals, and how many crews still stand. */
export default () => {
  const time = panel('smoke', 186, 46).put(label('10:00', text.count, { size: 25, fill: '#ffe27a' }).as('lblTime'), {
    top: 8,
  });
  const count = row(
    [label('存活人数:', text.onWood, { size: 21 }), label('32', text.count, { size: 24 }).as('lblCount')],
    4,
  );
  return new Piece('View', 540, 180, { mouseThrough: true })
    .put(time, { left: 0, top: 0 })
    .put(panel('smoke', 210, 46).put(count, { top: 8 }), { left: 196, top: 0 })
    .put(label('00:05:00 后开始决赛', text.count, { size: 23 }).as('lblDesc'), { left: 0, top: 54 })
    .put(new Piece('List', 420, 98, { repeatY: 1, spaceX: 6 }).as('list'), { left: 0, top: 88 });
};
