import {
  box,
  button,
  colour,
  goodsCell,
  image,
  label,
  Piece,
  panel,
  picture,
  row,
  rowWidth,
  space,
  text,
} from '../../kit';

/** Values one below the other, each a line of its own. */
const values = (name: string, fill: string) => {
  const line = new Piece('View', 260, 44).put(label('攻击 +120', text.name, { fill }).as('lblName'), { top: 6 });
  return new Piece('List', 260, 2 * 44, { repeatX: 1 }).as(name).add(line);
};

/** What a treasure gives at its star and at the next, and what that costs. */
export default () => {
  const star = row([image('ui/gg/star.png', 46), label('x1', text.heading, { size: 34 }).as('lblStar')], space.hair);
  const whole = new Piece('View', 696, 532);
  whole.exact = false;
  const cost = box(rowWidth, 150)
    .as('boxStar')
    .put(goodsCell(0.94).as('uiCost'), { left: 70, top: 6 })
    .put(button('升星', { size: 'large', width: 300 }).as('btnStar'), { right: 20, top: 24 });
  return whole
    .put(star, { top: 26 })
    .put(
      panel('well', rowWidth, 150)
        .put(values('listCur', colour.ink), { left: 22 })
        .put(picture('arrow-right', 36, 48).as('imgArrow'))
        .put(values('listNext', colour.good), { right: 22 }),
      { top: 92 },
    )
    .add(cost.set({ centerX: 0, bottom: 30 }))
    .add(label('已满星', text.heading, { fill: colour.inkSoft }).as('lblMax').set({ centerX: 0, bottom: 84 }));
};
