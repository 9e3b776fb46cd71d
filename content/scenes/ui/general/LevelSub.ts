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
  text,
} from '../../kit';

/** How a hero gains a level. */
export default () => {
  const next = row([
    picture('arrow-right', 22, 30),
    label('LV.2', text.heading, { fill: colour.good }).as('lblNextLv'),
  ]);
  return heroSubPage({
    head: heroValues({ next: next.as('boxNextLv') }),
    list: milestones(),
    foot: spread(
      [rewards(2, 0.92).as('listCost'), button('升级', { size: 'large', width: 280 }).as('btnLevel')],
      rowWidth,
    ),
    others: [
      label('3星后可升级', text.heading, { fill: colour.bad }).as('lblLock'),
      label('已满级', text.heading, { fill: colour.inkSoft }).as('lblMax'),
      button('去获取', { size: 'large' }).as('btnGet'),
    ],
  });
};
