import { EItemFnType } from '#frame/enums/shared';
import { asset, item } from '../ids';
import { items, Red } from '../items/items';
import { table } from '../table';
import { attrs, reward } from '../values';

const fruits: readonly [name: string, title: string, desc: string, attributes: Parameters<typeof attrs>[0]][] = [
  ['flame', '烈焰果实', '拳头冒火，造成的伤害提升5%。', { extDmgPer: 500 }],
  ['ice', '寒冰果实', '皮肤结霜，受到的伤害降低5%。', { deDmgPer: 500 }],
  ['thunder', '雷鸣果实', '出手带电，攻击提升8%。', { attackPer: 800 }],
  ['rubber', '海绵果实', '一捏就弹回来，生命提升8%。', { hpPer: 800 }],
  ['smoke', '晨雾果实', '看着在这儿，其实在那儿，格挡提升8%。', { block: 800 }],
  ['light', '萤火果实', '越打越亮堂，吸血提升4%。', { leech: 400 }],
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
  fruits.map(([name, title, desc, attributes]) => ({
    refId: item(`fruit/${name}`),
    name: title,
    desc,
    icon: asset(`icon/item/fruit-${name}.png`),
    cost: reward([`fruit/${name}`, 1]),
    attrs: attrs(attributes),
  })),
);
