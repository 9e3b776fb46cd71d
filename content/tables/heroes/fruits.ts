import { EItemFnType } from '#frame/enums/shared';
import { asset, item } from '../ids';
import { items, Red } from '../items/items';
import { table } from '../table';
import { reward } from '../values';

const fruits: readonly [name: string, title: string, desc: string][] = [
  ['flame', '烈焰果实', '攻击有机会点燃敌人。'],
  ['ice', '寒冰果实', '攻击有机会冰冻敌人。'],
  ['thunder', '雷鸣果实', '暴击时召来落雷。'],
  ['rubber', '海绵果实', '受到的远程伤害降低。'],
  ['smoke', '晨雾果实', '闪避提升。'],
  ['light', '萤火果实', '出手更快。'],
];

items(
  Object.fromEntries(
    fruits.map(([name, title, desc]) => [
      `fruit/${name}`,
      {
        name: title,
        desc: `${desc}咬之前先想好。`,
        quality: Red,
        icon: `fruit-${name}`,
        from: ['Voyage'],
        feature: EItemFnType.DevilFruit,
      },
    ]),
  ),
);

table(
  'GeneralDevilFruitRef',
  fruits.map(([name, title, desc]) => ({
    refId: item(`fruit/${name}`),
    name: title,
    desc,
    icon: asset(`icon/item/fruit-${name}.png`),
    cost: reward([`fruit/${name}`, 1]),
  })),
);
