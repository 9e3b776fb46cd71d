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
  const line = new Piece('View', 280, 62)
    .put(image('ui/gg/attribute-attack.png', 44).as('imgIcon'), { left: 16 })
    .put(label('攻击 +120', text.heading, { fill, size: 30 }).as('lblName'), { left: 74, top: 11 });
  return new Piece('List', 280, 2 * 62, { repeatX: 1 }).as(name).add(line);
};

/** What a treasure gives at its star and at the next, and what that costs. */
export default () => {
  const star = row([image('ui/gg/star.png', 56), label('x1', text.heading, { size: 42 }).as('lblStar')], space.hair);
  const whole = new Piece('View', 696, 532);
  whole.exact = false;
  const cost = box(rowWidth, 150)
    .as('boxStar')
    .put(goodsCell(1.1).as('uiCost'), { left: 56, top: -6 })
    .put(button('升星', { size: 'large', width: 320 }).as('btnStar'), { right: 36, top: 24 });
  const body = box(696, 532)
    .put(star, { top: 22 })
    .put(
      panel('well', rowWidth, 176)
        .put(values('listCur', colour.ink), { left: 14 })
        .put(picture('arrow-right', 36, 48).as('imgArrow'))
        .put(values('listNext', colour.good), { right: 14 }),
      { top: 92 },
    )
    .put(cost, { bottom: 30 })
    .put(label('已满星', text.heading, { fill: colour.inkSoft }).as('lblMax'), { bottom: 84 });
  return whole.add(body.set({ centerX: 0, centerY: 0 })); // on tall screens the sheet is longer
};
