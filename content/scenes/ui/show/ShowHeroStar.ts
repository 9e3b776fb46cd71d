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
  stars,
  text,
  values,
} from '../../kit';

const mark = (star: number) => row([picture('star', 32, 34), label(`X${star}`, text.name)], 2);

/** How a hero gains a star. */
export default () => {
  const next = row([stars(4, 38), picture('arrow-right', 22, 30), stars(5, 38)], space.medium);
  const price = row([
    cost('icon/generalIcon/beilu.png', 'red', '46', '40'),
    cost('icon/item/star-stone.png', 'orange', '38', '32'),
  ]);
  return heroPage(1, [
    spread([label('LV.36', text.heading), next], rowWidth),
    values([
      ['attack', '攻击', '1285', '146'],
      ['hp', '生命', '8640', '820'],
    ]),
    column(
      [
        milestone(mark(4), '攻击和生命提升8%', 'reached'),
        milestone(mark(5), '技能“登船！”眩晕延长1秒', 'next'),
        milestone(mark(6), '可以佩戴灵果', 'locked'),
      ],
      space.small,
    ),
    spread([price, button('升星', { size: 'large', width: 300, calls: true }).as('btnStar')], rowWidth),
  ]);
};
