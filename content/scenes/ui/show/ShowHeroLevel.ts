import {
  button,
  column,
  cost,
  heroPage,
  label,
  milestone,
  picture,
  row,
  rowWidth,
  space,
  spread,
  text,
  values,
} from '../../kit';

const mark = (level: number) => label(`LV.${level}`, text.name);

/** How a hero gains a level. */
export default () => {
  const price = row([
    cost('icon/item/meat.png', 'green', '8200', '6470'),
    cost('icon/item/gold.png', 'blue', '36.4万', '4430'),
  ]);
  return heroPage(0, [
    row([label('LV.36', text.heading), picture('arrow-right', 22, 30), label('LV.37', text.heading)]),
    values([
      ['attack', '攻击', '1285', '46'],
      ['hp', '生命', '8640', '320'],
    ]),
    column(
      [
        milestone(mark(30), '解锁技能“船长的威严”', 'reached'),
        milestone(mark(40), '技能“黄金弯刀”升到二阶', 'next'),
        milestone(mark(50), '技能“登船！”升到二阶', 'locked'),
      ],
      space.small,
    ),
    spread([price, button('升级', { size: 'large', width: 300, calls: true }).as('btnLevel')], rowWidth),
  ]);
};
