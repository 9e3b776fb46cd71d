// The draws of pets and mounts: what they cost, what may come, and what many of them bring.
import { EItemFnType } from '#frame/enums/shared';
import { net } from '#protocol';
import type { ItemName } from '../ids';
import { items, Purple } from '../items/items';
import { table } from '../table';
import { reward } from '../values';

type Prize = readonly [item: ItemName, count: number, weight: number];

interface Draws {
  ticket: ItemName;
  /** In diamonds; ten cost as much as nine. */
  price: number;
  /** From the highest tier down. Weights are ten-thousandths. */
  tiers: readonly (readonly Prize[])[];
  /** Each is given once, for so many draws in all. */
  ladder: readonly (readonly [count: number, item: ItemName, amount: number])[];
}

/** The same weight for each of them. */
const each = (names: readonly string[], folder: string, count: number, weight: number): Prize[] =>
  names.map(name => [`${folder}/${name}`, count, weight]);

function draws(kind: net.CmdRareType, { ticket, price, tiers, ladder }: Draws) {
  table(
    'RareConfigRef',
    [
      {
        refId: kind,
        cost: reward(['diamond', price]),
        tenCost: reward(['diamond', 9 * price]),
        itemCost: reward([ticket, 1]),
        itemTenCost: reward([ticket, 10]),
      },
    ],
    { filled: ['cost', 'tenCost', 'itemCost', 'itemTenCost'] },
  );
  const prizes = tiers.flatMap((tier, grade) => tier.map(prize => ({ grade, prize })));
  table(
    'RareItemGroupRef',
    prizes.map(({ grade, prize: [name, count, weight] }, index) => ({
      refId: 1000 * kind + index + 1,
      group: kind,
      grade,
      reward: reward([name, count]),
      weight,
    })),
  );
  table(
    'RareCountRewardRef',
    ladder.map(([count, name, amount], index) => ({
      refId: 100 * kind + index + 1,
      configId: kind,
      count,
      reward: reward([name, amount]),
    })),
  );
}

items({
  egg: {
    name: '宠物蛋',
    desc: '孵化宠物用。放在耳边，里面有人在数数。',
    quality: Purple,
    from: ['DiamondShop'],
    feature: EItemFnType.PetRareCost,
  },
  carrot: {
    name: '香脆萝卜',
    desc: '寻访坐骑用。风一吹，三座岛都闻得到。',
    quality: Purple,
    from: ['DiamondShop'],
    feature: EItemFnType.MountRareCost,
  },
});

draws(net.CmdRareType.Rare_Type_Pet, {
  ticket: 'egg',
  price: 150,
  tiers: [
    [['pet/xiaoling', 1, 60]],
    each(['shuita', 'haitun'], 'pet', 1, 100),
    each(['mao', 'maotouying', 'hetun'], 'pet', 1, 200),
    [
      ['pet-shard/xiaoling', 3, 440],
      ...each(['shuita', 'haitun'], 'pet-shard', 4, 550),
      ...each(['mao', 'maotouying', 'hetun'], 'pet-shard', 5, 800),
    ],
    [...each(['yingwu', 'qie'], 'pet-shard', 6, 1100), ['pet-feed', 20, 1800], ['pet-feed', 40, 1200]],
  ],
  ladder: [
    [10, 'egg', 1],
    [30, 'pet-shard/mao', 20],
    [60, 'egg', 5],
    [100, 'pet/shuita', 1],
    [150, 'egg', 10],
    [220, 'pet/haitun', 1],
    [300, 'pet/xiaoling', 1],
  ],
});

draws(net.CmdRareType.Rare_Type_Mount, {
  ticket: 'carrot',
  price: 200,
  tiers: [
    each(['liehu', 'balong'], 'mount', 1, 30),
    each(['tiezhu', 'xijiao'], 'mount', 1, 80),
    each(['daogui', 'dudu', 'haibao'], 'mount', 1, 160),
    [
      ...each(['liehu', 'balong'], 'mount-shard', 3, 350),
      ...each(['tiezhu', 'xijiao'], 'mount-shard', 4, 550),
      ...each(['daogui', 'dudu', 'haibao'], 'mount-shard', 6, 700),
    ],
    [
      ['mount-feed', 20, 1700],
      ['mount-feed', 40, 1000],
      ['feed-small', 5, 1400],
      ['feed-middle', 2, 800],
      ['feed-large', 1, 500],
    ],
  ],
  ladder: [
    [10, 'carrot', 1],
    [30, 'mount-shard/dudu', 30],
    [60, 'carrot', 5],
    [100, 'mount/tiezhu', 1],
    [150, 'carrot', 10],
    [220, 'mount/xijiao', 1],
    [300, 'mount/balong', 1],
  ],
});
