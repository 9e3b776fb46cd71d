import {
  button,
  colour,
  heroSubPage,
  heroValues,
  label,
  milestones,
  picture,
  rewards,
  row,
  rowWidth,
  spread,
  starRow,
  text,
} from '../../kit';

/** How a hero gains a star. */
export default () =>
  heroSubPage({
    head: heroValues({
      of: '星级',
      more: row([
        starRow('uiStar', 38),
        row([picture('arrow-right', 22, 30), starRow('uiNextStar', 38)]).as('boxNextStar'),
      ]),
    }),
    list: milestones(),
    foot: spread(
      [rewards(2, 0.92).as('listCost'), button('升星', { size: 'large', width: 280 }).as('btnStar')],
      rowWidth,
    ),
    others: [
      label('已满星', text.heading, { fill: colour.inkSoft }).as('lblMax'),
      button('去获取', { size: 'large' }).as('btnGet'),
    ],
  });
